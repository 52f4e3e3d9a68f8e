/*
 * Plays short stories of opening, closing and stepping back, and checks where the browser, the
 * router and the things over the page end up. Each story is a list of names from acts, run in
 * order on top of two entries, '/before' and '/page'. PageHistory serves as the router's location
 * strategy and is told by lay what lies over the page. The browser's own steps are replaced by
 * ones that come late and add up, so that stories without a rest between two acts test what
 * happens while a step is pending.
 */
import { APP_BASE_HREF, BrowserPlatformLocation, LocationStrategy, PlatformLocation } from '@angular/common';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { PageHistory } from './history.ts';

@Component({ template: '' })
class PageComponent {}

describe('Back', () => {
  let pages: PageHistory;
  let router: Router;
  /** What lies over the page, from the lowest. */
  let things: string[];
  // Hands over the whole list anew at every change, lowest first, each thing as a function that
  // closes it. Such a function ends in lay again, so a thing closed by Back and one closed by
  // itself take the same way.
  const lay = (names: string[]) => {
    things = names;
    pages.cover(names.map((name) => () => close(name)));
  };
  // Removes by name, so names must differ: a third open would add a second 'notice', and both
  // would go together.
  const close = (name: string) => lay(things.filter((each) => each !== name));
  /** Everything that was asked for has come about. */
  const rest = () => new Promise((done) => setTimeout(done, 60));

  const acts = {
    touch: () => dispatchEvent(new Event('click')),
    open: () => lay([...things, things.length ? 'notice' : 'gallery']),
    'closes by itself': () => close(things.at(-1)!),
    record: () => pages.show({ record: 1 }),
    // Keeps the record in the state it shows, as the editor lies over it.
    editor: () => pages.show({ record: 1, editor: 1 }),
    'record closes': () => pages.show({}),
    'up to the list': () => pages.goUp('/before'),
    Back: () => history.go(-1),
    Forward: () => history.go(1),
    'another in its place': () => router.navigateByUrl('/next', { replaceUrl: true }),
    'next page': () => {
      // The navigation sets out before the dialog is taken away, as with a link tapped inside it;
      // the promise is awaited only after both.
      const opened = router.navigateByUrl('/next');
      lay([]);
      return opened;
    },
    'the browser drops it': () => (sum = 0),
    'a while': () => vi.advanceTimersByTime(5000),
    rest,
  };

  /** What the browser has still to take. */
  let sum: number;

  /**
   * Browsers add up the steps that are asked for at once; of these, the one of the tests would take the first. Firefox drops
   * them when an entry is added before.
   */
  function takeStepsLate(): void {
    sum = 0;
    // Two Backs at once make the sum -2 and set two timers: the first takes both steps in one go,
    // the second finds 0 and does nothing.
    const take = () => {
      // The prototype's method gets past the mock on the history object. A sum of 0 is left out,
      // because go(0) would reload the page.
      if (sum) History.prototype.go.call(history, sum);
      sum = 0;
    };
    // Forgets the steps still pending before it adds the entry, which is how a step gets lost in
    // Firefox.
    vi.spyOn(history, 'pushState').mockImplementation((...entry) => {
      sum = 0;
      History.prototype.pushState.apply(history, entry);
    });
    vi.spyOn(history, 'go').mockImplementation((by = 0) => {
      sum += by;
      setTimeout(take);
    });
  }

  beforeEach(async () => {
    // Only setTimeout is faked, and its clock runs along with real time, so late steps and rests
    // still come by themselves, while 'a while' can jump five seconds at once.
    vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true });
    history.pushState(null, '', '/before');
    // With useExisting the router and the test hold the same PageHistory; a second instance would
    // know nothing of what the test lays over the page.
    TestBed.configureTestingModule({
      providers: [
        { provide: PlatformLocation, useClass: BrowserPlatformLocation },
        { provide: APP_BASE_HREF, useValue: '/' },
        { provide: LocationStrategy, useExisting: PageHistory },
        provideRouter([{ path: '**', component: PageComponent }]),
      ],
    });
    takeStepsLate();
    things = [];
    router = TestBed.inject(Router);
    pages = TestBed.inject(PageHistory);
    router.setUpLocationChangeListener();
    // Puts '/before' beneath '/page', so that a Back which leaves the page has somewhere to
    // arrive.
    await router.navigateByUrl('/before');
    await router.navigateByUrl('/page');
  });

  afterEach(() => vi.useRealTimers());

  // Titles carry on from the word "Back" above. The last column names what is still open: shown
  // records first, then the things over them from the lowest.
  it.each<[what: string, acts: (keyof typeof acts)[], page: string, open: string[]]>([
    ['closes what was opened last', ['touch', 'open', 'open', 'rest', 'Back'], '/page', ['gallery']],
    ['closes one thing after the other', ['touch', 'open', 'open', 'rest', 'Back', 'rest', 'Back'], '/page', []],
    ['closes both if it comes twice at once', ['touch', 'open', 'open', 'rest', 'Back', 'Back'], '/page', []],
    ['leaves the page once nothing lies over it', ['touch', 'open', 'rest', 'Back', 'rest', 'Back'], '/before', []],
    ['passes over what has closed by itself', ['touch', 'open', 'closes by itself', 'rest', 'Back'], '/before', []],
    ['does so at once, too', ['touch', 'open', 'rest', 'closes by itself', 'Back'], '/before', []],
    [
      'closes what was opened again at once',
      ['touch', 'open', 'rest', 'closes by itself', 'open', 'rest', 'Back'],
      '/page',
      [],
    ],
    ['closes a notice that came before any touch', ['open', 'rest', 'Back'], '/page', []],
    [
      'closes what has stayed open while its page was replaced',
      ['touch', 'open', 'rest', 'another in its place', 'Back'],
      '/next',
      [],
    ],
    ['finds no step left of a dialog after a link in it', ['touch', 'open', 'next page', 'rest', 'Back'], '/page', []],
    ['is not undone by Forward to what has closed', ['touch', 'open', 'rest', 'Back', 'rest', 'Forward'], '/page', []],
    ['closes a dialog before the record beneath it', ['touch', 'record', 'open', 'rest', 'Back'], '/page', ['record']],
    [
      'closes the last of what came while a record was closing',
      ['touch', 'record', 'rest', 'record closes', 'open', 'open', 'rest', 'Back'],
      '/page',
      ['gallery'],
    ],
    [
      'closes what came after a step that the browser has dropped',
      ['touch', 'record', 'rest', 'record closes', 'the browser drops it', 'open', 'a while', 'rest', 'Back'],
      '/page',
      [],
    ],
    [
      'passes over a record that has closed',
      ['touch', 'record', 'rest', 'record closes', 'rest', 'Back'],
      '/before',
      [],
    ],
    [
      'finds none of it after a link was tapped at once',
      ['touch', 'record', 'rest', 'record closes', 'next page', 'rest', 'Back'],
      '/page',
      [],
    ],
    [
      'closes a record that was opened as another one closed',
      ['touch', 'record', 'rest', 'record closes', 'record', 'rest', 'Back'],
      '/page',
      [],
    ],
    ['and Forward opens a record again', ['record', 'rest', 'Back', 'rest', 'Forward'], '/page', ['record']],
    [
      'and Forward do so, too, if it closed by itself',
      ['record', 'record closes', 'rest', 'Forward'],
      '/page',
      ['record'],
    ],
    [
      'has nothing to do once a link has led from an editor up to the list',
      ['record', 'editor', 'up to the list'],
      '/before',
      [],
    ],
  ])('%s', async (_, order, page, open) => {
    // Acts that return no promise follow each other before any timer fires, so steps stay pending
    // until a 'rest' or the one after the loop.
    for (const act of order) await acts[act]();
    await rest();
    // Compares the router's address as well, since the browser can move without the router
    // following.
    expect([location.pathname, router.url, Object.keys(pages.inner).concat(things)]).toEqual([page, page, open]);
    // No step is left between the page and the one before it.
    expect(history.state.over ?? 0).toBe(things.length);
  });
});
