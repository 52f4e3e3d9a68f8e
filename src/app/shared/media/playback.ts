import { DestroyRef, Directive, ElementRef, inject } from '@angular/core';

/** Acts when the page around a component is left: it stays alive below the next one, with all that plays in it. */
export function whenPageIsLeft(act: () => void): void {
  const host = inject<ElementRef<Element>>(ElementRef).nativeElement;
  const leave = (event: Event) => (event.target as Element).contains(host) && act();
  // The event doesn't bubble, so it is caught on its way down to the page (`true`).
  addEventListener('ionViewDidLeave', leave, true);
  inject(DestroyRef).onDestroy(() => removeEventListener('ionViewDidLeave', leave, true));
}

/** A film that falls silent when its page is left, and quiets everything else when it starts. */
@Directive({ selector: 'video[appFilm]', host: { '(play)': 'quietOthers()' } })
export class FilmDirective {
  private readonly film = inject<ElementRef<HTMLVideoElement>>(ElementRef).nativeElement;

  constructor() {
    whenPageIsLeft(() => this.film.pause());
  }

  protected quietOthers(): void {
    for (const other of document.querySelectorAll<HTMLMediaElement>('video, audio')) {
      if (other !== this.film) other.pause();
    }
  }
}
