/*
 * Tests the forms that are built from a table of fields. `localForm` lays a starting record over
 * blank values and lists what is unfinished; `sentForm` also keeps what was typed through new
 * visits, other records and ended sessions. The second suite starts from a signed-in member who
 * has typed a name over a stored record. Each case then lets something happen, waits until the
 * application is stable, and compares the model and the names of the fields laid over the record.
 */
import {
  ApplicationRef,
  EnvironmentInjector,
  createEnvironmentInjector,
  runInInjectionContext,
  signal,
} from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { UserSession } from '../../core/session/user-session.ts';
import type { Field } from './field.ts';
import { type RecordForm, type Start, localForm, sentForm } from './form-state.ts';

/**
 * `ids` and `count` have no field in the table below, so the cases also cover values that the form
 * only carries along.
 */
const blank = {
  name: 'new',
  length: '00:00',
  weight: 1000 as number | null,
  isShow: true,
  day: '1370-01-01',
  ids: [1],
  count: 5,
};
type Model = typeof blank;

const fields: Field<Model>[] = [
  { name: 'name', label: 'name' },
  { name: 'length', label: 'length', type: 'digits' },
  { name: 'weight', label: 'weight', type: 'number', required: true },
  { name: 'isShow', label: 'isShow', type: 'checkbox' },
  { name: 'day', label: 'day', type: 'solarDate' },
];
/**
 * The forms are built outside a component, so they need an injection context. Without an argument
 * there is no record.
 */
const formOf = (start?: Start<Model>) => TestBed.runInInjectionContext(() => localForm({ fields, blank }, () => start));

describe('a form', () => {
  it('begins with the usual values where there is no record, or the record says nothing of them', () => {
    expect(formOf().model()).toEqual(blank);
    expect(formOf({ name: 'stored' }).model()).toEqual({ ...blank, name: 'stored' });
  });

  it('leaves empty what is stored as null', () => {
    // Null turns into what an empty field of that type holds: "" for texts, false for a checkbox,
    // null for numbers and dates, and an empty list for a list. Only `weight` is required, so it
    // alone is unfinished.
    const form = formOf({ name: null, length: null, weight: null, isShow: null, day: null, ids: null, count: 7 });
    expect(form.model()).toEqual({ name: '', length: '', weight: null, isShow: false, day: null, ids: [], count: 7 });
    expect(form.unfinished()).toEqual(['weight']);
  });

  it('keeps what is stored in a form that it refuses today, until somebody touches it', () => {
    const places: Field<{ link: string; film: string; level: number; name: string; kind: number; limit: number }>[] = [
      { name: 'link', label: 'link', type: 'url', required: true },
      { name: 'film', label: 'film', problem: ({ film }) => (film === 'film' ? undefined : 'no film') },
      { name: 'level', label: 'level', type: 'number', max: 100 },
      { name: 'name', label: 'name', required: true },
      { name: 'kind', label: 'kind', type: 'select', required: true, options: () => [{ value: 1, text: '' }] },
      { name: 'limit', label: 'limit', type: 'number', clash: ({ limit }) => (limit ? undefined : 'needed') },
    ];
    // These starting values break the rules of four fields themselves; `kind` and `limit` are in
    // order here and wrong only in the stored record.
    const blank = { link: '-', film: '', level: 101, name: '', kind: 1, limit: 1 };
    const stored = { id: 1, link: '-', film: 'x', level: 101, name: '', kind: 2, limit: 0 };
    const form = (record?: Partial<typeof stored>) =>
      TestBed.runInInjectionContext(() => localForm({ fields: places, blank }, () => record));

    const old = form(stored);
    // The link, film and level pass because they equal what is stored. The other three don't: an
    // empty required text is still missing, a select must hold one of its options, and `clash` is
    // asked for stored values too.
    expect(old.unfinished()).toEqual(['name', 'kind', 'limit']);
    expect(old.form.link().errors()).toEqual([]);
    // Now these three differ from the record, so today's rules apply to them: "--" is no address,
    // "y" is not "film", and 102 is above 100.
    old.model.update((model) => ({ ...model, link: '--', film: 'y', level: 102 }));
    expect(old.unfinished()).toEqual(['link', 'film', 'level', 'name', 'kind', 'limit']);
    // Whether a value is untouched is told by comparing it with the record, not by its history, so
    // putting the old values back clears the three complaints.
    old.model.set(stored);
    expect(old.unfinished()).toEqual(['name', 'kind', 'limit']);
    expect(form().unfinished()).toEqual(['link', 'film', 'level', 'name']);
    // Something new has no stored values, whatever it begins with.
    expect(form({ link: '-', film: 'x', level: 101 }).unfinished()).toEqual(['link', 'film', 'level', 'name']);
  });

  it('holds a number that is stored as a text as one', () => {
    // The cast lets a text in where the type wants a number. "0" must stay 0, and only "" becomes
    // null.
    const start = (weight: string) => ({ weight }) as unknown as Start<Model>;
    expect(['250', '0', ''].map((weight) => formOf(start(weight)).model().weight)).toEqual([250, 0, null]);
  });

  it('holds a stored length in Latin digits, and a name as it is', () => {
    expect(formOf({ name: 'جلسه ی ۱', length: '۱۲:۳۰' }).model()).toMatchObject({ name: 'جلسه ی ۱', length: '12:30' });
  });
});

