import { DestroyRef, Directive, type OnInit, TemplateRef, ViewContainerRef, inject, input } from '@angular/core';
import { AppSettings } from '../../core/app-settings.ts';

/** Milliseconds of drawing after which the browser may paint and answer a tap. */
const turn = 12;

/** From this width on cards stand side by side; below it a screen shows two at most. */
const severalColumns = 576;

const waiting = new Set<() => void>();
let nextTurn: ReturnType<typeof setTimeout> | undefined;

function takeTurn(): void {
  const end = performance.now() + turn;
  try {
    for (const draw of waiting) {
      waiting.delete(draw);
      draw();
      if (performance.now() > end) return;
    }
  } finally {
    nextTurn = waiting.size ? setTimeout(takeTurn) : undefined;
  }
}

/**
 * For what lies outside the first view: it is drawn unasked, but piece after piece, as many at a time as the device
 * manages without keeping a tap waiting. `<app-comments *appInTurn />`, or for cards `<app-course *appInTurn="$index" />`.
 */
@Directive({ selector: '[appInTurn]' })
export class InTurnDirective implements OnInit {
  private readonly container = inject(ViewContainerRef);
  private readonly template = inject(TemplateRef);
  private readonly width = inject(AppSettings).getWindowWidth;

  /** A card's place in its list: those that the screen may show do not wait. */
  readonly appInTurn = input<number | ''>('');

  private readonly draw = () => this.container.createEmbeddedView(this.template).detectChanges();

  constructor() {
    inject(DestroyRef).onDestroy(() => waiting.delete(this.draw));
  }

  ngOnInit(): void {
    const place = this.appInTurn();
    if (place !== '' && (place < 2 || this.width() >= severalColumns)) {
      this.container.createEmbeddedView(this.template);
      return;
    }
    waiting.add(this.draw);
    nextTurn ??= setTimeout(takeTurn);
  }
}
