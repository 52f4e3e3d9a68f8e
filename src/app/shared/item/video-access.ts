import type { CourseVideo } from '../../services/records/course.ts';
import type { ProductVideo } from '../../services/records/product.ts';

/** A lesson of a course or a video of a product; only lessons have a preview and a size. */
export type ItemVideo = ProductVideo & Partial<CourseVideo>;

interface VideoAccess {
  isUnlocked: boolean;
  /** A file to play, or an identifier on the outside video platform. */
  player?: { file: string } | { outside: string };
  download?: string;
  preview?: string;
}

/** What a viewer may do with a video. Of a locked one nothing but its preview gets into the page. */
export function videoAccess(video: ItemVideo, isItemOpen: boolean): VideoAccess {
  const isUnlocked = isItemOpen || video.isFree;
  const preview = video.isFile || video.isAparat ? undefined : webAddress(video.videoNamePreview);
  const file = webAddress(video.videoUrlOnline);
  const access: VideoAccess = { isUnlocked, preview, download: isUnlocked ? webAddress(video.videoUrl) : undefined };
  if (video.isFile) return access;
  if (isUnlocked && video.isAparat) return { ...access, player: { outside: lastSegment(video.videoUrl) } };
  if (isUnlocked) return { ...access, player: file ? { file } : undefined };
  if (!preview) return access;
  return { ...access, player: video.hasPredictionPreview ? { file: preview } : { outside: lastSegment(preview) } };
}

/** Teachers and sellers type these addresses: only those of the web and of this site are opened. */
const webAddress = (address: string | undefined): string | undefined =>
  /^(https?:\/)?\//i.test(address ?? '') ? address : undefined;

const lastSegment = (address: string): string => address.slice(address.lastIndexOf('/') + 1);

/** The type that a video file's ending stands for. */
export const videoType = (file: string): string => `video/${file.slice(file.lastIndexOf('.') + 1)}`;
