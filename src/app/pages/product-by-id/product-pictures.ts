/*
 * Shows the main picture large and all pictures as a row of small buttons, each of which opens the
 * gallery dialog at its own position. Both views read the same computed list, so an index in the
 * row is also the index in the dialog.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { Overlays } from '../../core/overlays/overlays.ts';
import type { ProductImage } from '../../services/records/product.ts';
import { ProductState } from './product-state.ts';

/** The product's picture, and a row of all there are; each opens large. */
@Component({
  selector: 'app-product-pictures',
  template: `
    @let main = images()[0];
    <button type="button" class="main" aria-label="نمایش بزرگ تصویر" (click)="onPhotoGallery(0)">
      <img [src]="main.url" [alt]="main.title" width="640" height="400" fetchpriority="high" />
    </button>
    <div class="all">
      @for (image of images(); track $index) {
        <button
          type="button"
          [attr.aria-label]="'تصویر ' + ($index + 1) + ' از ' + images().length"
          [attr.aria-current]="$index === selectedImageIndex()"
          (click)="onPhotoGallery($index)"
        >
          <img [src]="image.url" alt="" width="60" height="60" loading="lazy" />
        </button>
      }
    </div>
  `,
  styleUrl: './product-pictures.css',
})
export class ProductPicturesComponent {
  private readonly overlays = inject(Overlays);
  private readonly state = inject(ProductState);

  protected readonly selectedImageIndex = signal(0);
  protected readonly images = computed((): ProductImage[] => {
    const { name, imageName } = this.state.product()!;
    // The product's own picture goes first, so images()[0] exists even before the others have
    // come. Three further pictures make four buttons with the indexes 0 to 3.
    return [{ id: 0, isActive: true, title: name, url: imageName }, ...(this.state.images() ?? [])];
  });

  protected async onPhotoGallery(selectedImageIndex: number): Promise<void> {
    // Marks the opened picture as current in the row; the large picture on the page stays the
    // first one.
    this.selectedImageIndex.set(selectedImageIndex);
    // The dialog's code is imported when this function is called, so it does not load with the
    // page.
    const dialog = () =>
      import('../../shared/item/gallery-modals.ts').then((file) => file.FullScreenPhotoModalComponent);
    await this.overlays.openModal(dialog, { gallery: this.images(), selectedImageIndex });
  }
}
