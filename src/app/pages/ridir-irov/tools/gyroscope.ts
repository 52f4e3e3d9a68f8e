/*
 * Shows the three orientation angles of the device as they arrive, or a notice when none is
 * reported. The reading is tied to the state of the calculator frame and fed by the phone's motion
 * watcher, and both the texts and the notice are computed from it.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { Phone } from '../../../core/device/phone.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { deviceReading } from '../shared/device-reading.ts';

/**
 * `as const` keeps the names as literal types, from which `Angles` takes its keys, so an axis
 * added here also extends the type, the list and the silence test.
 */
const axes = [
  { name: 'alpha', label: 'چرخش (Alpha)' },
  { name: 'beta', label: 'شیب طولی (Beta)' },
  { name: 'gamma', label: 'شیب عرضی (Gamma)' },
] as const;

/** A browser on a device without the sensor reports each angle as null. */
type Angles = Record<(typeof axes)[number]['name'], number | null>;

/** How the device lies. */
@Component({
  selector: 'app-gyroscope',
  imports: [CalculatorComponent],
  template: `
    <app-calculator>
      <section class="card center">
        <dl>
          @for (angle of angles(); track angle.label) {
            <div>
              <dt>{{ angle.label }}</dt>
              <dd dir="ltr">{{ angle.text }}</dd>
            </div>
          }
        </dl>
        <p class="muted" role="status">{{ isSilent() ? 'دستگاه زاویه ای گزارش نمیکند.' : '' }}</p>
      </section>
    </app-calculator>
  `,
  styles: `
    dl {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(180px, 1fr));
      gap: 16px;
    }
    dd {
      margin: 0;
      color: var(--good);
      font-size: 3rem;
      font-variant-numeric: tabular-nums;
      font-weight: 700;
    }
  `,
})
export class GyroscopePage {
  private readonly phone = inject(Phone);
  private readonly frame = viewChild(CalculatorComponent);
  /**
   * The frame is undefined until the view exists. Comparing with `false` makes that count as not
   * ready, where a plain negation would let it through.
   */
  private readonly reading = deviceReading<Angles>(
    () => this.frame()?.isCheck() === false,
    (follow) => this.phone.watchMotion(follow),
  );

  /**
   * The loose comparison covers both no reading yet and an angle reported as null. A single real
   * angle is enough to hide the notice.
   */
  protected readonly isSilent = computed(() => axes.every(({ name }) => this.reading()?.[name] == null));
  protected readonly angles = computed(() =>
    axes.map(({ name, label }) => {
      const degrees = this.reading()?.[name];
      // Zero is a real angle, so the test is for null and not for a falsy value: 0 shows as 0.0°
      // and a missing angle as a dash.
      return { label, text: degrees == null ? '-' : `${degrees.toFixed(1)}°` };
    }),
  );
}
