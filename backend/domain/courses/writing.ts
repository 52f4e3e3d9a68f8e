/*
 * Turns a sent course form into stored fields. The form is split by who decides: `teachersPart`
 * and `adminsPart` each check their own fields and return nothing else, so what a teacher sends
 * beyond their part is ignored. `writeCourse` uses the first part alone, and `correctCourse` joins
 * both. The parts are built before the store is touched, so a refused value changes nothing.
 */
import { courseDefaults, placeholderImages } from '../../../src/app/rules/placeholders.ts';
import type { CourseEditRequest } from '../../../src/app/services/records/course.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, success } from '../common/answers.ts';
import { isAmount, isBetween, isPrice, isText, isVideoId } from '../common/checks.ts';
import { overwrite, propose } from '../common/edits.ts';
import { authored, managed } from '../items/managed.ts';
import { newItem, soundImages, soundTexts } from '../items/writing.ts';
import { usualPortion } from './portion.ts';

/** What a teacher decides. A category that was deleted meanwhile is left out: no form offers to untick it. */
function teachersPart(sent: CourseEditRequest) {
  const { price, offPrice, level, isFinished } = sent;
  // With only category 5 in the store, [5, 5, 77] becomes [5].
  const categoryIds = [...new Set(sent.categoryIds)].filter((id) =>
    store.courseCategories.some(({ courseCategoryId }) => courseCategoryId === id),
  );
  // The count is taken after unknown categories are gone, so a course whose categories were all
  // deleted is refused. An `offPrice` equal to the price passes.
  demand(isPrice(price) && isPrice(offPrice) && offPrice <= price && categoryIds.length && isText(level, 0, 100));
  return { ...soundTexts({ ...sent, name: sent.courseName }), price, offPrice, level, isFinished, categoryIds };
}

/** What the super admin alone decides. */
function adminsPart(sent: CourseEditRequest) {
  const { videoName: videoUrl, videoTime, size, stoppedReason, isBuy, isVip, isStopped } = sent;
  const { hasDegree, freeExamCount, examPrice, examLevelCount, point, portionPercent, portionPrice } = sent;
  demand(isVideoId(videoUrl) && isText(videoTime, 5, 30) && isText(size, 1, 20) && isText(stoppedReason, 0, 500));
  demand([freeExamCount, examLevelCount, examPrice, portionPrice].every(isAmount));
  // `examLevelCount` has to pass both this range and the amount check above.
  demand([point, portionPercent, examLevelCount].every((value) => isBetween(value, 0, 100)));
  // Compared with undefined because false is a valid choice; a flag that was not sent must not
  // overwrite the stored one.
  demand(isBuy !== undefined && isVip !== undefined && isStopped !== undefined);
  return {
    ...soundImages(sent),
    ...{ videoUrl, videoTime, size, stoppedReason, isBuy, isVip, isStopped },
    ...{ hasDegree, freeExamCount, examPrice, examLevelCount, point, portionPercent, portionPrice },
  };
}

/** A new course waits for its activation, a changed one for approval. */
export function writeCourse(sent: CourseEditRequest, user: User) {
  // An id of null or 0 means a new course.
  if (sent.courseId) propose(authored(user, 'course', sent.courseId), teachersPart(sent));
  else {
    // Later entries win over earlier ones, so the defaults and the fixed values replace any field
    // of the same name from the form.
    store.courses.push({
      ...teachersPart(sent),
      ...courseDefaults,
      ...placeholderImages,
      ...newItem(),
      teacherId: user.id,
      videoUrl: 'kvintro',
      portionPercent: usualPortion,

      isBuy: true,
      isVip: false,
      isStopped: false,

      soldCount: 0,
      lessons: [],
      images: [],
    });
  }
  return success();
}

/** The super admin's save. */
export function correctCourse(sent: CourseEditRequest, user: User) {
  // Never creates a course: a null id is passed on as 0 and looked up like any other.
  overwrite(managed(user, 'course', sent.courseId ?? 0), { ...teachersPart(sent), ...adminsPart(sent) });
  return success();
}
