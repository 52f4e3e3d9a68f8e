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
  viewChild,
} from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { chevronBack, chevronForward } from 'ionicons/icons';

/** One slide for each item: `<app-course *appSlide="let course of courses()" [course]="course" />`. */
@Directive({ selector: '[appSlide]' })
export class SlideDirective<Item> {
  readonly appSlideOf = input.required<readonly Item[]>();
  readonly template = inject<TemplateRef<{ $implicit: Item }>>(TemplateRef);

  /** Tells the compiler what the template's variable is. */
  static ngTemplateContextGuard<Item>(
    directive: SlideDirective<Item>,
    context: unknown,
  ): context is { $implicit: Item } {
    return !!directive && !!context;
  }
}

const delay = 5000;

/**
 * Slides side by side, as many as fit the window's shape, that go round without end and by themselves. The browser does
 * the scrolling and snapping; turning the strip only changes the order in which the slides are laid out, so nothing is
 * copied.
 */
@Component({
  selector: 'app-carousel',
  imports: [IonIcon, NgTemplateOutlet],
  templateUrl: './carousel.html',
  styleUrls: ['./places.css', './carousel.css'],
  host: {
    role: 'group',
    'aria-roledescription': 'carousel',
    '[attr.aria-label]': 'label()',
    '[class.banner]': 'banner()',
    '[style.--most]': 'most()',
    '(pointerenter)': 'isHovered.set($event.pointerType === "mouse")',
    '(pointerleave)': 'isHovered.set(false)',
    '(focusin)': 'isFocused.set(true)',
    '(focusout)': 'isFocused.set(false)',
  },
})
export class CarouselComponent {
  readonly label = input.required<string>();
  /** Wide pictures, one at a time, that turn slowly and in depth. */
  readonly banner = input(false);

  protected readonly slide = contentChild.required<SlideDirective<unknown>>(SlideDirective);
  protected readonly items = computed(() => this.slide().appSlideOf());
  protected readonly most = computed(() => (this.banner() ? 1 : Math.min(this.items().length, 4)));
  /** The slide at the start of the view. */
  protected readonly current = signal(0);

  protected readonly isHovered = signal(false);
  protected readonly isFocused = signal(false);
  private readonly isTouched = signal(false);
  private readonly isInView = signal(false);
  /** Whether there is more than fits. */
  protected readonly isTurning = signal(false);
  private readonly prefersStillness = matchMedia('(prefers-reduced-motion: reduce)').matches;

