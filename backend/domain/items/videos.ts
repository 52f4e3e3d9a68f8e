import type { Kind } from '../../store/common.ts';
import type { User } from '../../store/people.ts';
import { type Item, kindOf, owns } from './items.ts';
import { runs } from './managed.ts';
import { videoFolder } from './video-folders.ts';

interface Video {
  isActive: boolean;
  isFree: boolean;
  isAparat: boolean;
  videoUrl: string;
  hasPrediction: boolean;
  videoUrlOnline: string;
  hasPredictionOnline: boolean;
}

/** An address that isn't complete is the name of a file in the video folder, in which no outside film lies. */
export function addressed<Each extends Video>(kind: Kind, video: Each): Each {
  if (video.isAparat) return video;
  const whole = (address: string, isComplete: boolean) =>
    isComplete || !address ? address : videoFolder(kind) + address;
  return {
    ...video,
    videoUrl: whole(video.videoUrl, video.hasPrediction),
    hasPrediction: true,
    videoUrlOnline: whole(video.videoUrlOnline, video.hasPredictionOnline),
    hasPredictionOnline: true,
  };
}

/** The videos of an item, as far as the caller may see them. Locked ones never tell where their files are. */
export function videosFor<Each extends Video>(item: Item, videos: readonly Each[], user: User | undefined): Each[] {
  const kind = kindOf(item);
  const isOwn = runs(user, item);
  const isOpen = isOwn || item.price === 0 || owns(user, kind, item.id);
  return videos
    .filter((video) => isOwn || video.isActive)
    .map((video) => addressed(kind, video))
    .map((video) => (isOpen || video.isFree ? video : { ...video, videoUrl: '', videoUrlOnline: '' }));
}
