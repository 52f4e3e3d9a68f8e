import uPlot from 'uplot';
import type { DataPoint } from '../../../rules/tuning/air-flow.ts';

export const chartTitle = 'Compressor Gragh';
export const yTitle = 'Pressure Ratio';

type Place = [x: number, y: number];

/** Draws the chart into a box, in the box's colours. Its title and ground are on the canvas, so a saved picture has them. */
export function plot(box: HTMLElement, points: readonly DataPoint[], xTitle: string, show: boolean): uPlot {
  const style = getComputedStyle(box);
  const colour = (name: string) => style.getPropertyValue(`--${name}`);
  const font = (size: number, weight = 400) => `${weight} ${size}px ${style.fontFamily}`;
  const axis = (label: string): uPlot.Axis => ({
    label,
    font: `12px ${style.fontFamily}`,
    labelFont: font(13, 700),
    stroke: colour('text'),
    grid: { stroke: colour('line'), width: 1 },
    ticks: { show: false },
    size: 36,
    values: (_, ticks) => ticks.map(String),
  });
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)];

  const ground = ({ ctx }: uPlot) => {
    ctx.save();
    ctx.fillStyle = colour('surface');
    ctx.fillRect(0, 0, ctx.canvas.width, ctx.canvas.height);
    Object.assign(ctx, { fillStyle: colour('text'), font: font(17 * uPlot.pxRatio, 700), textAlign: 'center' });
    ctx.fillText(chartTitle, ctx.canvas.width / 2, 22 * uPlot.pxRatio);
    ctx.restore();
  };

  return new uPlot(
    {
      // Pairs of x and y in their own order: the flow can fall again towards the cut-off.
      mode: 2,
      width: box.clientWidth,
      height: box.clientHeight,
      padding: [40, 16, 0, 0],
      legend: { show: false },
      cursor: { show: false },
      scales: {
        x: { time: false, range: [0, 1.08 * Math.max(...xs, 0.01)] },
        y: { range: [1, 1 + 1.2 * (Math.max(...ys) - 1)] },
      },
      axes: [axis(xTitle), axis(yTitle)],
      series: [
        {},
        { show, stroke: colour('accent'), fill: `${colour('accent')}33`, width: 2.5, paths: smoothArea(points) },
      ],
      hooks: { drawClear: [ground] },
    },
    [null, [xs, ys]] as unknown as uPlot.AlignedData,
    box,
  );
}

/** A line through the points that bends towards each one's neighbours, a dot on each, and the area below. */
const smoothArea =
  (points: readonly DataPoint[]): uPlot.Series.PathBuilder =>
  (chart) => {
    const places = points.map(({ x, y }): Place => [chart.valToPos(x, 'x', true), chart.valToPos(y, 'y', true)]);
    const handle = (index: number, side: 1 | -1) => {
      const [before, here, after] = [
        places[index - 1] ?? places[index],
        places[index],
        places[index + 1] ?? places[index],
      ];
      return here.map((value, axis) => value + side * lean(value - before[axis], after[axis] - value)) as Place;
    };
    const stroke = new Path2D();
    stroke.moveTo(...places[0]);
    for (let next = 1; next < places.length; next++)
      stroke.bezierCurveTo(...handle(next - 1, 1), ...handle(next, -1), ...places[next]);

    const fill = new Path2D(stroke);
    const floor = chart.bbox.top + chart.bbox.height;
    fill.lineTo(places.at(-1)![0], floor);
    fill.lineTo(places[0][0], floor);

    const radius = 2 * uPlot.pxRatio;
    for (const [x, y] of places) {
      stroke.moveTo(x + radius, y);
      stroke.arc(x, y, radius, 0, 2 * Math.PI);
    }
    return { stroke, fill };
  };

/** How far a curve may lean at a point without swinging beyond the steps before and after it. */
const lean = (before: number, after: number) =>
  before * after > 0 ? (Math.sign(before) * Math.min(Math.abs(before), Math.abs(after))) / 3 : 0;
