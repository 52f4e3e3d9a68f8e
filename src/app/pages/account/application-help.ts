/*
 * Shows one kind of applicant a training video and a link to a file, both picked from the settings
 * by the applicant's role.
 */
import { Component, computed, inject, input } from '@angular/core';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { EmbeddedVideoComponent } from '../../shared/media/embedded-video.ts';
import type { Application } from './applications.ts';

/** The video and the file for those who apply for a role. */
@Component({
  selector: 'app-application-help',
  imports: [EmbeddedVideoComponent],
  template: `
    <app-embedded-video [video]="video()" [label]="'ویدیو آموزش ' + of().title" />
    <a class="button quiet wide" target="_blank" rel="noopener" [href]="file()">دریافت فایل {{ of().who }}</a>
  `,
})
export class ApplicationHelpComponent {
  private readonly settings = inject(AppSettings);

  readonly of = input.required<Application>();

  /**
   * The role is part of the setting's name: 'Teacher' reads TeacherRegisterVideo and 'Seller'
   * reads SellerRegisterVideo. A new role in applications therefore needs two settings named after
   * it.
   */
  protected readonly video = computed(() => this.settings[`${this.of().role}RegisterVideo`]());
  protected readonly file = computed(() => this.settings[`${this.of().role}RegisterLink`]());
}
