import { isAddress, isVideoId } from './texts.ts';

/** Where a lesson or a product's video lies, and how its addresses are to be read. */
export interface VideoAddresses {
  videoUrl: string;
  videoUrlOnline: string;
  videoNamePreview?: string;
  isAparat: boolean;
  hasPrediction: boolean;
  hasPredictionOnline: boolean;
}

/** A film on the outside platform is known by the last segment of its address. */
function platformProblem(address: string): string | undefined {
  if (isVideoId(address) || (isAddress(address) && isVideoId(address.split('/').at(-1)!))) return undefined;
  return 'آدرس ویدئو آپارات باید با شناسه ی آن تمام شود';
}

/** An address that isn't complete names a file in the video folder, and must not lead out of it. */
function fileProblem(label: string, address: string, isComplete: boolean): string | undefined {
  if (isComplete) return isAddress(address) ? undefined : `${label} کامل نیست: باید با https یا http شروع شود`;
  if (/^\s*([a-z]+:)?\/\//i.test(address)) return `${label} کامل است: گزینه ی کامل بودن آن را هم انتخاب کنید`;
  return /(^|[/\\])(\.|%2e){2}([/\\]|$)/i.test(address) ? `${label} نباید از پوشه ی ویدئو ها بیرون برود` : undefined;
}

/**
 * Why a video can't be stored, in words for whoever typed its addresses. One that is `stored` like this may stay: else such a
 * video couldn't even be renamed.
 */
export function videoProblem(video: VideoAddresses, stored?: Partial<VideoAddresses>): string | undefined {
  const { videoUrl: main, videoUrlOnline: online, videoNamePreview: preview } = video;
  // What is empty or off may be stored as null.
  const isNew = (...names: (keyof VideoAddresses)[]) =>
    !stored || names.some((name) => (video[name] || null) !== (stored[name] || null));
  const problems = [
    isNew('videoUrl', 'isAparat', 'hasPrediction') &&
      (video.isAparat ? platformProblem(main) : fileProblem('آدرس ویدئو فشرده شده', main, video.hasPrediction)),
    online &&
      isNew('videoUrlOnline', 'hasPredictionOnline') &&
      fileProblem('آدرس ویدئو آنلاین', online, video.hasPredictionOnline),
    preview && isNew('videoNamePreview') && !isVideoId(preview) && fileProblem('آدرس ویدئو پیش نمایش', preview, true),
  ];
  return problems.find((problem) => !!problem) || undefined;
}
