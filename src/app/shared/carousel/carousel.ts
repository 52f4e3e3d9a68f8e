import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  DestroyRef,
  Directive,
  ElementRef,
  TemplateRef,
  afterNextRender,
  computed,
  contentChild,
  effect,
  inject,
  input,
  signal,
  viewChildren,
} from '@angular/core';
import chevronBack from 'icons/chevron-back.svg';
import chevronForward from 'icons/chevron-forward.svg';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { InTurnDirective } from '../page/in-turn.ts';

/** One slide for each item: `<app-course *appSlide="let course of courses()" [course]="course" />`. */
@Directive({ selector: '[appSlide]' })
export class SlideDirective<Item> {
  readonly appSlideOf = input.required<readonly Item[] | null | undefined>();
  readonly template = inject<TemplateRef<{ $implicit: Item }>>(TemplateRef);

  /** Tells the compiler what the template's variable is. */
  static ngTemplateContextGuard<Item>(
    directive: SlideDirective<Item>,
    context: unknown,
  ): context is { $implicit: Item } {
    return !!directive && !!context;
  }
}

const pause = 5000;

/**
 * Slides side by side, as many as fit the window's shape, that go round without end and by themselves.
 *
 * Think of an endless row in which the items repeat, and of a view of it that has moved on by `turned` slides. Each
 * slide is put at the one of its places that can be seen. Its style always says where it ends up; an animation only
 * shows the way there, so that the next one can start in the middle of it.
 */
@Component({
  selector: 'app-carousel',
  imports: [InTurnDirective, IconDirective, NgTemplateOutlet],
  templateUrl: './carousel.html',
  styleUrls: ['./places.css', './carousel.css'],
  host: {
    role: 'group',
    'aria-roledescription': 'اسلایدر',
    '[attr.aria-label]': 'label()',
    '[class.banner]': 'banner()',
    '[style.--most]': 'most()',
    '(pointerenter)': 'isHovered.set($event.pointerType === "mouse")',
    '(pointerleave)': 'isHovered.set(false)',
    '(focusin)': 'onFocus($event)',
    '(focusout)': 'isFocused.set(false)',
  },
})
export class CarouselComponent {
  readonly label = input.required<string>();
  /** Wide pictures, one at a time, that turn slowly and in depth. */
  readonly banner = input(false);

  protected readonly slide = contentChild.required<SlideDirective<unknown>>(SlideDirective);
  protected readonly items = computed(() => this.slide().appSlideOf() ?? []);
  private readonly slides = viewChildren<ElementRef<HTMLElement>>('place');

  protected readonly most = computed(() => (this.banner() ? 1 : Math.min(this.items().length, 4)));
  /** How many slides the window's shape takes: `--fit` of places.css. */
  private readonly fit = signal(1);
  private readonly places = computed(() => Math.min(this.fit(), this.most()));
  /** Whether there is more than fits. */
  protected readonly isTurning = computed(() => this.items().length > this.places());

  private readonly turned = signal(0);
  /** How far each slide stands from the start of the view, in slides. */
  protected readonly row = computed(() =>
    this.rowFrom(Math.floor(this.turned())).map((place) => place - this.turned()),
  );
  /** The slide at the start of the view. */
  protected readonly current = computed(() => this.wrap(Math.round(this.turned())));

  protected readonly isHovered = signal(false);
  protected readonly isFocused = signal(false);
  private readonly isHeld = signal(false);
  private readonly isInView = signal(false);

  private readonly prefersStillness = matchMedia('(prefers-reduced-motion: reduce)').matches;

  private from = 0;
  private glides: Animation[] = [];

  constructor() {
    addIcons({ chevronBack, chevronForward });
    const isResting = computed(
      () =>
        this.prefersStillness ||
        !this.isTurning() ||
        !this.isInView() ||
        this.isHovered() ||
        this.isFocused() ||
        this.isHeld(),
    );
    effect((onCleanup) => {
      if (isResting()) return;
      // A whole pause after every turn, also after one by hand.
      const next = this.turned() + 1;
      const timer = setTimeout(() => this.glide(next), pause);
      onCleanup(() => clearTimeout(timer));
    });
    effect(() => this.isInView() && this.fetchPictures());

    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const shape = new ResizeObserver(() => this.fit.set(Number(getComputedStyle(host).getPropertyValue('--fit'))));
    const view = new IntersectionObserver(([{ isIntersecting }]) => this.isInView.set(isIntersecting), {
      threshold: 0.6,
    });
    afterNextRender(() => {
      shape.observe(host);
      view.observe(host);
    });
    inject(DestroyRef).onDestroy(() => {
      shape.disconnect();
      view.disconnect();
    });
  }

