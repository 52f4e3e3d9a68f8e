/*
 * Loads a teacher by id and offers the profile, the contact facts and the courses to the template.
 * The id drives the first request, its answer feeds the facts, and the courses wait for that
 * answer. A teacher that turns out to be null sends the visitor to the 404 page instead.
 */
import { Component, computed, effect, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import globeOutline from 'icons/globe-outline.svg';
import logoInstagram from 'icons/logo-instagram.svg';
import logoLinkedin from 'icons/logo-linkedin.svg';
import logoWhatsapp from 'icons/logo-whatsapp.svg';
import paperPlaneOutline from 'icons/paper-plane-outline.svg';
import readerOutline from 'icons/reader-outline.svg';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { fromHere } from '../../core/navigation/here.ts';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { generalError } from '../../rules/texts.ts';
import { UserService } from '../../services/user.service.ts';
import { loaded, refusalAsNothing } from '../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { CardGridComponent } from '../../shared/lists/card-grid.ts';
import { TeacherCourseComponent } from './teacher-course.ts';

/** One teacher: who they are, how they are reached, and their courses. */
@Component({
  selector: 'app-teacher',
  imports: [CardGridComponent, IconDirective, OutcomeComponent, RouterLink, TeacherCourseComponent],
  templateUrl: './teacher.html',
  styleUrl: './teacher.css',
})
export class TeacherComponent {
  private readonly users = inject(UserService);

  readonly id = input.required<number>();

  protected readonly answer = loaded(this.id, (id) =>
    refusalAsNothing(this.users.GetTeacherShowProfileDetailsById(id)),
  );
  /**
   * Three states matter here: undefined while there is no answer, null when there is no such
   * teacher, and otherwise the record.
   */
  protected readonly teacher = this.answer.value;
  /**
   * The rows exist before the teacher does; until then, each text is undefined. Their icon names
   * have to be among those registered in the constructor.
   */
  protected readonly facts = computed(() => {
    const teacher = this.teacher();
    return [
      { icon: 'reader-outline', label: 'رزومه: ', text: teacher?.mainResume },
      { icon: 'logo-whatsapp', label: 'واتساپ: ', text: teacher?.whatsApp },
      { icon: 'logo-instagram', label: 'اینستاگرام: ', text: teacher?.instagram },
      { icon: 'paper-plane-outline', label: 'تلگرام: ', text: teacher?.telegram },
      { icon: 'globe-outline', label: 'وب سلایت: ', text: teacher?.site },
      { icon: 'logo-linkedin', label: 'لینکداین: ', text: teacher?.linkedIn },
    ];
  });

  /**
   * The key stays undefined while the teacher is undefined or null, so courses are requested just
   * for a teacher that was found. Reading both signals here also renews the courses when the id
   * changes.
   */
  protected readonly courses = loaded(
    () => (this.teacher() ? this.id() : undefined),
    (id) => refusalAsNothing(this.users.GetTeacherCoursesById(id)),
    { failed: generalError },
  );

  constructor() {
    addIcons({ globeOutline, logoInstagram, logoLinkedin, logoWhatsapp, paperPlaneOutline, readerOutline });
    const router = inject(Router);
    const lead = fromHere();
    // The comparison with null is strict on purpose: undefined means the answer is still awaited,
    // and a looser test would send each visitor to the 404 page during loading.
    effect(() => {
      // In the place of this address, or Back would only lead here again.
      if (this.teacher() === null) void lead(() => router.navigateByUrl(AppUrls.Page404Url, { replaceUrl: true }));
    });
  }
}
