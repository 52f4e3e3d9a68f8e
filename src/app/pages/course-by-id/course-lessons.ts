/*
 * Presents the watchable parts of a course, with data taken from the `CourseState` it shares with
 * the other parts of the page. It keeps no data of its own: pictures and lengths are read from
 * that state. A press that needs a purchase first goes through checks on ownership and sale, then
 * a question to the viewer, and only then to `onBuy` of the state.
 */
import { Component, computed, inject } from '@angular/core';
import downloadOutline from 'icons/download-outline.svg';
import imagesOutline from 'icons/images-outline.svg';
import keyOutline from 'icons/key-outline.svg';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { Overlays } from '../../core/overlays/overlays.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { generalError } from '../../rules/texts.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { ItemVideoComponent } from '../../shared/item/video.ts';
import { VideoFrameComponent, watchPage } from '../../shared/media/embedded-video.ts';
import { InTurnDirective } from '../../shared/page/in-turn.ts';
import { CourseState } from './course-state.ts';
import { totalVideoTime } from './totals.ts';

/** Everything that can be watched: pictures, the introduction, and the lessons. */
@Component({
  selector: 'app-course-lessons',
  imports: [InTurnDirective, IconDirective, ItemVideoComponent, OutcomeComponent, VideoFrameComponent],
  templateUrl: './course-lessons.html',
  styleUrl: './course-lessons.css',
})
export class CourseLessonsComponent {
  private readonly overlays = inject(Overlays);
  private readonly ui = inject(UiHelper);
  protected readonly state = inject(CourseState);
  /**
   * The assertion holds only once the course is answered. The parent must not render this
   * component before that, as `time` reads `videoTime` from the value and would throw on null or
   * undefined.
   */
  protected readonly course = computed(() => this.state.course()!);

  protected readonly images = this.state.images;
  /**
   * Adds the course's own video to the lessons. With '05:00' for the course and one lesson of
   * '10:30' that is 930 seconds, shown as '00:15:30'. Until the lessons are answered, the course's
   * own length stands alone.
   */
  protected readonly time = computed(() =>
    totalVideoTime([this.course(), ...(this.state.lessons() ?? [])].map(({ videoTime }) => videoTime)),
  );
  protected readonly watchPage = watchPage;

  constructor() {
    addIcons({ downloadOutline, imagesOutline, keyOutline });
  }

  /**
   * The dialog's code is imported only when it is wanted. Pictures that are not answered yet
   * become an empty gallery.
   */
  protected async onPhotoGallery(): Promise<void> {
    const dialog = () => import('../../shared/item/gallery-modals.ts').then((file) => file.GalleryModalComponent);
    await this.overlays.openModal(dialog, { gallery: this.images() ?? [] });
  }

  /**
   * The order matters: unknown ownership is settled before anything is offered, so that an owner
   * is not asked to buy again.
   */
  protected async presentAlertConfirm(): Promise<void> {
    // Perhaps it is bought already.
    if (this.state.isOpen() === undefined) {
      this.ui.toast(generalError);
      // Asks for the ownership once more, so a later press can get past this check.
      return this.state.owned.retry();
    }
    if (this.state.purchase() === 'notForSale') return this.ui.toast('دوره فروشی نیست');
    const wantsToBuy = await this.ui.alert({
      header: 'توجه',
      message: 'لطفا جهت دسترسی به لینک های دانلود ثبت خرید کنید',
      buttons: [
        { text: 'لغو', value: false },
        { text: 'ثبت خرید', value: true },
      ],
      leavesWithPage: true,
    });
    // 'لغو' gives false and ends here; the cart is touched only after a yes.
    if (wantsToBuy) await this.state.onBuy();
  }
}