describe('what somebody has typed', () => {
  // The three fields stand for three cases: words, which are kept; a price, which comes back at a
  // new visit only along with words; and a password, which is never kept.
  const stored = { id: 1, name: 'stored', price: 100, secret: '' };
  type Ware = Omit<typeof stored, 'id'>;
  const record = signal<typeof stored | undefined>(stored);
  const member = { token: 'token', roles: {} };
  let session: UserSession;
  let page: EnvironmentInjector | undefined;
  let form: RecordForm<Ware>;
  // What the sender answers: true if the record was taken, false if sending failed.
  let arrives: boolean;
  /** It is known whose record it is before that has come. */
  let isOwn: boolean;
  // Signal effects and promises run after the call that caused them, so a case must wait here
  // before it looks at the outcome.
  const rest = () => TestBed.inject(ApplicationRef).whenStable();

  /** The page is left, and its form built anew at the next visit. */
  async function comeAgain(): Promise<void> {
    // Destroying the injector ends what the old form had running, as leaving a page does. At the
    // first call there is none.
    page?.destroy();
    // A child of the test's injector: the session outlives the page, the form does not.
    page = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
    const fields: Field<Ware>[] = [
      { name: 'name', label: 'name:' },
      { name: 'price', label: 'price', type: 'amount' },
      { name: 'secret', label: 'secret', type: 'password' },
    ];
    const blank = { name: '', price: 0, secret: '' };
    // Undefined stands for something new that has no record yet.
    const recordId = () => (isOwn ? 'own' : record()?.id);
    form = runInInjectionContext(page, () => sentForm<Ware>({ fields, blank, recordId }, async () => arrives, record));
    await rest();
    // As it is drawn.
    form.laidOver();
  }
  const type = (typed: Partial<Ware>) => form.model.update((model) => ({ ...model, ...typed }));

  beforeEach(async () => {
    // Both storages outlive a test, so what one case typed could turn up in the next.
    localStorage.clear();
    sessionStorage.clear();
    record.set(stored);
    arrives = true;
    isOwn = false;
    session = TestBed.inject(UserSession);
    await session.signIn(member, 'a@b.example');
    // The last page belonged to the injector of the test before, so `comeAgain` must not take it
    // for its own.
    page = undefined;
    await comeAgain();
    type({ name: 'typed' });
    await rest();
  });

  const typed = { name: 'typed', price: 100, secret: '' };
  const untouched = { name: 'stored', price: 100, secret: '' };
  // Only the price differs from the record: the case in which nothing with words was typed.
  const priced = { ...untouched, price: 5 };
  const another = { ...stored, id: 2 };

  // A row holds its title, what happens, the model afterwards and the fields that `laidOver`
  // names, by default none. If "typed" and 5 were entered and the record's own name has become
  // "typed" meanwhile, only the price still differs, so the next visit shows 100 again. Rows that
  // read `form.model()` between two records do so because signals are lazy: the form would
  // otherwise see only the last one.
  it.each<[what: string, happens: () => unknown, holds: Ware, named?: string[]]>([
    [
      'lies over the record when that is read again',
      () => record.set({ ...stored, price: 90 }),
      { ...typed, price: 90 },
      ['name'],
    ],
    ['is there at the next visit', comeAgain, typed, ['name']],
    [
      'brings back the price that was typed with it',
      () => (type({ price: 5 }), comeAgain()),
      { ...typed, price: 5 },
      ['name', 'price'],
    ],
    [
      'leaves no price behind when its words were stored elsewhere',
      () => (type({ price: 5 }), record.set({ ...stored, name: 'typed' }), comeAgain()),
      typed,
    ],
    ['is no price alone at the next visit', () => (type(priced), comeAgain()), untouched],
    [
      'is no price alone after another record',
      () => (type(priced), record.set(another), form.model(), record.set(stored)),
      untouched,
    ],
    [
      'may be a price alone while its record is open',
      () => (type(priced), form.model(), record.set({ ...stored, name: 'new' })),
      { ...priced, name: 'new' },
      ['price'],
    ],
    [
      'is found again after another record',
      () => (record.set(another), form.model(), record.set(stored)),
      typed,
      ['name'],
    ],
    ['stays out of another record', () => record.set(another), untouched],
    ['stays when sending fails', () => ((arrives = false), form.submit()), typed],
    ['is gone once it was sent', () => form.submit().then(() => record.set({ ...stored })), untouched],
    [
      'is gone once it was sent, though its record was left and opened again meanwhile',
      async () => {
        // Not awaited yet, so the records change while the sending is under way.
        const sending = form.submit();
        for (const opened of [another, stored]) {
          record.set(opened);
          // The read makes the form take up this record before the next one replaces it.
          form.model();
        }
        // The page is built anew only after the sending has ended; a leftover of the typed name
        // would show up then.
        await sending.then(comeAgain);
      },
      untouched,
    ],
    ['is gone once it was dropped', () => (form.reset(), comeAgain()), untouched],
    [
      'outlives a session that ended by itself',
      () => (session.expire(), rest().then(() => session.signIn(member, 'A@b.example'))),
      typed,
      ['name'],
    ],
    [
      'is also a price alone after a session that has ended',
      async () => {
        type(priced);
        // Lets the typed price settle while the member is still signed in.
        await rest();
        session.expire();
        await rest();
        // The same member returns to the same page. No form is built anew here, which is why the
        // lone price survives, unlike at a next visit.
        await session.signIn(member, 'a@b.example');
      },
      priced,
      ['price'],
    ],
    [
      'outlives no sign-out',
      () => (session.signOut(), rest().then(() => session.signIn(member, 'a@b.example'))),
      untouched,
    ],
    ['is not shown to the next member', () => (session.expire(), session.signIn(member, 'c@d.example')), untouched],
  ])('%s', async (_, happens, holds, named = []) => {
    // Some cases return a promise and others a plain value; `await` takes both.
    await happens();
    await rest();
    expect(form.model()).toEqual(holds);
    expect(form.laidOver()).toEqual(named);
  });

  it('comes back emptied, too, where its record comes late', async () => {
    // From here on the record's id is known without the record, so what is typed can be kept under
    // it and found again before the record comes.
    isOwn = true;
    await comeAgain();
    // Both values equal the blank ones but differ from the record. They must count as typed, or
    // "stored" and 100 would return.
    type({ name: '', price: 0 });
    await rest();
    // The next visit begins without the record, which arrives only after the form has been built.
    record.set(undefined);
    await comeAgain();
    record.set(stored);
    await rest();
    expect(form.model()).toEqual({ name: '', price: 0, secret: '' });
  });

  it('is no password', async () => {
    type({ secret: 'my secret' });
    await comeAgain();
    // The name comes back while the secret is empty again.
    expect(form.model()).toEqual(typed);
    // An empty box would not prove enough: the secret must not have been written to the session's
    // storage either.
    expect(JSON.stringify({ ...sessionStorage })).not.toContain('my secret');
  });

  it('goes from a form for something new as soon as that was sent, and is not named there', async () => {
    record.set(undefined);
    type({ name: 'new' });
    await rest();
    await comeAgain();
    // The name is back, but `laidOver` stays empty because there is no record for it to lie over.
    expect([form.model().name, form.laidOver()]).toEqual(['new', []]);
    const sending = form.submit();
    // The page is built anew before the sending is awaited, and even so the new form must end up
    // blank.
    await comeAgain();
    await sending;
    expect(form.model()).toEqual({ name: '', price: 0, secret: '' });
  });
});
