import { TestBed } from '@angular/core/testing';
import { type Observable, of, throwError } from 'rxjs';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { hasChanged, isGone } from '../../../rules/texts.ts';
import type { Answer } from '../../../services/contract.ts';
import { type Latest, seek, unseenChange } from './approval.ts';

interface Film {
  id: number;
  title: string;
  url: string;
  views?: number;
}

const film: Film = { id: 1, title: 'Turbo', url: '/films/1.mp4?signed=1' };
interface Page {
  pageId: number;
  pageCount: number;
  films: Film[];
}
const page = (pageCount: number, ...films: Film[]): Observable<Answer<Page>> =>
  of({ status: 'Success', data: { pageId: 1, pageCount, films } });
const found = (change: object) => page(1, { ...film, ...change });
const others = page(9, { ...film, id: 2 });
const lost = throwError(() => new Error());

describe('before a film is switched on', () => {
  it.each<[what: string, looks: Observable<Answer<Page>>[], told: string | undefined]>([
    ['nothing is told of what does not show', [found({ views: 7, url: '/films/1.mp4?signed=2' })], undefined],
    ['what has changed is told', [found({ title: 'Compressor' })], hasChanged],
    ['what newer ones have pushed off its page is searched for', [others, found({ title: 'Compressor' })], hasChanged],
    ['it is gone once a search has told all there is', [others, page(1)], isGone],
    ['the back end decides on what no page tells of', [others, others], undefined],
    ['the back end decides on what cannot be read', [lost], undefined],
  ])('%s, and nobody is stopped twice', async (_, looks, told) => {
    const ui = TestBed.inject(UiHelper);
    for (const name of ['loading', 'dismissLoading'] as const) vi.spyOn(ui, name).mockReturnValue();
    const latest: Latest<Film> = {
      shows: ({ id, title, url }) => ({ id, title, url }),
      read: ({ id }) => seek(({ films }) => films.find((each) => each.id === id), looks),
    };
    /** Each press comes from a screen of its own, as when the film was closed and opened again. */
    const press = () => TestBed.runInInjectionContext(unseenChange)(film, latest);
    expect([await press(), await press()]).toEqual([told, undefined]);
  });
});
