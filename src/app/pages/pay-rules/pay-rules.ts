/*
 * Shows the shop's terms as a page with a heading and sharing turned on. The text is a component
 * of its own without that frame, so it can also be placed elsewhere.
 */
import { Component } from '@angular/core';
import { settings } from '../../../settings.ts';
import { PageComponent } from '../../shared/page/page.ts';

@Component({
  selector: 'app-pay-rules-text',
  templateUrl: './pay-rules-text.html',
  styleUrl: '../../shared/information/prose.css',
})
export class PayRulesTextComponent {
  /**
   * Exposed as a field because a template can reach only members of its class.
   */
  protected readonly city = settings.contact.city;
}

/** The terms of sale, which a buyer accepts in the cart. */
@Component({
  selector: 'app-pay-rules',
  imports: [PageComponent, PayRulesTextComponent],
  template: `
    <app-page heading="شرايط و قوانین فروشگاه" [share]="true">
      <div class="column">
        <article class="card">
          <h2 class="center">شرايط و قوانین آموزشگاه و فروشگاه کالونمورا</h2>
          <app-pay-rules-text />
        </article>
      </div>
    </app-page>
  `,
  styleUrl: './pay-rules.css',
})
export class PayRulesPage {}
