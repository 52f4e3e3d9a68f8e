/*
 * Shows images in a gallery dialog with one button to activate and one to deactivate. The dialog
 * calls no service: a button closes it with a wish naming the action and the image, and whoever
 * opened it carries that out. Courses and products have a class each, with the same template and
 * behaviour.
 */
import { Component, ElementRef, inject, input } from '@angular/core';
import { Overlays } from '../../../core/overlays/overlays.ts';
import type { CourseImage } from '../../../services/records/course.ts';
import { GalleryModalComponent } from '../../../shared/item/gallery-modals.ts';

/** What the gallery is closed with: 1 activates the image on show, 2 deactivates it. */
export interface ImageWish {
  code: 1 | 2;
  id: number;
}

const imports = [GalleryModalComponent];
/**
 * `modal.photo()` is the image now on show, so title and buttons follow as the user browses. The
 * button for the state the image already has is disabled: on an active image only deactivating,
 * code 2, can be pressed.
 */
const template = `
  <app-gallery-modal #modal [gallery]="gallery()" [selectedImageIndex]="selectedImageIndex()">
    @let image = modal.photo();
    <p>{{ image.title }}</p>
    <div>
      <button type="button" class="button" [disabled]="image.isActive" (click)="dismiss(1, image)">فعال</button>
      <button type="button" class="button danger" [disabled]="!image.isActive" (click)="dismiss(2, image)">
        غیر فعال
      </button>
    </div>
  </app-gallery-modal>
`;
const styles = `
  p {
    margin-block: 4px 8px;
    text-align: center;
  }
  div {
    display: grid;
    grid-template-columns: 1fr 1fr;
    gap: 10px;
  }
`;

/** The public gallery, with a reviewer's two buttons. */
@Component({ imports, template, styles })
export class CourseImageGalleryModalComponent {
  /**
   * The component's own element, handed to `close` to tell which overlay is meant.
   */
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly overlays = inject(Overlays);
  readonly gallery = input.required<readonly CourseImage[]>();
  readonly selectedImageIndex = input(0);

  protected dismiss(code: ImageWish['code'], { id }: CourseImage): void {
    // Only the code and the id travel back, so the opener has to find the image again by its id.
    this.overlays.close(this.host, { code, id });
  }
}

/**
 * Inputs and `dismiss` are inherited, but Angular does not inherit a component's template, styles
 * or imports, so they are given again.
 */
@Component({ selector: 'app-admin-product-photo-gallery-modal-page', imports, template, styles })
export class AdminProductPhotoGalleryModalPage extends CourseImageGalleryModalComponent {}
