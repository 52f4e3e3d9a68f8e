/*
 * Runs the media operations against a small store that is filled anew before each test, then reads
 * the outcome through the admin lists or the pages open to the public. Course 1 has an active and
 * an inactive video, course 2 just an active one and product 1 just an inactive one, so the lists
 * have something to leave out.
 */
import { beforeEach, expect, it } from 'vitest';
import type { CourseVideo } from '../../../src/app/services/records/course.ts';
import { mediaStates } from '../../operations/media-states.ts';
import { fill } from '../../store/index.ts';
import { aCourse, aProduct, as, aUser } from '../../testing/fixtures.ts';
import { courseLessons } from '../courses/page.ts';
import { productVideos } from '../products/page.ts';

const { Course, Product } = mediaStates;
const admin = as(aUser(1, { roles: { Admin: 'Active' } }));
const firstPage = { isFiltered: false, pageId: 1, takeEntity: 12, title: null };
/**
 * The cast hides that isAparat and hasPrediction are absent. They count as false, so 'a.mp4' is
 * taken for a file in the video folder.
 */
const video = (id: number, isActive: boolean) => ({ id, isActive, videoUrl: 'a.mp4' }) as CourseVideo;

beforeEach(() =>
  fill({
    courses: [aCourse(1, { lessons: [video(1, true), video(2, false)] }), aCourse(2, { lessons: [video(3, true)] })],
    products: [aProduct(1, { designs: [], videos: [video(2, false)] })],
  }),
);

it('lists the items that have videos in a state, each with just those', () => {
  // Course 2 drops out, as its one video is active, and course 1 comes without its active video 1.
  expect(Course.GetDeActiveVideoCoursesByFilter(firstPage, admin).data).toMatchObject({
    folder: '/films/course-videos',
    courses: [{ id: 1, courseVideos: [{ id: 2, videoUrl: 'a.mp4' }] }],
  });
  expect(Course.GetActiveImageCoursesByFilter(firstPage, admin).status).toBe('NotFound');
});

it("completes the addresses of a product's videos", () => {
  const [{ productVideos }] = Product.GetDeActiveVideoProductsByFilter(firstPage, admin).data!.products;
  expect(productVideos?.[0].videoUrl).toMatch(/^\/films\/[^/]+\/a\.mp4$/);
});

it.each(['kvfilm', 'https://films.example/v/kvfilm'])(
  'puts no folder before %s, a film that lies elsewhere',
  (videoUrl) => {
    // With hasPrediction false, isAparat alone keeps the folder away. Price 0 opens the items to
    // callers who own nothing.
    const film = { ...video(1, true), videoUrl, isAparat: true, hasPrediction: false };
    fill({
      courses: [aCourse(1, { price: 0, lessons: [film] })],
      products: [aProduct(1, { price: 0, videos: [film] })],
    });
    expect([courseLessons(1), productVideos(1)].map(({ data }) => data?.[0].videoUrl)).toEqual([videoUrl, videoUrl]);
  },
);

it('shows the public what is activated and no longer what is deactivated', () => {
  Course.ActiveCourseVideoByIdNoShare(2, admin);
  Course.DeActiveCourseVideoById(1, admin);
  expect(courseLessons(1).data?.map(({ id }) => id)).toEqual([2]);
  // Product 1 has a video 2 of its own, which stays inactive when the course's video 2 is
  // activated.
  expect(Product.GetActiveVideoProductsByFilter(firstPage, admin).status).toBe('NotFound');
  expect(Course.ActiveCourseVideoById(9, admin).status).toBe('NotFound');
});
