/*
 * Asks a member to rate a course or a product and sends the result. One general modal does the
 * work: the kind picks both the texts and the operations to call, the radio buttons fill a signal
 * of four star counts, and submitting checks that none is missing before it sends them. Two thin
 * wrappers fix the kind and pass their own id input on.
 */
import { Component, ElementRef, computed, inject, input, signal } from '@angular/core';
import { Overlays } from '../../core/overlays/overlays.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { generalError } from '../../rules/texts.ts';
import { acts } from '../calls/acts.ts';
import { ItemOperations, type Kind } from './item-calls.ts';
import { ModalFrameComponent } from './modal-frame.ts';

/**
 * Keyed by the same kinds as the operations. Each list needs exactly four questions, because the
 * position of a question is also its index in the star counts and the ordinals.
 */
const words = {
  course: {
    heading: 'با ثبت نظر خود در باره دوره، ما را در ارائه کیفیت بهتر یاری کنید',
    questions: [
      'بنظر شما میزان تخصص و تسلط استاد نسبت به دوره ی برگزار شده به چه میزان میباشد؟',
      'رضایت شما از پاسخگویی استاد به سوالات مطرح شده در بخش پرسش و پاسخ این دوره به چه میزان می باشد؟',
      'مدیریت زمان (نحوه ی شروع و اتمام هر جلسه) توسط استاد را به چه میزان ارزیابی می نمایید؟',
      'تاثیر استاد در ایجاد علاقه و یادگیری درس را به چه میزان ارزیابی می نمایید؟',
    ],
  },
  product: {
    heading: 'با ثبت نظر خود در باره محصول، ما را در ارائه کیفیت بهتر یاری کنید',
    questions: [
      'بنظر شما میزان کاربرد و کارایی محصول به چه میزان است؟',
      'رضایت شما از پاسخگویی فروشنده به سوالات مطرح شده در بخش پرسش و پاسخ این محصول به چه میزان می باشد؟',
      'مدیریت زمان (ارسال محصول) توسط فروشنده را به چه میزان ارزیابی می نمایید؟',
      'تاثیر فروشنده در ایجاد علاقه و تهیه محصول را به چه میزان ارزیابی می نمایید؟',
    ],
  },
};
/**
 * Names the unanswered question in the message, by the same index as the questions.
 */
const ordinals = ['اول', 'دوم', 'سوم', 'چهارم'];

/** Four questions about an item that the member owns, each answered by one to five stars. */
@Component({
  selector: 'app-rate-modal',
  imports: [ModalFrameComponent],
  template: `
    <app-modal-frame heading="نظرسنجی">
      <form (submit)="$event.preventDefault(); done()">
        <h3 class="center">{{ words().heading }}</h3>
        @for (question of words().questions; track question) {
          @let number = $index;
          <fieldset>
            <legend>{{ question }}</legend>
            <div class="stars" dir="ltr">
              @for (star of [1, 2, 3, 4, 5]; track star) {
                <label>
                  <input
                    type="radio"
                    [name]="'question-' + number"
                    [attr.aria-label]="star + ' از 5'"
                    (change)="choose(number, star)"
                  />
                  ★
                </label>
              }
            </div>
          </fieldset>
        }
        <button class="button wide" bottom>ثبت امتیاز</button>
      </form>
    </app-modal-frame>
  `,
  styleUrl: './rate-modals.css',
})
export class RateModalComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly operations = inject(ItemOperations);
  private readonly overlays = inject(Overlays);
  private readonly ui = inject(UiHelper);
  private readonly act = acts();

  readonly kind = input.required<Kind>();
  readonly itemId = input.required<number>();

  /**
   * Inside the arrow function the bare name means the constant above, not this field.
   */
  protected readonly words = computed(() => words[this.kind()]);
  /**
   * Zero stands for not answered yet, which is unambiguous because the lowest choice is one star.
   */
  private readonly stars = signal([0, 0, 0, 0]);

  protected choose(question: number, stars: number): void {
    // Array.with returns a copy, so the signal sees a new value; writing into the old array would
    // notify nobody.
    this.stars.update((all) => all.with(question, stars));
  }

  protected async done(): Promise<void> {
    // Finds the first question without stars, or -1 when all have them. With [4, 0, 5, 0] it is 1,
    // so the message names the second question and nothing is sent.
    const open = this.stars().indexOf(0);
    if (open >= 0) return this.ui.toast(`به سوال ${ordinals[open]} امتیازی نداده اید`);
    // Turns one to five stars into points from 20 to 100: [5, 3, 4, 1] becomes 100, 60, 80, 20.
    // ScoreComponent reckons the other way, 60 points being 3.
    const [q1Rate, q2Rate, q3Rate, q4Rate] = this.stars().map((stars) => stars * 20);
    const rates = { id: 0, buyerUserId: 0, q1Rate, q2Rate, q3Rate, q4Rate, description: '' };
    const isRated = await this.act(this.operations[this.kind()].rate(this.itemId(), rates), {
      ask: null,
      done: 'نظر شما ثبت شد',
      refused: 'قبلا نظرسنجی شده است',
      failed: generalError,
    });
    // The modal stays open with its choices kept unless the call gave a truthy result.
    if (isRated) this.overlays.close(this.host);
  }
}

/**
 * Shared by both wrappers below, and placed after the class because a class can't be used before
 * its declaration has run.
 */
const imports = [RateModalComponent];

@Component({
  selector: 'app-course-rate-modal',
  imports,
  template: `
    <app-rate-modal kind="course" [itemId]="courseId()" />
  `,
})
export class CourseRateModalComponent {
  /**
   * Has a default, unlike the required itemId it is bound to, so the wrapper can be created before
   * an id is set.
   */
  readonly courseId = input(0);
}

@Component({
  selector: 'app-product-rate-modal',
  imports,
  template: `
    <app-rate-modal kind="product" [itemId]="productId()" />
  `,
})
export class ProductRateModalComponent {
  readonly productId = input(0);
}
