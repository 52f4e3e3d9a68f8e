import { DestroyRef, Directive, ElementRef, type Signal, effect, inject, signal } from '@angular/core';

/** Whether the page around a component is on screen. Pages stay alive below the next one, with all that plays in them. */
export function isPageShown(): Signal<boolean> {
  const host = inject<ElementRef<Element>>(ElementRef).nativeElement;
  const isShown = signal(true);
  const follow = (event: Event): void => {
    if ((event.target as Element).contains(host)) isShown.set(event.type === 'ionViewWillEnter');
  };
  // These events don't bubble; on their way down they pass here.
  const events = ['ionViewWillEnter', 'ionViewDidLeave'];
  for (const name of events) addEventListener(name, follow, true);
  inject(DestroyRef).onDestroy(() => {
    for (const name of events) removeEventListener(name, follow, true);
  });
  return isShown;
}

/** A film that falls silent when its page is left, and quiets everything else when it starts. */
@Directive({ selector: 'video[appFilm]', host: { '(play)': 'quietOthers()' } })
export class FilmDirective {
  private readonly film = inject<ElementRef<HTMLVideoElement>>(ElementRef).nativeElement;

  constructor() {
    const isShown = isPageShown();
    effect(() => isShown() || this.film.pause());
  }

  protected quietOthers(): void {
    for (const other of document.querySelectorAll<HTMLMediaElement>('video, audio')) {
      if (other !== this.film) other.pause();
    }
  }
}
