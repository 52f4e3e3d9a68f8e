import { isAddress, isVideoId } from '../../rules/texts.ts';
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
  const download = isUnlocked ? webAddress(video.videoUrl) : undefined;
  if (video.isFile) return { isUnlocked, download };
  if (video.isAparat) {
    return { isUnlocked, download, player: isUnlocked ? outsidePlayer(video.videoUrl) : undefined };
  }
  const preview = video.videoNamePreview ?? '';
  const isPreviewOutside = !!preview && !video.hasPredictionPreview;
  const file = webAddress(isUnlocked ? video.videoUrlOnline : preview);
  return {
    isUnlocked,
    download,
    preview: webAddress(preview),
    player: !isUnlocked && isPreviewOutside ? outsidePlayer(preview) : file ? { file } : undefined,
  };
}

/** Teachers and sellers type these addresses: only those of the web and of this site are opened. */
export function webAddress(stored: string | null): string | undefined {
  const address = stored?.trim() ?? '';
  return /^(https?:\/)?\//i.test(address) || isAddress(address) ? address : undefined;
}

/** The platform knows a film by the last segment of its address; nothing but letters and digits gets into a frame. */
function outsidePlayer(address: string): VideoAccess['player'] {
  const outside = address.slice(address.lastIndexOf('/') + 1);
  return isVideoId(outside) ? { outside } : undefined;
}

/**
 * The type that a video file's ending stands for. Browsers leave a source alone whose type they don't know, but find out by
 * themselves where none is named.
 */
export function videoType(address: string): string | undefined {
  const [, ending] = /^[^?#]*\.(mp4|ogg|webm)(?:[?#]|$)/i.exec(address) ?? [];
  return ending && `video/${ending.toLowerCase()}`;
}
