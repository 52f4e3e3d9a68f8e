import { Component } from '@angular/core';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';

/** Pulled down, it starts the whole application anew on the same address. */
@Component({
  selector: 'app-refresher',
  imports: [IonRefresher, IonRefresherContent],
  host: { style: 'display: contents' },
  template: `
    <ion-refresher slot="fixed" (ionRefresh)="reload()"><ion-refresher-content /></ion-refresher>
  `,
})
export class RefresherComponent {
  protected reload(): void {
    setTimeout(() => location.reload(), 2000);
  }
}
