import {
  Injectable,
  type InputSignal,
  type Type,
  EnvironmentInjector,
  createEnvironmentInjector,
  inject,
} from '@angular/core';

/** The inputs of a component, as far as a caller wants to give them. */
type Inputs<Component> = {
  [
    Name in keyof Component as Component[Name] extends InputSignal<unknown> ? Name : never
  ]?: Component[Name] extends InputSignal<infer Value> ? Value : never;
};

/**
 * Modals and popovers; their code loads with the first one. Going back closes what is open. A modal has an entry of its
 * own in the history, so that the page below it stays.
 */
@Injectable({ providedIn: 'root' })
export class Overlays {
  private readonly injector = inject(EnvironmentInjector);

  /**
   * Answers what the modal was closed with, or undefined when it was only left. It is as high as its content; on phones
   * and touch screens it stands at the bottom and can be swiped away.
   */
  async openModal<Component, Result>(
    component: Type<Component>,
    inputs: Inputs<Component>,
  ): Promise<Result | undefined> {
    const isForFingers = matchMedia('(max-width: 767px), (pointer: coarse)').matches;
    const { ModalController } = await import('@ionic/angular/modal-controller');
    const modals = this.with(ModalController);
    const modal = await modals.create({
      component,
      componentProps: inputs,
      canDismiss: true,
      cssClass: 'main-sheet',
      // Screen readers would read out the English name of Ionic's handle; `app-modal-frame` draws one without a name.
      ...(isForFingers && { breakpoints: [0, 1], initialBreakpoint: 1, handle: false }),
    });
    history.pushState({ ...history.state, isModal: true }, '');
    const result = await this.show<Result>(modal);
    if ((history.state as { isModal?: true } | null)?.isModal) await stepBack();
    return result;
  }

  async openPopover<Component>(component: Type<Component>, event: Event, label: string): Promise<void> {
    const { PopoverController } = await import('@ionic/angular/popover-controller');
    const popover = await this.with(PopoverController).create({
      component,
      event,
      translucent: true,
      dismissOnSelect: true,
      htmlAttributes: { role: 'dialog', 'aria-label': label },
    });
    await this.show(popover);
  }

  private with<Controller>(controller: Type<Controller>): Controller {
    return createEnvironmentInjector([controller], this.injector).get(controller);
  }

  private async show<Result>(overlay: HTMLIonModalElement | HTMLIonPopoverElement): Promise<Result | undefined> {
    const leave = () => void overlay.dismiss();
    addEventListener('popstate', leave);
    await overlay.present();
    const { data } = await overlay.onDidDismiss<Result>();
    removeEventListener('popstate', leave);
    return data;
  }
}

/** Ends when the router has followed the step too: it would drop a navigation that begins earlier. */
function stepBack(): Promise<void> {
  return new Promise((done) => {
    addEventListener('popstate', () => setTimeout(done), { once: true });
    history.back();
  });
}
