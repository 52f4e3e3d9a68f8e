/*
 * Shows the device's speed while the user has it switched on. The button flips isOn, deviceReading
 * follows the phone's speed accordingly, and two computed values turn the reading into a number
 * and a line of explanation.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { Phone } from '../../../core/device/phone.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { deviceReading } from '../shared/device-reading.ts';

/** The speed that the device's own positioning reports. */
@Component({
  selector: 'app-speedometer',
  imports: [CalculatorComponent],
  template: `
    <app-calculator>
      <section class="card center">
        <p dir="ltr">
          <strong>{{ kmh() }}</strong>
          km/h
        </p>
        <p class="muted" role="status">{{ state() }}</p>
        <button type="button" class="button" [class.quiet]="isOn()" (click)="isOn.set(!isOn())">
          {{ isOn() ? 'توقف' : 'شروع' }}
        </button>
      </section>
    </app-calculator>
  `,
  styles: `
    strong {
      display: block;
      color: var(--good);
      font-size: 7rem;
      font-variant-numeric: tabular-nums;
      line-height: 1.2;
    }
    .muted {
      min-height: 2lh;
    }
    .button {
      width: min(100%, 320px);
      min-height: 56px;
    }
  `,
})
export class SpeedometerPage {
  private readonly phone = inject(Phone);
  protected readonly isOn = signal(false);
  /**
   * Has three kinds of value: undefined before the first reading, null when the device reports no
   * speed, and otherwise metres per second. Fields are initialised in order, so isOn must stay
   * above.
   */
  private readonly speed = deviceReading<number | null>(this.isOn, (follow) => this.phone.watchSpeed(follow));

  /**
   * The loose comparison catches null and undefined but lets 0 through, so standing still shows 0
   * and not a dash. A reading of 10 becomes 36.
   */
  protected readonly kmh = computed(() => {
    const speed = this.speed();
    return speed == null ? '-' : Math.round(speed * 3.6);
  });

  /**
   * Being switched off is tested first, then waiting, then a missing speed. With a speed at hand
   * the text is empty.
   */
  protected readonly state = computed(() => {
    if (!this.isOn()) return 'سرعت از موقعیت یاب دستگاه خوانده میشود.';
    if (this.speed() === undefined) return 'در انتظار موقعیت یاب دستگاه…';
    return this.speed() === null ? 'دستگاه سرعتی گزارش نمیکند. موقعیت یاب باید روشن و دسترسی به آن مجاز باشد.' : '';
  });
}
