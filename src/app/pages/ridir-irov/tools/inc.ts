/*
 * Converts a calibration file picked by the user, reading and writing it in the browser. The form
 * can't be sent until isPicked is true; sending it hands the picked file to uploadDocument, which
 * reads its text, passes it with the sensor's figures to incFile, and ends in either a message or
 * a saved file.
 */
import { Component, inject, signal } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { incFile } from '../../../rules/tuning/files.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { FiguresComponent, choice, figure, figures } from '../shared/figures.ts';
import { fileSaver } from '../shared/file-saver.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';

/** Turns a temperature sensor's calibration into the file that an ECU takes; neither leaves the device. */
@Component({
  selector: 'app-inc',
  imports: [CalculatorComponent, FiguresComponent, HelpVideoComponent],
  template: `
    <app-calculator>
      <app-figures
        action="تبدیل و دانلود"
        [of]="sensor"
        [blocked]="isPicked() ? '' : 'فایلی انتخاب نشده است'"
        (sent)="uploadDocument(picker.files?.[0])"
        (wasReset)="picker.value = ''; isPicked.set(false)"
      >
        <label below>
          فایل را انتخاب کنید
          <input #picker type="file" (change)="isPicked.set(!!picker.files?.length)" />
        </label>
      </app-figures>
      <app-help-video topic="تبدیل فایل inc" [video]="video" [firstLine]="label" [secondLine]="label" />
    </app-calculator>
  `,
  styles: `
    label {
      display: grid;
      gap: 4px;
      font-size: 0.9rem;
      font-weight: 600;
    }
    input {
      border-style: dashed;
      font-weight: 400;
    }
    ::file-selector-button {
      margin-inline-end: 12px;
      padding: 8px 16px;
      border: 0;
      border-radius: 8px;
      background: var(--sunken);
      color: inherit;
      font: inherit;
    }
  `,
})
export class IncPage {
  private readonly ui = inject(UiHelper);
  private readonly save = fileSaver();
  protected readonly video = inject(AppSettings).IncVideo;
  /**
   * Fills both label lines of the help video.
   */
  protected readonly label = 'ویدیو آموزش استفاده از تبدیل فایل inc';

  /**
   * Mirrors whether the picker holds a file, because the element's own list of files isn't a
   * signal. The reset handler has to set it by hand: emptying a file input from code fires no
   * change event.
   */
  protected readonly isPicked = signal(false);
  protected readonly sensor = figures({
    subtitle: 'نحوه ی استفاده در دوره ی ایسیو تالوشا پیشرفته',
    title: 'محاسبه فایل inc',
    choices: {
      kind: choice('نوع فایل ورودی', 'Ohm/°C', [
        ['Ohm/°C', '(Ohm/°C)'],
        ['Ohm/°F', '(Ohm/°F)'],
        ['Volt/°C', '(Volt/°C)'],
      ]),
    },
    inputs: {
      v: figure('ولتاژ رفرنس (Vref)', 5, [0.01, 24], 'flash-outline', 'ولتاژ مرجع سنسور برحسب ولت (V)', '5.00'),
      ohm: figure(
        'مقاومت بایاس (Bias Resistor)',
        2490,
        [0.01, 2000000],
        'git-merge-outline',
        'مقاومت بایوس داخلی ایسیو برحسب اهم (ohm)',
        '5.00',
      ),
    },
    reset: 'all',
  });

  /** A file that was changed since it was picked can't be read; picked again, it comes without a change of the picker. */
  protected async uploadDocument(picked: File | undefined): Promise<void> {
    // Without a picked file the optional chain stops at once and gives undefined, and a failed
    // read is turned into undefined as well, so one check covers both.
    const calibration = await picked?.text().catch(() => undefined);
    // The comparison is with undefined and not with any falsy value, so an empty file, whose text
    // is '', still goes on to incFile.
    if (calibration === undefined) return this.ui.toast('فایل خوانده نشد. لطفا دوباره آن را انتخاب کنید');
    // The figures are read after the file has been awaited, so they are those of this moment and
    // not of the click.
    const file = incFile(calibration, this.sensor.model(), new Date());
    // incFile reports a bad line by returning an object with unreadableLine in place of a file.
    // Testing for the key tells the two apart for the compiler as well, so save gets nothing but a
    // file.
    if ('unreadableLine' in file) this.ui.toast(`خط ${file.unreadableLine} فایل خوانده نشد`);
    else this.save(file);
  }
}
