/*
 * Pages through pictures in a modal frame. The index starts from an input and is moved by the two
 * arrows; the picture, its link and the number shown follow from it. The product's modal only
 * wraps the course's one and hands its inputs on.
 */
import { Component, computed, input, linkedSignal, signal } from '@angular/core';
import arrowBack from 'icons/arrow-back.svg';
import arrowForward from 'icons/arrow-forward.svg';
import { IconDirective, addIcons } from '../icons/icons.ts';
import type { CourseImage } from '../../services/records/course.ts';
import { ModalFrameComponent } from './modal-frame.ts';

/** The pictures of a course, one at a time. What is put inside stands below them. */
@Component({
  selector: 'app-gallery-modal',
  imports: [IconDirective, ModalFrameComponent],
  template: `
    <app-modal-frame [heading]="'تعداد: ' + gallery().length">
      <a target="_blank" rel="noopener" [href]="photo().url" [title]="photo().title">
        <img
          [src]="photo().url"
          [alt]="photo().title"
          [class.loading]="isImageLoading()"
          (load)="isImageLoading.set(false)"
          (error)="isImageLoading.set(false)"
        />
      </a>
      <nav>
        <button
          type="button"
          class="icon-button"
          aria-label="قبلی"
          [attr.aria-disabled]="index() < 1"
          (click)="show(-1)"
        >
          <app-icon name="arrow-back" />
        </button>
        <span class="badge" role="status">{{ index() + 1 }}</span>
        <button
          type="button"
          class="icon-button"
          aria-label="بعدی"
          [attr.aria-disabled]="index() + 1 >= gallery().length"
          (click)="show(1)"
        >
          <app-icon name="arrow-forward" />
        </button>
      </nav>
      <ng-content />
    </app-modal-frame>
  `,
  styles: `
    a {
      display: block;
    }
    img {
      display: block;
      width: 100%;
      height: min(500px, 60vh);
      object-fit: contain;
    }
    .loading {
      opacity: 0.3;
    }
    nav {
      display: flex;
      align-items: center;
      justify-content: space-between;
      margin-block-start: 12px;
    }
    button {
      background: var(--sunken);
    }
    /* Really disabled, an arrow would lose the focus at the last picture. */
    [aria-disabled='true'] {
      opacity: 0.4;
    }
  `,
})
export class GalleryModalComponent {
  /**
   * Must not be empty, since the template reads the address of the present picture at once.
   */
  readonly gallery = input.required<readonly CourseImage[]>();
  readonly selectedImageIndex = input(0);

  /**
   * Moves freely with the arrows, yet returns to the input's value whenever that changes.
   */
  protected readonly index = linkedSignal(this.selectedImageIndex);
  readonly photo = computed(() => this.gallery()[this.index()]);
  /**
   * True from the start, as the first picture has still to load; an error ends the waiting as well
   * as a load does.
   */
  protected readonly isImageLoading = signal(true);

  constructor() {
    // The names have to be known before the template draws its icons, and the constructor runs
    // ahead of that.
    addIcons({ arrowBack, arrowForward });
  }

  protected show(step: number): void {
    // The arrows are only marked as disabled, so their clicks still arrive. At the first picture a
    // step back looks up index -1, and at the last of five a step on looks up index 5; both find
    // nothing, and the index stays.
    if (!this.gallery()[this.index() + step]) return;
    // Read before the index moves, as `photo` follows it at once.
    const { url } = this.photo();
    this.index.update((index) => index + step);
    // The same picture again brings no load event.
    this.isImageLoading.set(this.photo().url !== url);
  }
}

/** The same for a product, opened at the picture that was tapped. */
@Component({
  selector: 'app-full-screen-photo-modal',
  imports: [GalleryModalComponent],
  template: `
    <app-gallery-modal [gallery]="gallery()" [selectedImageIndex]="selectedImageIndex()" />
  `,
})
export class FullScreenPhotoModalComponent {
  readonly gallery = input.required<readonly CourseImage[]>();
  readonly selectedImageIndex = input(0);
}
