/*
 * Offers two legal texts under one page, with the selected signal holding the current one. Each
 * text is a separate component that takes the site's domain from the settings, so it doesn't
 * depend on the page around it.
 */
import { Component, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import documentTextOutline from 'icons/document-text-outline.svg';
import shieldCheckmarkOutline from 'icons/shield-checkmark-outline.svg';
import { settings } from '../../../settings.ts';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { PageComponent } from '../../shared/page/page.ts';

@Component({
  selector: 'app-privacy-text',
  templateUrl: './privacy-text.html',
  styleUrl: '../../shared/information/prose.css',
})
export class PrivacyTextComponent {
  protected readonly domain = settings.domain;
}

@Component({
  selector: 'app-terms-text',
  templateUrl: './terms-text.html',
  styleUrl: '../../shared/information/prose.css',
})
export class TermsTextComponent {
  protected readonly domain = settings.domain;
}

/** The privacy policy and the terms of use, one at a time. */
@Component({
  selector: 'app-privacy-policy',
  imports: [IconDirective, PageComponent, PrivacyTextComponent, RouterLink, TermsTextComponent],
  templateUrl: './privacy-policy.html',
  styleUrl: '../../shared/information/information.css',
})
export class PrivacyPolicyComponent {
  /**
   * Kept as a field because texts and selected both refer to this very object. Comparing the
   * selection with an entry by identity therefore works from the start, which an equal copy would
   * break.
   */
  protected readonly privacy = { title: 'سیاست حفظ حریم خصوصی', icon: 'shield-checkmark-outline' };
  protected readonly texts = [this.privacy, { title: 'شرایط استفاده از خدمات', icon: 'document-text-outline' }];
  protected readonly selected = signal(this.privacy);

  constructor() {
    // The texts name these icons in dashed form: documentTextOutline here is document-text-outline
    // there.
    addIcons({ documentTextOutline, shieldCheckmarkOutline });
  }
}
