import {
  ApplicationRef,
  EnvironmentInjector,
  Injectable,
  type InputSignal,
  type Type,
  computed,
  createComponent,
  inject,
  signal,
} from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { Subject } from 'rxjs';
import { PageHistory } from '../navigation/history.ts';
import { pushAway } from './push-away.ts';

/** How it looks is said in overlays.css. */
type Kind = 'menu' | 'popover' | 'sheet' | 'alert' | 'waiting';

interface Manner {
  /** What closes it besides its own buttons: a tap beside it, Escape and Back; or only Back; or nothing. */
  closedBy?: 'all' | 'back' | 'nothing';
  /** What it says holds everywhere, so it outlives a change of the page. */
  stays?: boolean;
}

interface Overlay extends Required<Manner> {
  /** Covers the whole window, so that no tap gets past it. */
  layer: HTMLElement;
  /** The part that people see. */
  box: HTMLElement;
  /** What has the focus in it, or had it when something else came on top. */
  place: HTMLElement;
  /** Closes it without a result, as Back does. */
  leave(): void;
  end(result?: unknown): void;
  result: Promise<unknown>;
}

/** The inputs of a component, as far as a caller wants to give them. */
type Inputs<Component> = {
  [
    Name in keyof Component as Component[Name] extends InputSignal<unknown> ? Name : never
  ]?: Component[Name] extends InputSignal<infer Value> ? Value : never;
};

type Load<Component> = () => Promise<Type<Component>>;

/**
 * The one owner of all that lies over the pages: side menu, popovers, dialogs, alerts and the waiting indicator.
 *
 * - Only the uppermost can be used, and nothing beneath it.
 * - A tap belongs to what the finger went down on, and counts only once that has been in view for a moment: until then the
 *   finger means what lay there before.
 * - It goes when the page changes, unless it `stays`.
 * - Back closes the uppermost, and nothing else: each has an entry of its own in the browser's history.
 * - What needs a script of its own opens only if nothing else has come over the page, and nobody has gone elsewhere,
 *   meanwhile.
 */
@Injectable({ providedIn: 'root' })
export class Overlays {
  private readonly application = inject(ApplicationRef);
  private readonly environmentInjector = inject(EnvironmentInjector);
  private readonly history = inject(PageHistory);

  /** From the lowest to the uppermost. */
  private readonly open = signal<readonly Overlay[]>([]);
  /** Told at each change, also of what came and went before anything was drawn: it has taken the focus along. */
  readonly isClear = computed(() => !this.open().length, { equal: () => false });
  /** Somebody waits for something whose script did not come. */
  readonly missedScript = new Subject<void>();
  /** The indicator of what was asked for, while its script is on its way. */
  private wish: HTMLElement | undefined;

  constructor() {
    const router = inject(Router);
    router.events.subscribe((event) => event instanceof NavigationStart && this.leavePage());
    addEventListener('keydown', ({ key, defaultPrevented }) => {
      const top = this.open().at(-1);
      if (key === 'Escape' && !defaultPrevented && top?.closedBy === 'all') this.close(top.box);
    });
  }

  async openMenu(load: Load<unknown>): Promise<void> {
    const component = await this.loaded(load);
    if (!component) return;
    const { box } = this.draw('menu', component, {});
    pushAway(box, 'aside', () => this.close(box));
  }

  /** Answers what the dialog was closed with, or undefined when it was only left. */
  async openModal<Component, Result>(load: Load<Component>, inputs: Inputs<Component>): Promise<Result | undefined> {
    const component = await this.loaded(load);
    if (!component) return undefined;
    const { box, result } = this.draw<Component, Result>('sheet', component, inputs);
    pushAway(box, 'down', () => this.close(box));
    return result;
  }

  openPopover(component: Type<unknown>, { currentTarget }: Event, label: string): void {
    const { box, result } = this.draw('popover', component, {});
    box.ariaLabel = label;
    const place = () => placeBeside(box, currentTarget as Element);
    place();
    // A phone is turned, or its keyboard goes.
    addEventListener('resize', place);
    void result.then(() => removeEventListener('resize', place));
  }

  openAlert<Component, Result>(component: Type<Component>, inputs: Inputs<Component>, manner: Manner) {
    const { box, result } = this.draw<Component, Result>('alert', component, inputs, manner);
    box.role = 'alertdialog';
    return result;
  }

  /** Lays a box over everything else. `result` is what it gets closed with. */
  show<Result>(kind: Kind, box: HTMLElement, { closedBy = 'all', stays = false }: Manner = {}, gone?: () => void) {
    if (box !== this.wish) this.dropWish();
    const layer = document.createElement('div');
    layer.className = `overlay ${kind}`;
    layer.append(box);
    document.body.append(layer);
    // Once it is laid out, the style sheet moves it in.
    layer.getBoundingClientRect();
    layer.classList.add('open');
    box.tabIndex = -1;
    box.role = 'dialog';
    box.ariaModal = 'true';
    takeTaps(layer, ({ target }) => {
      // A link to the page that is already open changes nothing by itself.
      const isLeft = target === layer ? closedBy === 'all' : (target as Element).closest('a:not([target])');
      if (isLeft) this.close(box);
    });
    let resolve!: (answer?: Result) => void;
    const result = new Promise<Result | undefined>((answer) => (resolve = answer));
    const end = (answer?: unknown) => {
      resolve(answer as Result);
      void fade(layer).then(gone);
    };
    const leave = () => this.close(box);
    const overlay: Overlay = { layer, box, place: box, closedBy, stays, leave, end, result };
    box.addEventListener('focusin', ({ target }) => (overlay.place = target as HTMLElement));
    this.order([...this.open(), overlay]);
    return { box, result };
  }

