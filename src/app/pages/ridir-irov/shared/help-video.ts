import { Component, computed, input } from '@angular/core';
import { isVideoId } from '../../../rules/texts.ts';
import { EmbeddedVideoComponent } from '../../../shared/media/embedded-video.ts';

/** The film on how a tool is used. Its lines name the topic, unless a page has words of its own `above` or `below`. */
@Component({
  selector: 'app-help-video',
  imports: [EmbeddedVideoComponent],
  template: `
    @if (exists()) {
      <app-embedded-video
        class="card"
        [video]="video()"
        [label]="above() ?? label()"
        [linkLabel]="below() ?? label()"
        [name]="label() + ' ویژه کالونمورا'"
      />
    }
  `,
})
export class HelpVideoComponent {
  readonly video = input.required<string>();
  readonly topic = input<string>();
  readonly above = input<string>();
  readonly below = input<string>();

  protected readonly exists = computed(() => isVideoId(this.video()));
  protected readonly label = computed(() =>
    ['ویدیو آموزش استفاده از', this.topic(), 'duviz evar'].filter(Boolean).join(' '),
  );
}
