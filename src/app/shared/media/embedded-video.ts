import { Component, type ElementRef, computed, inject, input, viewChild } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import arrowDown from 'icons/arrow-down.svg';
import downloadOutline from 'icons/download-outline.svg';
import { settings } from '../../../settings.ts';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { whenPageIsLeft } from './playback.ts';

/** The outside platform's player: a page of its own, which loads only for those who scroll or tab to it. */
@Component({
  selector: 'app-video-frame',
  template: `
    @defer (on viewport) {
      <iframe #frame [src]="player()" [title]="label()" allowfullscreen></iframe>
    } @placeholder {
      <div></div>
    }
  `,
  host: { role: 'group', '[attr.aria-label]': 'label()', '[tabIndex]': 'frame() ? -1 : 0' },
  styles: `
    :host {
      display: block;
      aspect-ratio: 100 / 57;
      overflow: hidden;
      border-radius: var(--radius);
      background: #000;
    }
    :host > * {
      display: block;
      width: 100%;
      height: 100%;
      border: 0;
    }
  `,
})
export class VideoFrameComponent {
  private readonly sanitizer = inject(DomSanitizer);
  readonly video = input.required<string>();
  readonly label = input.required<string>();
  protected readonly frame = viewChild<ElementRef<HTMLIFrameElement>>('frame');

  // The host is fixed and the identifier is one encoded segment, so the frame can lead nowhere else. A computed address
  // stays the same object at every redraw: a new one would start the player over.
  protected readonly player = computed(() =>
    this.sanitizer.bypassSecurityTrustResourceUrl(
      `${settings.videoPlatform}/video/video/embed/videohash/${encodeURIComponent(this.video())}/vt/frame`,
    ),
  );

  constructor() {
    // The site can't pause an outside player, but a frame that is put in its place again loads anew, silent.
    whenPageIsLeft(() => {
      const frame = this.frame()?.nativeElement;
      frame?.parentElement?.append(frame);
    });
  }
}

/** The page on which the outside platform shows a video. */
export const watchPage = (video: string): string => `${settings.videoPlatform}/v/${encodeURIComponent(video)}`;

/** A video of the outside platform: its title, the player, and the way to the video's own page. */
@Component({
  selector: 'app-embedded-video',
  imports: [IconDirective, VideoFrameComponent],
  template: `
    <p>
      {{ label() }}
      <app-icon name="arrow-down" />
    </p>
    <app-video-frame [video]="video()" [label]="name() ?? label()" />
    <p>
      {{ linkLabel() ?? label() }}
      <a
        class="icon-button"
        target="_blank"
        rel="noopener"
        [href]="page()"
        [attr.title]="name()"
        [attr.aria-label]="'دریافت ' + label()"
      >
        <app-icon name="download-outline" />
      </a>
    </p>
  `,
  styles: `
    p {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 8px;
      margin: 8px 0;
    }
    app-icon,
    a {
      flex: none;
    }
  `,
})
export class EmbeddedVideoComponent {
  readonly video = input.required<string>();
  readonly label = input.required<string>();
  /** Where the line beside the link, or the title of player and link, differ from the label. */
  readonly linkLabel = input<string>();
  readonly name = input<string>();
  protected readonly page = computed(() => watchPage(this.video()));

  constructor() {
    addIcons({ arrowDown, downloadOutline });
  }
}
