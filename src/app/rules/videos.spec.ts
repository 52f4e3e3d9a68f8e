import { type VideoAddresses, videoProblem } from './videos.ts';

const file: VideoAddresses = {
  videoUrl: 'lesson.mp4',
  videoUrlOnline: '',
  isAparat: false,
  hasPrediction: false,
  hasPredictionOnline: false,
};
const address = 'https://films.example/lesson.mp4';

it.each<[Partial<VideoAddresses>, RegExp]>([
  [{ videoUrl: address }, /^آدرس ویدئو فشرده شده کامل است/],
  [{ videoUrl: '//films.example/lesson.mp4' }, /^آدرس ویدئو فشرده شده کامل است/],
  [{ videoUrlOnline: address }, /^آدرس ویدئو آنلاین کامل است/],
  [{ hasPrediction: true }, /^آدرس ویدئو فشرده شده کامل نیست/],
  [{ videoUrl: '../store.sqlite' }, /بیرون برود/],
])('%j is refused', (video, problem) => expect(videoProblem({ ...file, ...video })).toMatch(problem));

it.each<Partial<VideoAddresses>>([
  {},
  { videoUrl: 'season 1/lesson.mp4' },
  { videoUrl: address, hasPrediction: true, videoUrlOnline: address, hasPredictionOnline: true },
  { videoUrl: 'https://platform.example/v/a1b2c', isAparat: true },
])('%j is taken', (video) => expect(videoProblem({ ...file, ...video })).toBeUndefined());