  /** Closes what an element lies in; whoever opened that gets the result. */
  close(inside: Element, result?: unknown): void {
    const closed = this.open().find(({ box }) => box.contains(inside));
    if (!closed) return;
    this.order(this.open().filter((overlay) => overlay !== closed));
    closed.end(result);
  }

  /** The device's Back. Answers whether it was meant for something that lies over the page. */
  goBack(): boolean {
    const top = this.open().at(-1);
    if (top && top.closedBy !== 'nothing') this.close(top.box);
    return !!top;
  }

  /** Another page takes the place of the present one. */
  leavePage(): void {
    this.dropWish();
    for (const { box, stays } of this.open()) if (!stays) this.close(box);
  }

  private async loaded<Component>(load: Load<Component>): Promise<Type<Component> | undefined> {
    this.dropWish();
    const wish = (this.wish = waitingIndicator());
    // A script that is there already comes sooner.
    setTimeout(() => wish === this.wish && this.show('waiting', wish, { closedBy: 'nothing' }));
    const component = await load().catch(() => undefined);
    if (wish !== this.wish) return undefined;
    this.dropWish();
    if (!component) this.missedScript.next();
    return component;
  }

  private dropWish(): void {
    const { wish } = this;
    this.wish = undefined;
    if (wish) this.close(wish);
  }

  private draw<Component, Result>(kind: Kind, component: Type<Component>, inputs: Inputs<Component>, manner?: Manner) {
    const content = createComponent(component, { environmentInjector: this.environmentInjector });
    for (const [name, value] of Object.entries(inputs)) content.setInput(name, value);
    this.application.attachView(content.hostView);
    const shown = this.show<Result>(kind, content.location.nativeElement, manner, () => content.destroy());
    content.changeDetectorRef.detectChanges();
    return shown;
  }

  private order(open: readonly Overlay[]): void {
    const top = open.at(-1);
    for (const { box } of this.open()) box.inert = box !== top?.box;
    for (const page of document.querySelectorAll<HTMLElement>('#main, #frame')) page.inert = !!top;
    this.open.set(open);
    this.history.cover(open.filter(({ closedBy }) => closedBy !== 'nothing').map(({ leave }) => leave));
    for (const place of top ? [top.place, top.box] : []) {
      if (!top!.box.contains(document.activeElement)) place.focus({ preventScroll: true });
    }
  }
}

/** How many milliseconds something must have been in view before a finger can mean it. */
const moment = 350;

function takeTaps(layer: HTMLElement, act: (tap: MouseEvent) => void): void {
  let readySince = Infinity;
  const getReady = () => {
    readySince = performance.now();
    layer.classList.add('ready');
  };
  // The second frame begins when the first has been painted.
  requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(getReady, moment)));
  // A tap means what the finger went down on, at that time. Screen readers tap without a press.
  let press: Pick<Event, 'target' | 'timeStamp'> | undefined;
  const dropUnmeant = (tap: MouseEvent) => {
    const { target, timeStamp } = press ?? tap;
    press = undefined;
    // Whoever marks a text may let go beside the dialog: that is a tap on the layer.
    const hasSlipped = tap.target === layer && target !== layer;
    // A busy device hands taps over late. Keys press nothing by chance, and count at once.
    if (tap.detail === 0 || (!hasSlipped && timeStamp >= readySince)) return;
    tap.preventDefault();
    tap.stopImmediatePropagation();
  };
  layer.addEventListener('pointerdown', ({ target, timeStamp }) => (press = { target, timeStamp }), { capture: true });
  layer.addEventListener('click', dropUnmeant, { capture: true });
  layer.addEventListener('click', act);
}

export function waitingIndicator(): HTMLElement {
  const text = 'لطفا صبر کنید';
  return Object.assign(document.createElement('div'), {
    className: 'main-loading',
    textContent: text,
    ariaLabel: text,
  });
}

/** Below the button that has opened it, or above, where there is more room. */
function placeBeside(box: HTMLElement, button: Element): void {
  const { top, bottom, left, width } = button.getBoundingClientRect();
  const edge = 8;
  const middle = left + (width - box.offsetWidth) / 2;
  const below = innerHeight - bottom;
  const isBelow = below >= top;
  box.style.left = `${Math.max(edge, Math.min(middle, innerWidth - box.offsetWidth - edge))}px`;
  box.style.top = isBelow ? `${bottom}px` : 'auto';
  box.style.bottom = isBelow ? 'auto' : `${innerHeight - top}px`;
  box.style.maxHeight = `${Math.max(below, top) - edge}px`;
}

async function fade(layer: HTMLElement): Promise<void> {
  layer.classList.remove('open');
  const moves = layer.getAnimations({ subtree: true }).filter((move) => move instanceof CSSTransition);
  await Promise.allSettled(moves.map(({ finished }) => finished));
  layer.remove();
}
