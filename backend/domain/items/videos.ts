import type { User } from '../../store/people.ts';
import { owns, type Item } from './items.ts';
import { runs } from './managed.ts';

interface Video {
  isActive: boolean;
  isFree: boolean;
  videoUrl: string;
  videoUrlOnline: string;
}

/** The videos of an item, as far as the caller may see them. Locked ones never tell where their files are. */
export function videosFor<Each extends Video>(item: Item, videos: readonly Each[], user: User | undefined): Each[] {
  const isOwn = runs(user, item);
  const isOpen = isOwn || item.price === 0 || owns(user, 'teacherId' in item ? 'course' : 'product', item.id);
  return videos
    .filter((video) => isOwn || video.isActive)
    .map((video) => (isOpen || video.isFree ? video : { ...video, videoUrl: '', videoUrlOnline: '' }));
}
