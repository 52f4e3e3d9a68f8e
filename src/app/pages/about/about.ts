/*
 * Makes up the about page from two components: a small one for the prose, and the page around it,
 * which also brings in the contacts. The page keeps the number of the chosen part in a signal,
 * beginning with the story, and hands its template a video and a map from the settings. That
 * number is the only state that changes; the rest is set once when the component is created.
 */
import { Component, inject, signal } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { RouterLink } from '@angular/router';
import callOutline from 'icons/call-outline.svg';
import documentTextOutline from 'icons/document-text-outline.svg';
import informationCircleOutline from 'icons/information-circle-outline.svg';
import { settings } from '../../../settings.ts';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { EmbeddedVideoComponent } from '../../shared/media/embedded-video.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { ContactsComponent } from './contacts.ts';

/**
 * Needs no inputs and nothing from the page around it, so the prose can be placed on its own.
 */
@Component({
  selector: 'app-about-text',
  templateUrl: './about-text.html',
  styleUrl: '../../shared/information/prose.css',
})
export class AboutTextComponent {
  protected readonly address = settings.contact.address;
}

/** Who stands behind the site, how buying works, and how to get in touch. */
@Component({
  selector: 'app-about',
  imports: [AboutTextComponent, ContactsComponent, EmbeddedVideoComponent, IconDirective, PageComponent, RouterLink],
  templateUrl: './about.html',
  styleUrl: '../../shared/information/information.css',
  styles: `
    .logo {
      animation: swing 1s linear;
    }
    @keyframes swing {
      33% {
        rotate: 20deg;
      }
      77% {
        rotate: -20deg;
      }
    }
    iframe {
      display: block;
      width: 100%;
      height: auto;
      aspect-ratio: 4 / 3;
      border: 1px solid var(--line);
      border-radius: var(--radius);
    }
  `,
})
export class AboutComponent {
  /** 1 the story, 2 the contacts. */
  protected readonly selected = signal<1 | 2>(1);
  protected readonly aboutVideo = settings.videos.about;
  // The address is the deployment's own; nothing from outside goes into it.
  protected readonly map = inject(DomSanitizer).bypassSecurityTrustResourceUrl(settings.map);

  constructor() {
    // The keys are in camel case, while templates ask for the same icons in kebab case, as
    // call-outline for callOutline.
    addIcons({ callOutline, documentTextOutline, informationCircleOutline });
  }
}