  /** Steps forward or back. */
  protected turn(steps: number): void {
    this.glide(Math.round(this.turned()) + steps);
  }

  /** Goes to a slide by the shorter way. */
  protected show(index: number): void {
    const steps = this.wrap(index - this.current());
    this.turn(steps > this.items().length / 2 ? steps - this.items().length : steps);
  }

  /** The carousel rests while it is used by keyboard, but not because of the focus that a tap leaves behind. */
  protected onFocus({ target }: Event): void {
    this.isFocused.set((target as Element).matches(':focus-visible'));
  }

  /** The focus has come to a slide that may be out of view. */
  protected reveal(index: number): void {
    if (this.row()[index] >= this.places()) this.show(index);
  }

  /** A finger takes hold of the row. Where it moves up or down, the browser scrolls and sends `pointercancel`. */
  protected grab(event: PointerEvent): void {
    if (event.pointerType === 'mouse' || !event.isPrimary || !this.isTurning()) return;
    const start = this.position();
    const width = this.slides()[0].nativeElement.offsetWidth;
    this.stop(start);
    this.isHeld.set(true);

    const letGo = new AbortController();
    const options = { signal: letGo.signal, passive: true };
    // Right to left, the next slide comes with a finger that moves to the right.
    addEventListener(
      'pointermove',
      ({ clientX }) => this.turned.set(start + (clientX - event.clientX) / width),
      options,
    );
    const release = ({ timeStamp }: Event): void => {
      letGo.abort();
      this.isHeld.set(false);
      const way = this.turned() - start;
      if (Math.abs(way) < 0.05) return this.glide(Math.round(this.turned()));
      const isFlick = timeStamp - event.timeStamp < 300;
      const end = isFlick ? (way > 0 ? Math.ceil : Math.floor) : Math.round;
      this.glide(end(this.turned()));
    };
    addEventListener('pointerup', release, options);
    addEventListener('pointercancel', release, options);
  }

  /** Where a slide stands that is so many slides away from the start of the view. */
  protected look(distance: number): string {
    const place = `translateX(${-100 * distance}%)`;
    if (!this.banner() || this.prefersStillness) return place;
    const turn = Math.max(-1, Math.min(1, distance));
    return `${place} perspective(1200px) rotateY(${-50 * turn}deg) scale(${1 - 0.2 * Math.abs(turn)})`;
  }

  private glide(to: number): void {
    const from = this.position();
    this.stop(to);
    // Over so long a way, one slide would have to be seen at both ends: it jumps instead.
    if (this.prefersStillness || from === to || Math.abs(to - from) + this.places() > this.items().length) return;
    this.from = from;
    const places = this.rowFrom(Math.floor(Math.min(from, to)));
    this.glides = this.slides().map(({ nativeElement }, index) =>
      nativeElement.animate(
        { transform: [this.look(places[index] - from), this.look(places[index] - to)] },
        { duration: this.banner() ? 1800 : 500, easing: 'cubic-bezier(0.2, 0.7, 0.2, 1)' },
      ),
    );
  }

  private stop(at: number): void {
    for (const glide of this.glides) glide.cancel();
    this.glides = [];
    this.turned.set(at);
  }

  /** Where the view is seen at this moment, which may be in the middle of an animation. */
  private position(): number {
    const done = this.glides[0]?.effect?.getComputedTiming().progress ?? 1;
    return this.from + (this.turned() - this.from) * done;
  }

  /** The place of each slide in the endless row, none before the given one. */
  private rowFrom(first: number): number[] {
    return this.items().map((_, index) => first + this.wrap(index - first));
  }

  private wrap(place: number): number {
    const count = this.items().length;
    return ((place % count) + count) % count;
  }

  /** Pictures out of view load late; those that come next should be there before they are seen. */
  private fetchPictures(): void {
    const row = this.row();
    for (const [index, { nativeElement }] of this.slides().entries()) {
      if (row[index] > this.places() && row[index] < row.length - 1) continue;
      for (const picture of nativeElement.querySelectorAll('img')) picture.loading = 'eager';
    }
  }
}

/** What a template with a carousel imports. */
export const carousel = [CarouselComponent, SlideDirective] as const;
