/*
 * Lets a reviewer open an item's images in a gallery and activate or deactivate them one by one.
 * The page object from `courseMedia` or `productMedia` supplies the item, and a tap on a thumbnail
 * calls `review` with that item and the thumbnail's index. `reviewing` opens the gallery, waits
 * for the wish it closes with, runs the matching service call and reports the result to the page.
 * Both screens share all of this and differ in service, media field and gallery class.
 */
import { Component, type Type, inject } from '@angular/core';
import { Overlays } from '../../../core/overlays/overlays.ts';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import type { CourseImage } from '../../../services/records/course.ts';
import { acts } from '../../../shared/calls/acts.ts';
import { unseenChange } from '../kit/approval.ts';
import { PickPageComponent } from '../kit/pick-page.ts';
import { type Call, activation, deactivation } from './decisions.ts';
import {
  AdminProductPhotoGalleryModalPage,
  CourseImageGalleryModalComponent,
  type ImageWish,
} from './image-gallery.ts';
import { type MediaPage, type Reviewed, courseMedia, productMedia } from './media-page.ts';

type Gallery = CourseImageGalleryModalComponent;

/** Shows an item's images, and does what the gallery is closed with. Call it where a component builds its fields. */
function reviewing(page: MediaPage<CourseImage>, modal: Type<Gallery>, calls: Record<'activate' | 'deactivate', Call>) {
  // These three lines run once, while the component is built. The returned function runs later, on
  // a click, when `inject` would throw.
  const overlays = inject(Overlays);
  const act = acts();
  const unseen = unseenChange();
  return async (item: Reviewed<CourseImage>, selectedImageIndex: number) => {
    // `openModal` takes a loader, but the class is already imported here, so it is wrapped in a
    // resolved promise.
    const wish = await overlays.openModal<Gallery, ImageWish>(() => Promise.resolve(modal), {
      gallery: item.media(),
      selectedImageIndex,
    });
    // Closing the gallery without pressing either button brings no wish, and nothing is called.
    if (!wish) return;
    const { id } = wish;
    const isActive = wish.code === 1;
    // The id comes from the gallery that was given this item's media, hence the `!`. The media are
    // read again here, after the wait.
    const image = item.media().find((one) => one.id === id)!;
    // The spread makes a new object, so the shared `activation` and `deactivation` stay unchanged.
    // The objection is a function, which leaves the comparison with the page's latest data until
    // it is called.
    const words = { ...(isActive ? activation : deactivation), objection: () => unseen(image, page.latest, page.gone) };
    // A wish of code 2 for image 7 calls `deactivate(7)` and, only if the act succeeds, tells the
    // page `{ id: 7, isActive: false }`.
    if (await act(calls[isActive ? 'activate' : 'deactivate'](id), words)) page.decided({ id, isActive });
  };
}

const imports = [PickPageComponent];
/**
 * `$index` is the image's position in the same list the gallery receives, so the gallery opens on
 * the image that was tapped.
 */
const template = `
  <app-pick-page [heading]="heading" [of]="page">
    <ng-template>
      @if (page.item(); as item) {
        <section class="card">
          <h3>گالری تصاویر</h3>
          <div>
            @for (image of item.media(); track image.id) {
              <button type="button" aria-haspopup="dialog" (click)="review(item, $index)">
                <img [src]="image.url" alt="" width="480" height="300" loading="lazy" />
                <span>{{ image.title }}</span>
                <span class="state" [class]="image.isActive ? 'good' : 'bad'">
                  {{ image.isActive ? 'فعال' : 'غیر فعال' }}
                </span>
              </button>
            }
          </div>
        </section>
      }
    </ng-template>
  </app-pick-page>
`;

@Component({ selector: 'app-course-image-state', imports, template, styleUrl: './image-states.css' })
export class CourseImageStateComponent {
  private readonly api = inject(CourseService);
  protected readonly heading = 'وضعیت تصویر دوره';
  protected readonly page = courseMedia('Image', ({ courseImages }) => courseImages);
  /**
   * Has to come after `page`, which is read at once as an argument. The service is read only
   * inside the calls.
   */
  protected readonly review = reviewing(this.page, CourseImageGalleryModalComponent, {
    activate: (id) => this.api.ActiveCourseImageById(id),
    deactivate: (id) => this.api.DeActiveCourseImageById(id),
  });
}

@Component({ selector: 'app-product-image-state', imports, template, styleUrl: './image-states.css' })
export class ProductImageStateComponent {
  private readonly api = inject(ProductService);
  protected readonly heading = 'وضعیت تصویر کالا';
  protected readonly page = productMedia('Image', ({ productImages }) => productImages);
  /**
   * Passes the product's gallery class, which inherits its behaviour from the course's one and so
   * fits the `Gallery` type.
   */
  protected readonly review = reviewing(this.page, AdminProductPhotoGalleryModalPage, {
    activate: (id) => this.api.ActiveProductImageById(id),
    deactivate: (id) => this.api.DeActiveProductImageById(id),
  });
}
