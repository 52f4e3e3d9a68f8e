/*
 * Tables of cases for what a viewer gets of a video and for the type read from a file's ending.
 * Each access case lays a few changes over one locked film, passes it on with whether the whole
 * item is open, and compares only the fields that it names.
 */
import { type ItemVideo, videoAccess, videoType } from './video-access.ts';

/**
 * The two addresses differ so that a case shows which one was used: download comes from the first,
 * the player from the second.
 */
const film = { isFree: false, videoUrl: '/film.zip', videoUrlOnline: '/film.mp4' } as ItemVideo;
const trailer = { videoNamePreview: '/trailer.mp4', hasPredictionPreview: true };
/**
 * The false flag marks a preview as outside, so the player gets the last segment, "abc", instead
 * of a file.
 */
const outsideTrailer = { videoNamePreview: 'https://films.example/v/abc', hasPredictionPreview: false };

it.each<[string, Partial<ItemVideo>, boolean, object]>([
  ['plays and downloads what is open', trailer, true, { download: '/film.zip', player: { file: '/film.mp4' } }],
  ['opens a free one of a locked item', { isFree: true }, false, { isUnlocked: true, player: { file: '/film.mp4' } }],
  ['keeps a locked one out of the page', {}, false, { isUnlocked: false, player: undefined, download: undefined }],
  ['plays its preview instead', trailer, false, { player: { file: '/trailer.mp4' }, preview: '/trailer.mp4' }],
  ['finds an outside preview', outsideTrailer, false, { player: { outside: 'abc' }, download: undefined }],
  ['finds an outside film', { isAparat: true, videoUrl: 'https://a/v/xyz' }, true, { player: { outside: 'xyz' } }],
  ['frames no other identifier', { isAparat: true, videoUrl: 'https://a/v/..' }, true, { player: undefined }],
  ['knows no preview of an outside film', { ...trailer, isAparat: true }, false, { player: undefined }],
  ['plays no file', { ...trailer, isFile: true }, true, { player: undefined, preview: undefined }],
  ['finds a file of this site', { videoUrl: 'assets/1.mp4' }, true, { download: 'assets/1.mp4' }],
  ['takes blanks off', { videoUrlOnline: ' https://a/1.mp4' }, true, { player: { file: 'https://a/1.mp4' } }],
  ['opens only web addresses', { videoUrl: 'javascript:alert(1)' }, true, { isUnlocked: true, download: undefined }],
])('%s', (_, change, isItemOpen, access) => {
  const given = videoAccess({ ...film, ...change }, isItemOpen);
  // Some results leave keys out, and toMatchObject tells a missing key from one that is undefined.
  // The defaults come first so that both pass as undefined, while whatever was given overrides
  // them.
  expect({ player: undefined, preview: undefined, download: undefined, ...given }).toMatchObject(access);
});

// Only an ending of the path counts, in either case of letters: "1.MP4?token=a.b#t=5" gives mp4,
// whereas "play?file=1.mp4" has its ending in the query and gives nothing.
it.each([
  ['/assets/video/1.mp4', 'video/mp4'],
  ['/assets/video/1.MP4?token=a.b#t=5', 'video/mp4'],
  ['https://films.example/1.mov', undefined],
  ['https://films.example/play?file=1.mp4', undefined],
])('%s is played as %s', (address, type) => {
  expect(videoType(address)).toBe(type);
});
