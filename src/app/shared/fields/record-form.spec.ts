import { TestBed } from '@angular/core/testing';
import type { Field } from './field.ts';
import { type Start, localForm } from './record-form.ts';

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
const formOf = (start?: Start<Model>) => TestBed.runInInjectionContext(() => localForm({ fields, blank }, () => start));

describe('a form', () => {
  it('begins with the usual values where there is no record, or the record says nothing of them', () => {
    expect(formOf().model()).toEqual(blank);
    expect(formOf({ name: 'stored' }).model()).toEqual({ ...blank, name: 'stored' });
  });

  it('leaves empty what is stored as null', () => {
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
    const blank = { link: '-', film: '', level: 101, name: '', kind: 1, limit: 1 };
    const stored = { link: '-', film: 'x', level: 101, name: '', kind: 2, limit: 0 };
    const form = (record?: typeof stored) =>
      TestBed.runInInjectionContext(() => localForm({ fields: places, blank }, () => record));

    const old = form(stored);
    expect(old.unfinished()).toEqual(['name', 'kind', 'limit']);
    expect(old.form.link().errors()).toEqual([]);
    old.model.update((model) => ({ ...model, link: '--', film: 'y', level: 102 }));
    expect(old.unfinished()).toEqual(['link', 'film', 'level', 'name', 'kind', 'limit']);
    old.model.set(stored);
    expect(old.unfinished()).toEqual(['name', 'kind', 'limit']);
    expect(form().unfinished()).toEqual(['link', 'film', 'level', 'name']);
  });

  it('holds a number that is stored as a text as one', () => {
    const start = (weight: string) => ({ weight }) as unknown as Start<Model>;
    expect(['250', '0', ''].map((weight) => formOf(start(weight)).model().weight)).toEqual([250, 0, null]);
  });

  it('holds a stored length in Latin digits, and a name as it is', () => {
    expect(formOf({ name: 'جلسه ی ۱', length: '۱۲:۳۰' }).model()).toMatchObject({ name: 'جلسه ی ۱', length: '12:30' });
  });
});
