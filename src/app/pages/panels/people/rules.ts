/*
 * Gathers what the rules page shows for a role: the name for its readers, a video, a link to a
 * file and the shared terms. Both components use the same template and differ only in what they
 * pass to rulesFor.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { teachingTerms } from '../../../shared/information/teaching-terms.ts';
import { EmbeddedVideoComponent } from '../../../shared/media/embedded-video.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';

/** Teachers and sellers read the same rules; the video about their panel and the file are their own. */
function rulesFor(role: 'Teacher' | 'Seller', who: string) {
  const settings = inject(AppSettings);
  // For a teacher this reads TeacherPanelVideo and TeacherRegisterLink. Both are read once, when
  // the component is built, so the page keeps those values.
  return { who, video: settings[`${role}PanelVideo`](), link: settings[`${role}RegisterLink`](), terms: teachingTerms };
}

const imports = [EmbeddedVideoComponent, PanelPageComponent];

@Component({ selector: 'app-rules', imports, templateUrl: './rules.html' })
export class TeacherRulesComponent {
  protected readonly rules = rulesFor('Teacher', 'مدرس');
}

@Component({ selector: 'app-rules', imports, templateUrl: './rules.html' })
export class SellerRulesComponent {
  protected readonly rules = rulesFor('Seller', 'فروشنده');
}
