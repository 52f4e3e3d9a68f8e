/*
 * Renders one shared sheet for several engines, with a notice in place of figures and a help
 * video. The engine components at the end add nothing but a selector of their own, and the sheet
 * takes its heading from the injected `TOOL`, so the same markup serves each engine.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../../core/settings/app-settings.ts';
import { CalculatorComponent } from '../shared/calculator.ts';
import { HelpVideoComponent } from '../shared/help-video.ts';
import { TOOL } from '../tools.ts';

/** An engine's data sheet. It holds no figures until they come from the maker: a wrong clearance ruins an engine. */
@Component({
  selector: 'app-engine-sheet',
  imports: [CalculatorComponent, HelpVideoComponent],
  host: { style: 'display: contents' },
  template: `
    <app-calculator>
      <section class="card">
        <h2>{{ heading }}</h2>
        <p>برای این موتور اندازه ای ثبت نشده است. اندازه ها و لقی ها را از دفترچه ی تعمیرات سازنده بخوانید.</p>
      </section>
      <app-help-video [video]="video()" [topic]="heading" />
    </app-calculator>
  `,
})
export class EngineSheetComponent {
  protected readonly heading = inject(TOOL).heading;
  /**
   * One setting serves every sheet, so all the engines show the same video, with only the topic
   * differing by heading.
   */
  protected readonly video = inject(AppSettings).RidirIrovTu5Video;
}

/**
 * Passes no input to the sheet: what tells the engines apart is the `TOOL` that the injector
 * supplies.
 */
@Component({ selector: 'app-tu5-clearance', imports: [EngineSheetComponent], template: '<app-engine-sheet />' })
export class Tu5ClearanceComponent {}

@Component({ selector: 'app-daewoo-espero', imports: [EngineSheetComponent], template: '<app-engine-sheet />' })
export class DaewooEsperoPage {}

@Component({ selector: 'app-m15', imports: [EngineSheetComponent], template: '<app-engine-sheet />' })
export class M15Page {}
