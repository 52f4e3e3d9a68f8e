import { videoProblem } from '../../../src/app/rules/videos.ts';
import type { CourseImage } from '../../../src/app/services/records/course.ts';
import type { ProductVideo } from '../../../src/app/services/records/product.ts';
import type { Kind } from '../../store/common.ts';
import type { User } from '../../store/people.ts';
import { demand, found, success } from '../common/answers.ts';
import { isAddress, stays } from '../common/checks.ts';
import { byId, drop, keep } from '../common/records.ts';
import { allOf, type Managed, type Reach } from './managed.ts';

/** The lists that belong to a course or product and whose changes count at once: lessons, videos and images. */

export interface Part {
  id: number | null;
  isActive: boolean;
}

export interface PartList<K extends Kind, Each extends Part> {
  kind: K;
  of(item: Managed[K]): Each[];
  /** `stored` is what a changed part was before. */
  isSound(part: Each, stored?: Each): boolean;
}

/** The part with this id and the item that it belongs to; NotFound without one. */
export function partById<K extends Kind, Each extends Part>(list: Omit<PartList<K, Each>, 'isSound'>, id: number) {
  const item = found(allOf(list.kind).find((item) => list.of(item).some((part) => part.id === id)));
  return { item, part: byId(list.of(item), id) };
}

export const partEditor = <K extends Kind, Each extends Part>(list: PartList<K, Each>, reach: Reach) => ({
  read: (itemId: number, user: User) => success(list.of(reach(user, list.kind, itemId))),

  /** A new part goes to the end and waits for its activation; a changed one keeps its state. */
  save(itemId: number, sent: Each, user: User) {
    const parts = list.of(reach(user, list.kind, itemId));
    const stored = sent.id ? byId(parts, sent.id) : undefined;
    demand(list.isSound(sent, stored));
    keep(parts, { ...sent, isActive: !!stored?.isActive });
    return success();
  },

  remove(id: number, user: User) {
    const { item } = partById(list, id);
    drop(list.of(reach(user, list.kind, item.id)), id);
    return success();
  },
});

export const isSoundImage = ({ title, url }: CourseImage, stored?: CourseImage): boolean =>
  !!title.trim() && (stays(url, stored?.url) || isAddress(url));

export const isSoundVideo = (video: ProductVideo, stored?: ProductVideo): boolean =>
  !!video.courseTitle.trim() && !!video.videoUrl.trim() && !videoProblem(video, stored);
