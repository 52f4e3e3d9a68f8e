/*
 * Plays voice comments one at a time through a single audio element that is never replaced, only
 * given another source. A position in the list decides the current voice, and picture, name and
 * source follow from it. Buttons act on the element, whose events write playing state, time and
 * length back into signals that the template draws. The template reads the current voice
 * unchecked, so the list must hold at least one.
 */
import {
  Component,
  type ElementRef,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import pause from 'icons/pause.svg';
import play from 'icons/play.svg';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { IconDirective, addIcons } from '../icons/icons.ts';
import type { CourseMediaComment } from '../../services/records/course.ts';

/** Students' voices: one player, and the students to choose from. The next one follows by itself. */
@Component({
  selector: 'app-voices',
  imports: [IconDirective],
  template: `
    @let voice = current();
    <div class="player" dir="ltr">
      <img [src]="voice.userPhoto" alt="" width="56" height="56" loading="lazy" />
      <strong dir="auto">{{ voice.userName }}</strong>
      <button type="button" class="play" [attr.aria-label]="isPlaying() ? 'مکث' : 'پخش'" (click)="toggle()">
        <app-icon [name]="isPlaying() ? 'pause' : 'play'" />
      </button>
      <input
        type="range"
        aria-label="زمان پخش"
        step="0.1"
        [disabled]="!length()"
        [max]="length()"
        [value]="time()"
        [attr.aria-valuetext]="clock(time())"
        (input)="seek($event)"
      />
      <span class="time">{{ clock(time()) }}{{ length() ? ' / ' + clock(length()) : '' }}</span>
    </div>
    <ul>
      @for (other of voices(); track other.id) {
        <li>
          <button type="button" [attr.aria-pressed]="other === voice" (click)="choose($index)">
            <img [src]="other.userPhoto" alt="" width="56" height="56" loading="lazy" />
            {{ other.userName }}
          </button>
        </li>
      }
    </ul>
    <audio
      #audio
      preload="none"
      [autoplay]="isStarted()"
      [src]="voice.voiceAddress"
      (play)="isPlaying.set(true)"
      (pause)="isPlaying.set(false)"
      (loadedmetadata)="length.set(audio.duration)"
      (timeupdate)="time.set(audio.currentTime)"
      (ended)="next()"
    ></audio>
  `,
  styleUrl: './voices.css',
})
export class VoicesComponent {
  readonly voices = input.required<readonly CourseMediaComment[]>();
  /**
   * Goes back to 0 whenever a new list arrives, so an old position can't point past the end of a
   * shorter one.
   */
  private readonly index = linkedSignal({ source: this.voices, computation: () => 0 });
  protected readonly current = computed(() => this.voices()[this.index()]);
  /** From the first choice on, a new voice starts as soon as it is chosen. */
  protected readonly isStarted = signal(false);
  /**
   * Set only by the element's own events, so the button stays right when something else pauses the
   * sound.
   */
  protected readonly isPlaying = signal(false);
  protected readonly time = signal(0);
  /**
   * In seconds, and 0 until the metadata is there; with `preload="none"` that can take until
   * playback. Meanwhile the slider is disabled and no total is shown.
   */
  protected readonly length = signal(0);
  private readonly audio = viewChild.required<ElementRef<HTMLAudioElement>>('audio');

  constructor() {
    addIcons({ pause, play });
    const settings = inject(AppSettings);
    // The page stays alive below the next one, where nobody could stop it.
    effect(() => settings.getIsLoading() && this.audio().nativeElement.pause());
  }

  protected toggle(): void {
    const { nativeElement: audio } = this.audio();
    // The promise rejects when the browser refuses to play or a pause comes in between. Nothing
    // needs undoing, as `isPlaying` waits for the events.
    if (audio.paused) void audio.play().catch(() => undefined);
    else audio.pause();
  }

  protected choose(index: number): void {
    if (index === this.index()) return this.toggle();
    this.isStarted.set(true);
    // Otherwise the slider would keep the previous voice's time until the new one reports its own.
    this.time.set(0);
    this.index.set(index);
  }

  protected next(): void {
    // Of three voices, index 2 is the last: 2 < 2 fails and playback ends there.
    if (this.index() < this.voices().length - 1) this.choose(this.index() + 1);
  }

  protected seek(event: Event): void {
    this.audio().nativeElement.currentTime = Number((event.target as HTMLInputElement).value);
  }

  /**
   * Minutes aren't split into hours: 65.4 gives 1:05, and 3605 gives 60:05.
   */
  protected clock(seconds: number): string {
    return `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;
  }
}
