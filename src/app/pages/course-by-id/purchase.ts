import type { CourseDetail } from '../../services/records/course.ts';

/** What buying means for a course and its viewer. */
export type PurchaseState = 'free' | 'stopped' | 'notForSale' | 'owned' | 'buyable';

export function purchaseState(course: CourseDetail, isOwned: boolean | undefined): PurchaseState {
  if (!course.price) return 'free';
  if (course.isStopped) return 'stopped';
  if (!course.isBuy) return 'notForSale';
  return isOwned ? 'owned' : 'buyable';
}
