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

  it('holds a stored length in Latin digits, and a name as it is', () => {
    expect(formOf({ name: 'جلسه ی ۱', length: '۱۲:۳۰' }).model()).toMatchObject({ name: 'جلسه ی ۱', length: '12:30' });
  });
});
