import { Component, computed, input } from '@angular/core';
import { isVideoId } from '../../../rules/texts.ts';
import { EmbeddedVideoComponent } from '../../../shared/media/embedded-video.ts';

/** The film on how a tool is used. Its lines name the topic, unless a page has other words for the first or the second. */
@Component({
  selector: 'app-help-video',
  imports: [EmbeddedVideoComponent],
  host: { class: 'column narrow' },
  template: `
    @if (exists()) {
      <app-embedded-video
        class="card"
        [video]="video()"
        [label]="firstLine() ?? label()"
        [linkLabel]="secondLine() ?? label()"
        [name]="label() + ' ویژه کالونمورا'"
      />
    }
  `,
})
export class HelpVideoComponent {
  readonly video = input.required<string>();
  readonly topic = input<string>();
  readonly firstLine = input<string>();
  readonly secondLine = input<string>();

  protected readonly exists = computed(() => isVideoId(this.video()));
  protected readonly label = computed(() =>
    ['ویدیو آموزش استفاده از', this.topic(), 'duviz evar'].filter(Boolean).join(' '),
  );
}
