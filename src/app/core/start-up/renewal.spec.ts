/*
 * Drives a real Renewal through sequences of missed scripts, releases and connection changes, and
 * compares everything the user would notice, in order. Worker, network, `location`, toasts,
 * dialogs and offers are stubbed, and the stubs with a visible effect write to the one list
 * `said`. Steps either change what the stubs answer or trigger Renewal, so their order within a
 * row matters.
 */
import { TestBed } from '@angular/core/testing';
import { SwUpdate } from '@angular/service-worker';
import { Subject } from 'rxjs';
import { Offers } from './offers.ts';
import { Renewal } from './renewal.ts';
import { UiHelper } from '../overlays/ui-helper.ts';

describe('a script that did not come, and a new version', () => {
  const said: string[] = [];
  let answer: boolean;
  let isOnline: boolean;
  let isAnswered: boolean;
  let versionUpdates: Subject<{ type: string }>;
  let unrecoverable: Subject<void>;
  let renewal: Renewal;

  beforeEach(() => {
    said.length = 0;
    answer = false;
    isOnline = true;
    isAnswered = true;
    versionUpdates = new Subject();
    unrecoverable = new Subject();
    vi.spyOn(navigator, 'onLine', 'get').mockImplementation(() => isOnline);
    // The offline worker answers 504 in place of a site that can't be reached.
    vi.stubGlobal('fetch', async () => new Response(null, { status: isAnswered ? 200 : 504 }));
    vi.stubGlobal('location', {
      reload: () => said.push('loads anew'),
      assign: (address: string) => said.push(`loads ${address}`),
    });
    const ui = {
      toast: (text: string) => said.push(text),
      // Logs the question with a question mark, which tells a dialog from a toast of the same
      // text, then yields `answer` as it stands at that moment: `agree` has to run before the miss
      // that asks.
      alert: async ({ message }: { message: string }) => (said.push(`${message}?`), answer),
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: SwUpdate, useValue: { versionUpdates, unrecoverable } },
        { provide: UiHelper, useValue: ui },
        { provide: Offers, useValue: { make: ({ text }: { text: string }) => said.push(text) } },
      ],
    });
    // The constructor subscribes to both subjects, which replay nothing, so this must come before
    // any step emits.
    renewal = TestBed.inject(Renewal);
  });

  afterEach(() => {
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
    // A frame left behind would make `startFrame.stands()` true in the next test, and a miss in
    // the worker would then load anew instead of making an offer.
    document.body.replaceChildren();
  });

  const offline = () => (isOnline = false);
  const online = () => (isOnline = true);
  const inDeadNetwork = () => (isAnswered = false);
  const miss = () => renewal.missScript();
  const missPage = () => renewal.missScript('/Teachers');
  const release = () => versionUpdates.next({ type: 'VERSION_READY' });
  const missInWorker = () => unrecoverable.next();
  const agree = () => (answer = true);
  // Without a `stuck` class around it the frame stands but has not failed.
  const frame = () => document.body.insertAdjacentHTML('beforeend', '<div id="frame"></div>');

  const noConnection = 'اینترنت قطع است';
  const failure = 'خطایی رخ داده است';
  const newVersion = 'نسخه جدید کالونمورا آماده است';

  // Three misses give one toast and two questions: the first finds neither flag set, the later
  // ones find `hasMissedScript`. After a release even the first miss asks, as `hasNewVersion` is
  // already set.
  it.each([
    { why: 'a lost connection is told', steps: [offline, miss, miss], says: [noConnection, noConnection] },
    {
      why: 'also in a network that leads nowhere',
      steps: [inDeadNetwork, missPage, missPage],
      says: [noConnection, noConnection],
    },
    {
      why: 'then a tapped page loads anew',
      steps: [offline, missPage, online, missPage],
      says: [noConnection, 'loads /Teachers'],
    },
    { why: 'anything else asks first', steps: [miss, miss, miss], says: [failure, `${failure}?`, `${failure}?`] },
    { why: 'and loads the page if it may', steps: [miss, agree, miss], says: [failure, `${failure}?`, 'loads anew'] },
    { why: 'a release is offered once', steps: [release, release, () => renewal.tellNewVersion()], says: [newVersion] },
    {
      why: 'and again where it is missed, with a question to whoever waits',
      steps: [release, miss, missInWorker],
      says: [newVersion, `${newVersion}?`, newVersion],
    },
    { why: 'a page that stands is left alone', steps: [missInWorker, missInWorker], says: [newVersion, newVersion] },
    { why: 'no page, nothing to keep', steps: [frame, missInWorker], says: ['loads anew'] },
  ])('$why', async ({ steps, says }) => {
    for (const step of steps) {
      step();
      // An offer is answered before the next step.
      await new Promise((done) => setTimeout(done));
    }
    expect(said).toEqual(says);
  });

  // No pause separates the misses here, so the second finds `isAsking` still set and returns
  // without a dialog.
  it('asks one question at a time', async () => {
    release();
    miss();
    miss();
    await vi.waitFor(() => expect(said).toEqual([newVersion, `${newVersion}?`]));
  });
});
