import { Component, computed, input, output, signal } from '@angular/core';
import { VideoFrameComponent } from '../media/embedded-video.ts';
import { FilmDirective } from '../media/playback.ts';
import { type ItemVideo, videoAccess, videoType } from './video-access.ts';

/**
 * A lesson of a course or a video of a product: a row that opens to the player and what else there is to know. The icons
 * are drawn in place, because a course may have a hundred of them. A reviewer's `[mark]` stands in the row, their acts below
 * what opens.
 */
@Component({
  selector: 'app-item-video',
  imports: [FilmDirective, VideoFrameComponent],
  templateUrl: './video.html',
  styleUrl: './video.css',
})
export class ItemVideoComponent {
  readonly video = input.required<ItemVideo>();
  readonly number = input.required<number>();
  /** Whether everything of the item is open to the viewer. */
  readonly isItemOpen = input.required<boolean>();
  /** The viewer asks for a file that is still to be bought. */
  readonly locked = output();

  protected readonly isOpen = signal(false);
  protected readonly access = computed(() => videoAccess(this.video(), this.isItemOpen()));
  /** How long a film is, or how large a file. */
  protected readonly length = computed(() => {
    const { isFile, size, videoTime } = this.video();
    return isFile ? size : videoTime === '00:00' ? '' : videoTime;
  });
  protected readonly videoType = videoType;
}
