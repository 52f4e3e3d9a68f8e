import { Component } from '@angular/core';
import { PageComponent } from '../../../shared/page/page.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { DirectMessagesComponent } from './direct-messages.ts';

@Component({
  selector: 'app-instagram-bot',
  imports: [DirectMessagesComponent, PanelPageComponent],
  template: '<app-panel-page heading="ربات اینستاگرام" [narrow]="true"><app-direct-messages /></app-panel-page>',
})
export class AdminInstagramBotComponent {}

/** The same outside the panel, at an address of its own. */
@Component({
  selector: 'app-instagram-bot',
  imports: [DirectMessagesComponent, PageComponent],
  template: `
    <app-page heading="ربات اینستاگرام" [search]="null"><app-direct-messages class="column narrow" /></app-page>
  `,
})
export class InstagramBotComponent {}
