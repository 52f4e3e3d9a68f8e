/*
 * Four pages of one shape: a course is picked, then its videos or its images are listed and
 * edited. The shared template binds to `heading` and `editor`, so a class that uses it must have
 * both. The role given to the editor's factory decides which service methods are called, and the
 * factory decides between videos and images.
 */
import { Component } from '@angular/core';
import { PickPageComponent } from '../kit/pick-page.ts';
import { RecordListComponent } from '../kit/record-list.ts';
import { imageEditor } from './images.ts';
import { lessonEditor } from './lessons.ts';

/** The lessons and the gallery of a course, as its teacher and the super admin keep them. */

const imports = [PickPageComponent, RecordListComponent];
const template = `
  <app-pick-page backText="بازگشت" [heading]="heading" [of]="editor.courses">
    <ng-template><app-record-list [of]="editor.list" /></ng-template>
  </app-pick-page>
`;

@Component({ selector: 'app-add-video', imports, template })
export class TeacherAddVideoComponent {
  protected readonly heading = 'ویدئو دوره';
  /**
   * The factory injects a service, so it has to run while the component is being constructed, as
   * in a field.
   */
  protected readonly editor = lessonEditor('Teacher');
}

@Component({ selector: 'app-update-course-video', imports, template })
export class UpdateCourseVideoComponent {
  protected readonly heading = 'ویرایش ویدئو دوره';
  protected readonly editor = lessonEditor('Admin');
}

@Component({ selector: 'app-add-image', imports, template })
export class TeacherAddImageComponent {
  protected readonly heading = 'تصاویر دوره';
  protected readonly editor = imageEditor('Teacher');
}

@Component({ selector: 'app-update-course-photo', imports, template })
export class UpdateCoursePhotoComponent {
  protected readonly heading = 'ویرایش تصاویر دوره';
  protected readonly editor = imageEditor('Admin');
}
