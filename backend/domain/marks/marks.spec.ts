/*
 * Checks ratings, views and likes on one course that starts with 70 points and 10 views. Two users
 * own the course, one member doesn't, and a teacher stands for those who may not like. The calls
 * within a test build on each other, because each leaves its mark in the store.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { fill, store } from '../../store/index.ts';
import { aCourse, as, aUser, visitor } from '../../testing/fixtures.ts';
import { markHandlers } from './marks.ts';

const { like, liked, view, viewCount, checkRating, rate } = markHandlers('course');
const owner = aUser(1, { courseIds: [1] });
const secondOwner = aUser(2, { courseIds: [1] });
const member = aUser(3);
const teacher = aUser(4, { roles: { Teacher: 'Active' } });

beforeEach(() => fill({ courses: [aCourse(1, { point: 70, viewCount: 10 })] }));
afterEach(() => void vi.useRealTimers());

/**
 * The first answer can differ from the other three: rating(20, 100) has the mean (20 + 100 + 100 +
 * 100) / 4 = 80.
 */
const rating = (q1Rate: number, others = q1Rate) => ({
  courseId: 1,
  q1Rate,
  q2Rate: others,
  q3Rate: others,
  q4Rate: others,
});

it('takes one rating from each owner and shows the mean of the real ones', () => {
  expect(checkRating({ id: 1 }, as(member)).status).toBe('AccessDenied');
  expect(rate(rating(100), as(member)).status).toBe('AccessDenied');
  // An owner may rate, but 1000 is not on the scale of 20 to 100 in steps of 20.
  expect(rate(rating(1000), as(owner)).status).toBe('Error');
  expect(store.courses[0].point).toBe(70);

  expect(checkRating({ id: 1 }, as(owner)).status).toBe('Success');
  expect(rate(rating(20, 100), as(owner)).status).toBe('Success');
  // The 70 points from the start came from no mark, so they don't enter the mean.
  expect(store.courses[0].point).toBe(80);
  expect(checkRating({ id: 1 }, as(owner)).status).toBe('AccessDenied');
  expect(rate(rating(100), as(owner)).status).toBe('AccessDenied');

  rate(rating(40), as(secondOwner));
  // The two marks hold 80 and 40, which makes 60.
  expect(store.courses[0].point).toBe(60);
});

it('leaves the view of this very page opening to the client', () => {
  // The clock stands still, so the view and the question for the count fall into the same moment.
  vi.useFakeTimers();
  view({ id: 1 }, as(member));
  expect(viewCount(1, as(member)).data).toBe(10);
  expect(viewCount(1, visitor).data).toBe(11);
  // After exactly 5000 ms the view no longer counts as recent, since the limit itself is excluded.
  vi.advanceTimersByTime(5000);
  expect(viewCount(1, as(member)).data).toBe(11);
});

it('keeps one opinion of each buyer and offers none to others', () => {
  like({ id: 1, like: true }, as(member));
  expect(liked(1, as(member)).data).toBe(1);
  like({ id: 1, like: false }, as(member));
  expect(liked(1, as(member)).data).toBe(0);
  // The second opinion overwrote the first one in the same mark.
  expect(store.marks).toHaveLength(1);
  expect(liked(1, as(teacher)).data).toBe(-1);
  expect(like({ id: 1, like: true }, as(teacher)).status).toBe('AccessDenied');
});
