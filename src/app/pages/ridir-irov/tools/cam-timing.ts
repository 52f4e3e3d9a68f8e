/*
 * Pairs two cards that work in opposite directions: camshaft figures to opening and closing
 * angles, and those angles back to durations. Each card passes its inputs to an imported rule and
 * turns the result into captioned lines. The cards share only the helper that builds their angle
 * fields, so a result in one is not carried to the other.
 */
import { Component } from '@angular/core';
import { camDurations, valveEvents } from '../../../rules/tuning/engine.ts';
import { CalcCardComponent, calculation } from '../shared/calc-card.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { figure } from '../shared/figures.ts';

/**
 * Gives the angle fields of both cards the same icon, leaving label, start, bounds and help to the
 * caller.
 */
const angle = (label: string, start: number, bounds: [number, number], help: string) =>
  figure(label, start, bounds, 'timer-outline', help);

/** From a camshaft's figures to its valve events, and back to its durations. */
@Component({
  selector: 'app-cam-timing',
  imports: [CalcCardComponent, CalculatorComponent],
  template: `
    <app-calculator>
      <app-calc-card [of]="events" />
      <app-calc-card [of]="durations" />
    </app-calculator>
  `,
})
export class CamTimingPage {
  protected readonly events = calculation({
    title: 'محاسبه تایمینگ میل سوپاپ',
    inputs: {
      intakeDuration: angle('دوریشن هوا', 220, [150, 360], 'دوریشن میل سوپاپ هوا برحسب درجه (intake Duration)'),
      exhaustDuration: angle('دوریشن دود', 220, [150, 360], 'دوریشن میل سوپاپ دود برحسب درجه (exhaust Duration)'),
      lobeSeparation: angle(
        'زاویه جدا کننده',
        110,
        [50, 150],
        'زاویه جدا کننده دو میل سوپاپ برحسب درجه (lobe Separation)',
      ),
      advance: angle('ادونس', 4, [-25, 25], 'ادونس میل سوپاپ (advance)'),
    },
    calculate: valveEvents,
    // Each unit names the dead centre an angle is counted from and the side it lies on, so the
    // sign matters: -4 ATDC is 4 degrees before top dead centre. Overlap is a span and not a
    // position, which is why it carries a degree sign inside its value instead of such a unit.
    show: (events) => [
      {
        title: 'نتیجه',
        lines: [
          { caption: 'Centerline Intake: ', value: events.centerline, unit: 'ATDC' },
          { caption: 'Centerline Exhaust: ', value: events.centerline2, unit: 'BTDC' },
          { caption: 'Open Intake: ', value: events.open, unit: 'BTDC' },
          { caption: 'Open Exhaust: ', value: events.open2, unit: 'BBDC' },
          { caption: 'Close Intake: ', value: events.close, unit: 'ABDC' },
          { caption: 'Close Exhaust: ', value: events.close2, unit: 'ATDC' },
          { caption: 'Overlap: ', value: `${events.overlap}°` },
        ],
      },
    ],
  });

  /**
   * The starting angles fit the 220 degree durations of the first card. By the usual geometry a
   * duration is the opening angle, half a turn and the closing angle: 4 + 180 + 36 = 220 for the
   * intake, and 44 + 180 - 4 = 220 for the exhaust. The bounds go below zero because an event may
   * fall on the other side of its dead centre, as EVC does here.
   */
  protected readonly durations = calculation({
    title: 'محاسبه دوریشن میل سوپاپ',
    inputs: {
      open: angle('IVO', 4, [-90, 90], 'زاویه باز شدن سوپاپ هوا قبل از نقطه ی مرگ بالا (BTDC)'),
      close: angle('IVC', 36, [-90, 90], 'زاویه بسته شدن سوپاپ هوا بعد از نقطه ی مرگ پایین (ABDC)'),
      open2: angle('EVO', 44, [-90, 90], 'زاویه باز شدن سوپاپ دود قبل از نقطه ی مرگ پایین (BBDC)'),
      close2: angle('EVC', -4, [-90, 90], 'زاویه بسته شدن سوپاپ دود بعد از نقطه ی مرگ بالا (ATDC)'),
    },
    calculate: camDurations,
    show: ({ intDuration, exhDuration }) => [
      {
        title: 'نتیجه',
        lines: [
          { caption: 'Intake Duration: ', value: `${intDuration}°` },
          { caption: 'Exhaust Duration: ', value: `${exhDuration}°` },
        ],
      },
    ],
  });
}
