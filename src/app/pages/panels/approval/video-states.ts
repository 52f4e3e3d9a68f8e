/*
 * Two admin pages on which the videos of courses and of products are switched on and off. They
 * share one template and differ in their service and in how a video's addresses are completed
 * while the list is read. The template hands each video to `app-offers` together with
 * `page.latest`, and the outcome comes back through `page.decided` or `page.gone`, which update
 * the media on the screen.
 */
import { Component, inject } from '@angular/core';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import { type ItemVideo, webAddress } from '../../../shared/item/video-access.ts';
import { ItemVideoComponent } from '../../../shared/item/video.ts';
import { OffersComponent } from '../kit/offers.ts';
import { PickPageComponent } from '../kit/pick-page.ts';
import { switchOffers } from './decisions.ts';
import { courseMedia, productMedia } from './media-page.ts';

/**
 * An address that isn't complete names a file in the folder of the list that brought it. A film on the outside platform lies
 * in no folder.
 */
function inFolder(folder: string, video: ItemVideo): ItemVideo {
  if (video.isAparat) return video;
  // In folder 'films', the incomplete address 'a.mp4' becomes 'films/a.mp4'. A complete address
  // stays as it is, and so does an empty one, which would otherwise turn into the address of the
  // folder.
  const whole = (address: string, isComplete: boolean) => (isComplete || !address ? address : `${folder}/${address}`);
  return {
    ...video,
    videoUrl: whole(video.videoUrl, video.hasPrediction),
    videoUrlOnline: whole(video.videoUrlOnline, video.hasPredictionOnline),
  };
}

/** A product's addresses count as they stand, whatever their flags say: a bare name is a file of this site. */
function asStored(video: ItemVideo): ItemVideo {
  const { videoUrl, videoUrlOnline } = video;
  // The stored flags are replaced before `inFolder` reads them, so only what `webAddress`
  // recognizes is left untouched as complete.
  return inFolder('', {
    ...video,
    hasPrediction: !!webAddress(videoUrl),
    hasPredictionOnline: !!webAddress(videoUrlOnline),
  });
}

const imports = [ItemVideoComponent, OffersComponent, PickPageComponent];
/**
 * Both classes must offer `heading`, `page` and `offers` under these names. Tracking by id keeps a
 * video's element, and so its player, when the list around it changes.
 */
const template = `
  <app-pick-page [heading]="heading" [of]="page">
    <ng-template>
      @if (page.item(); as item) {
        <section class="card">
          @for (video of item.media(); track video.id) {
            <app-item-video [video]="video" [number]="$index + 1" [isItemOpen]="true">
              <span mark class="state" [class]="video.isActive ? 'good' : 'bad'">
                {{ video.isActive ? 'فعال' : 'غیر فعال' }}
              </span>
              <app-offers [item]="video" [offers]="offers" [latest]="page.latest" (done)="page.decided($event)" (gone)="page.gone()" />
            </app-item-video>
          }
        </section>
      }
    </ng-template>
  </app-pick-page>
`;
/** A film as wide as a desktop would push its buttons out of sight. */
const styles = 'app-item-video { max-width: 760px; margin-inline: auto; }';

@Component({ selector: 'app-course-video-state', imports, template, styles })
export class CourseVideoStateComponent {
  private readonly api = inject(CourseService);
  protected readonly heading = 'وضعیت ویدیو دوره';
  /**
   * The folder belongs to the page of the list, not to the course, so addresses must be completed
   * here, while both are at hand.
   */
  protected readonly page = courseMedia('Video', ({ courseVideos }, { folder }) =>
    courseVideos?.map((video) => inFolder(folder ?? '', video)),
  );
  /**
   * The ids passed to these calls are those of videos, not of the course.
   */
  protected readonly offers = switchOffers<ItemVideo>({
    activate: (id) => this.api.ActiveCourseVideoById(id),
    activateNoShare: (id) => this.api.ActiveCourseVideoByIdNoShare(id),
    deactivate: (id) => this.api.DeActiveCourseVideoById(id),
  });
}

@Component({ selector: 'app-product-video-state', imports, template, styles })
export class ProductVideoStateComponent {
  private readonly api = inject(ProductService);
  protected readonly heading = 'وضعیت ویدیو کالا';
  /**
   * No folder from the list is involved, so the product alone is enough.
   */
  protected readonly page = productMedia('Video', ({ productVideos }) => productVideos?.map(asStored));
  protected readonly offers = switchOffers<ItemVideo>({
    activate: (id) => this.api.ActiveProductVideoById(id),
    activateNoShare: (id) => this.api.ActiveProductVideoByIdNoShare(id),
    deactivate: (id) => this.api.DeActiveProductVideoById(id),
  });
}
