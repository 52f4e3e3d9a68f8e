/*
 * Checks which video addresses are refused or taken, by laying small changes over a valid file
 * name, and that an address already stored escapes the checks until it or one of its flags
 * changes.
 */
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

// An empty online address and a missing preview are skipped, and a folder inside the video folder
// is allowed.
it.each<Partial<VideoAddresses>>([
  {},
  { videoUrl: 'season 1/lesson.mp4' },
  { videoUrl: address, hasPrediction: true, videoUrlOnline: address, hasPredictionOnline: true },
  { videoUrl: 'https://platform.example/v/a1b2c', isAparat: true },
])('%j is taken', (video) => expect(videoProblem({ ...file, ...video })).toBeUndefined());

/**
 * Both addresses would be refused if new: the first ends in more than an id, the second is marked
 * complete but lacks http.
 */
const odd: VideoAddresses = {
  ...{ videoUrl: 'https://platform.example/v/a1b2c?t=5', isAparat: true, hasPrediction: false },
  ...{ videoUrlOnline: 'www.films.example/a.mp4', hasPredictionOnline: true, videoNamePreview: 'preview-12.mp4' },
};

it('an address may stay as it is stored, but not change into another that is refused', () => {
  expect(videoProblem(odd, { ...odd })).toBeUndefined();
  // Switching off `isAparat` counts as a change of the main address, though its text stays the
  // same.
  const changes: Partial<VideoAddresses>[] = [
    { videoUrl: '-' },
    { isAparat: false },
    { videoUrlOnline: 'www.films.example/b.mp4' },
    { videoNamePreview: 'preview-13.mp4' },
  ];
  for (const change of changes) expect(videoProblem({ ...odd, ...change }, odd), JSON.stringify(change)).toBeTruthy();
});
