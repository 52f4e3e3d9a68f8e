/*
 * Keeps a canvas chart in step with its points, its width, the colour mode and whether the curve
 * is shown, by destroying and redrawing it whenever one of them changes. A resize observer
 * supplies the width, and nothing is drawn until it has reported one. Pointer and keyboard both
 * end in `pick`, which stores the chosen point with its place in CSS pixels for the template to
 * use.
 */
import {
  Component,
  DestroyRef,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import type uPlot from 'uplot';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import type { DataPoint } from '../../../rules/tuning/air-flow.ts';
import { fileSaver } from '../shared/file-saver.ts';
import { chartTitle, plot, yTitle } from './compressor-plot.ts';

/** An engine's demand on a compressor. Pointer, finger and arrow keys pick a point to read. */
@Component({
  selector: 'app-compressor-chart',
  host: { class: 'card' },
  templateUrl: './compressor-chart.html',
  styleUrl: './compressor-chart.css',
})
export class CompressorChartComponent {
  readonly points = input.required<readonly DataPoint[]>();
  readonly xTitle = input.required<string>();

  private readonly save = fileSaver();
  private readonly box = viewChild.required<ElementRef<HTMLElement>>('box');
  private readonly width = signal(0);
  /**
   * A plain field and not a signal: writing it inside the drawing effect triggers nothing, and the
   * methods below read whichever chart was drawn last.
   */
  private chart: uPlot | undefined;

  protected readonly name = computed(() => `${chartTitle}: ${yTitle} / ${this.xTitle()}`);
  /**
   * Can be switched off by hand, but new points turn the curve on again.
   */
  protected readonly isShown = linkedSignal({ source: this.points, computation: () => true });
  /**
   * A pick holds pixel positions that are valid for one drawing only. The source builds a new
   * array each time, so a change of points, width or visibility clears the pick.
   */
  protected readonly picked = linkedSignal<unknown, { point: DataPoint; left: number; top: number } | undefined>({
    source: () => [this.points(), this.width(), this.isShown()],
    computation: () => undefined,
  });

  constructor() {
    // A width of 0, as when the element is hidden, is ignored, so the last real width stays and
    // the chart is not redrawn at no size.
    const sizes = new ResizeObserver(([{ contentRect }]) => contentRect.width && this.width.set(contentRect.width));
    sizes.observe(inject(ElementRef).nativeElement);
    inject(DestroyRef).onDestroy(() => sizes.disconnect());

    const isDark = inject(AppSettings).getCurrentMode;
    afterRenderEffect((onCleanup) => {
      // Size and colours are read from the page, so a change of either draws anew.
      isDark();
      if (!this.width()) return;
      const chart = (this.chart = plot(this.box().nativeElement, this.points(), this.xTitle(), this.isShown()));
      // Runs before the next drawing and when the component goes, so old charts do not pile up in
      // the box.
      onCleanup(() => chart.destroy());
    });
  }

  /**
   * Only the horizontal distance counts, so the pointer need not be near the curve. On a tie the
   * earlier point wins, since a later one must be strictly closer.
   */
  protected pickNear({ clientX }: PointerEvent): void {
    const left = clientX - this.box().nativeElement.getBoundingClientRect().left;
    const distance = (point: DataPoint) => Math.abs(this.placeOf(point).left - left);
    if (this.chart) this.pick(this.points().reduce((best, point) => (distance(point) < distance(best) ? point : best)));
  }

  /**
   * With nothing picked, either direction takes the first point. Stepping off an end, such as
   * index 0 - 1, gives undefined, which `pick` ignores, so the pick stays where it was.
   */
  protected step(by: 1 | -1): void {
    const picked = this.picked();
    this.pick(this.points()[picked ? this.points().indexOf(picked.point) + by : 0]);
  }

  protected export(): void {
    this.chart?.ctx.canvas.toBlob(
      (content) => content && this.save({ name: `${chartTitle}.png`, type: content.type, content }),
    );
  }

  private pick(point: DataPoint | undefined): void {
    if (point && this.isShown()) this.picked.set({ point, ...this.placeOf(point) });
  }

  /**
   * `valToPos` with `true` answers in canvas pixels, and dividing by the device ratio gives CSS
   * pixels: 300 on a screen of ratio 2 becomes 150. `pickNear` relies on this when it compares
   * with the pointer.
   */
  private placeOf({ x, y }: DataPoint) {
    const chart = this.chart!;
    return {
      left: chart.valToPos(x, 'x', true) / devicePixelRatio,
      top: chart.valToPos(y, 'y', true) / devicePixelRatio,
    };
  }
}