  private readonly strip = viewChild.required<ElementRef<HTMLElement>>('strip');
  /** The slide that is laid out first. */
  private first = 0;
  private glide = 0;
  private pause: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    addIcons({ chevronBack, chevronForward });
    const isResting = computed(
      () =>
        this.prefersStillness ||
        !this.isTurning() ||
        !this.isInView() ||
        this.isHovered() ||
        this.isFocused() ||
        this.isTouched(),
    );
    effect((onCleanup) => {
      if (isResting()) return;
      const timer = setInterval(() => this.turn(1), delay);
      onCleanup(() => clearInterval(timer));
    });
    const destroyed = inject(DestroyRef);
    afterNextRender(() => this.watch(destroyed));
  }

  private watch(destroyed: DestroyRef): void {
    const strip = this.strip().nativeElement;
    const shape = new ResizeObserver(() => this.settle());
    const view = new IntersectionObserver(([{ isIntersecting }]) => this.isInView.set(isIntersecting), {
      threshold: 0.6,
    });
    shape.observe(strip);
    view.observe(strip);
    const passive = { passive: true };
    strip.addEventListener('touchstart', () => this.hold(true), passive);
    for (const end of ['touchend', 'touchcancel']) strip.addEventListener(end, () => this.hold(false), passive);
    strip.addEventListener('wheel', () => this.stopGlide(), passive);
    strip.addEventListener('scroll', () => this.follow(), passive);
    destroyed.onDestroy(() => {
      shape.disconnect();
      view.disconnect();
      this.stopGlide();
      clearTimeout(this.pause);
    });
  }

  private hold(isTouched: boolean): void {
    this.isTouched.set(isTouched);
    this.stopGlide();
    this.follow();
  }

  /** Steps forward or back. */
  protected turn(steps: number): void {
    const count = this.items().length;
    this.show((this.current() + steps + count) % count, steps > 0);
  }

  protected show(target: number, isForward = target > this.current()): void {
    const count = this.items().length;
    const { step, room } = this.measure();
    if (room < 1) return;
    this.stopGlide();
    const position = this.position(step);
    const edge = this.first + Math.floor(position);
    const part = position % 1;
    this.current.set(target);
    // The strip is turned so that the way to the target lies in it.
    const first = isForward ? edge : target;
    const from = isForward ? part : ((edge - target + count) % count) + part;
    const to = isForward ? (target - edge + count) % count : 0;
    if (Math.max(from, to) > room) return this.lay(target, 0);
    this.lay(first, from);
    this.glideTo(to * step);
  }

  private measure() {
    const { scrollWidth, clientWidth } = this.strip().nativeElement;
    const step = scrollWidth / this.items().length;
    return { step, room: Math.round((scrollWidth - clientWidth) / step) };
  }

  /** How many slides lie before the view; right to left, the browser counts below zero. */
  private position(step: number): number {
    return Math.abs(this.strip().nativeElement.scrollLeft) / step;
  }

  /** Lays the slides out from the given one on, and keeps the view at a position among them. */
  private lay(first: number, position: number): void {
    const count = this.items().length;
    const strip = this.strip().nativeElement;
    this.first = (first + count) % count;
    for (const [index, slide] of [...strip.children].entries()) {
      (slide as HTMLElement).style.order = String((index - this.first + count) % count);
    }
    strip.scrollLeft = -position * this.measure().step;
    this.bend();
  }

  /** Tells each slide of a banner how far from the view it stands, in slides. */
  private bend(): void {
    if (!this.banner()) return;
    const position = this.position(this.measure().step);
    for (const slide of this.strip().nativeElement.children as HTMLCollectionOf<HTMLElement>) {
      const distance = Number(slide.style.order) - position;
      slide.style.setProperty('--turn', String(Math.max(-1, Math.min(1, distance))));
    }
  }

  /** The browser's own smooth scrolling gives no say in how long it takes. */
  private glideTo(end: number): void {
    const strip = this.strip().nativeElement;
    const start = strip.scrollLeft;
    const duration = this.prefersStillness ? 0 : this.banner() ? 1800 : 500;
    const began = performance.now();
    const draw = (now: number): void => {
      const part = Math.min(1, duration ? (now - began) / duration : 1);
      strip.scrollLeft = start + (-end - start) * (1 - (1 - part) ** 3);
      this.glide = part < 1 ? requestAnimationFrame(draw) : 0;
      if (!this.glide) strip.style.scrollSnapType = '';
    };
    strip.style.scrollSnapType = 'none';
    this.glide = requestAnimationFrame(draw);
  }

  private stopGlide(): void {
    cancelAnimationFrame(this.glide);
    this.glide = 0;
    this.strip().nativeElement.style.scrollSnapType = '';
  }

  /** The view has moved, by a finger or by itself. */
  private follow(): void {
    this.bend();
    clearTimeout(this.pause);
    this.pause = setTimeout(() => this.settle(), 150);
    if (!this.glide) this.findCurrent();
  }

  private findCurrent(): void {
    const { step } = this.measure();
    this.current.set((this.first + Math.round(this.position(step))) % this.items().length);
  }

  /** At rest there are slides on both sides of the view again. */
  private settle(): void {
    const { room } = this.measure();
    this.isTurning.set(room > 0);
    if (this.glide || this.isTouched()) return;
    const before = Math.floor(room / 2);
    this.lay(this.current() - before, before);
  }
}

/** What a template with a carousel imports. */
export const carousel = [CarouselComponent, SlideDirective] as const;
