import {
  ApplicationRef,
  Directive,
  type OnDestroy,
  type OnInit,
  TemplateRef,
  ViewContainerRef,
  type ViewRef,
  inject,
  input,
} from '@angular/core';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { startFrame } from '../../core/start-up/start-frame.ts';
import { inTurn } from '../../core/start-up/turns.ts';

/** From this width on cards stand side by side; below it a screen shows two at most. */
const severalColumns = 576;

/**
 * Draws a piece of a page in turn (see core/start-up/turns.ts), so that no tap has to wait for the whole page.
 *
 * - `<app-comments *appInTurn />` lies outside the first view.
 * - `<app-course-head *appInTurn="'first'" />` belongs to it, and is drawn at once. Only while `#frame` covers the page
 *   and nobody sees it grow, it waits in turn too; the frame stays until all such pieces are drawn.
 * - `<app-course *appInTurn="$index" />` is the one or the other, by the card's place in its list.
 *
 * Pieces inside a block (`@if`, `@for`) are drawn after those around the block.
 */
@Directive({ selector: '[appInTurn]' })
export class InTurnDirective implements OnInit, OnDestroy {
  private readonly application = inject(ApplicationRef);
  private readonly container = inject(ViewContainerRef);
  private readonly template = inject(TemplateRef);
  private readonly width = inject(AppSettings).getWindowWidth;

  readonly appInTurn = input<number | 'first' | ''>('');

  private piece: ViewRef | undefined;
  private withdrawals: (() => void)[] = [];

  ngOnInit(): void {
    const isFirst = this.isInFirstView();
    if (isFirst && !startFrame.stands()) return void this.container.createEmbeddedView(this.template);

    // Making a piece takes about as long as filling it, so these are two pieces of work.
    const make = () => (this.piece = this.template.createEmbeddedView({}));
    const show = () => {
      // A change that is still to be drawn may take away what the piece shows, and the piece with it.
      this.application.tick();
      if (!this.piece!.destroyed) this.container.insert(this.piece!).detectChanges();
    };
    this.withdrawals = [make, show].map((work) => inTurn(isFirst ? 'firstView' : 'rest', work));
  }

  ngOnDestroy(): void {
    for (const withdraw of this.withdrawals) withdraw();
    this.piece?.destroy();
  }

  private isInFirstView(): boolean {
    const place = this.appInTurn();
    return typeof place === 'number' ? place < 2 || this.width() >= severalColumns : place === 'first';
  }
}
