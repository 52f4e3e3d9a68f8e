import type { HttpErrorResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { generalError } from '../../rules/texts.ts';
import { CourseService } from '../../services/course.service.ts';
import { Files } from '../calls/files.ts';

export const unverified = 'اطلاعات هویت شما تایید نشده';

/**
 * Opens an exam's certificate and tells how that went; answers the complaint, if there is one. Call it where a component
 * builds its fields.
 */
export function certificates(operation: 'CreateExamDegreeAsJpeg' | 'AdminCreateExamDegreeAsJpeg') {
  const courses = inject(CourseService);
  const files = inject(Files);
  const ui = inject(UiHelper);

  return async (examId: number): Promise<string | undefined> => {
    const opening = files.open(`degree-${examId}`, courses[operation](examId), 'image/jpeg');
    const complaint = await opening.then(() => undefined, complaintOf);
    if (complaint) ui.unSuccessToast(complaint);
    else ui.successToast('مدرک شما ایجاد شد');
    return complaint;
  };
}

/** The back end's own words come as bytes, like the picture that was asked for. */
async function complaintOf({ status, error: body }: Partial<HttpErrorResponse>): Promise<string> {
  if (status === 562) return unverified;
  const hasWords = body instanceof Blob && body.type.startsWith('text/plain');
  return (hasWords && (await body.text())) || generalError;
}
