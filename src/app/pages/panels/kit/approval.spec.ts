/*
 * Checks that unseenChange stops an act when the film read again differs from the one on the
 * screen, has gone or can't be reached for want of a connection, and lets it pass otherwise. Each
 * case lists the pages that seek meets in turn. Two presses share them, so the second must pass
 * what the first was told.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { type Observable, of, throwError } from 'rxjs';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { hasChanged, isGone, wasNotDone } from '../../../rules/texts.ts';
import type { Answer } from '../../../services/contract.ts';
import { type Latest, seek, unseenChange } from './approval.ts';

interface Film {
  id: number;
  title: string;
  url: string;
  views?: number;
}

const film: Film = { id: 1, title: 'Turbo', url: '/films/1.mp4?signed=1' };
const page = (pageCount: number, ...films: Film[]): Observable<Answer<{ pageCount: number; films: Film[] }>> =>
  of({ status: 'Success', data: { pageCount, films } });
const found = (change: object) => page(1, { ...film, ...change });
const others = page(3, { ...film, id: 2 });
/**
 * seek reads index 0 and then pages 1 to 10, so with 20 pages told it gives up before the end and
 * answers undefined, not null.
 */
const crowd = Array<typeof others>(20).fill(page(20, { ...film, id: 2 }));
const refused = of<Answer<never>>({ status: 'Error' });
const lost = throwError(() => new HttpErrorResponse({ status: 0 }));

describe('before a film is switched on', () => {
  it.each<[what: string, pages: (typeof others)[], told: string | undefined]>([
    ['nothing is told of what does not show', [found({ views: 7, url: '/films/1.mp4?signed=2' })], undefined],
    ['what has changed is told', [found({ title: 'Compressor' })], hasChanged],
    ['it is searched for page by page', [others, others, others, found({ title: 'Compressor' })], hasChanged],
    ['it is gone once a search has told all there is', [others, others, others, others], isGone],
    ['the back end decides on what is lost in the crowd', crowd, undefined],
    ['the back end decides on what it refuses to tell', [refused], undefined],
    ['nothing is sent over a broken connection', [lost], wasNotDone],
  ])('%s, and nobody is stopped twice', async (_, pages, told) => {
    const ui = TestBed.inject(UiHelper);
    for (const name of ['loading', 'dismissLoading'] as const) vi.spyOn(ui, name).mockReturnValue();
    const latest: Latest<Film> = {
      // views is left out, so a new count of 7 is no change.
      shows: ({ id, title, url }) => ({ id, title, url }),
      // pages[0] is where the film was found. The search itself begins at index 1, so others, with
      // its count of 3, is only searched through at index 3.
      read: ({ id }) =>
        seek(
          ({ films }) => films.find((each) => each.id === id),
          (pageId) => pages[pageId],
          pages[0],
        ),
    };
    /** Each press comes from a screen of its own, as when the film was closed and opened again. */
    const press = () => TestBed.runInInjectionContext(unseenChange)(film, latest);
    expect([await press(), await press()]).toEqual([told, undefined]);
  });
});
