/*
 * Supplies the list of calculators that two pages share. The caller gives the form, and this code
 * adds the loading, the labels, the state badge and the saving, so both pages show and store a
 * tool in the same way.
 */
import { inject } from '@angular/core';
import type { RidirIrovEntry } from '../../../services/records/tool.ts';
import { SiteService } from '../../../services/site.service.ts';
import { loadedOnce } from '../../../shared/calls/loaded.ts';
import { type RecordList, type Records, type State, recordList } from '../kit/record-list.ts';

/**
 * The order of the tests matters: an inactive tool is shown as such even if it is free, and a free
 * one hides its number of courses. An absent list counts like an empty one.
 */
function opening({ isActive, isFree, courseIds }: RidirIrovEntry): State {
  if (!isActive) return { text: 'غیر فعال', tone: 'bad' };
  if (isFree) return { text: 'رایگان', tone: 'good' };
  return courseIds?.length ? { text: `با ${courseIds.length} دوره`, tone: 'warn' } : { text: 'بدون دوره', tone: 'bad' };
}

/** The calculators, with a form for some of their members. Call it where a component builds its fields. */
export function toolList<Model extends Partial<RidirIrovEntry>>(
  form: Pick<Records<RidirIrovEntry, Model>, 'fields' | 'blank' | 'changing'>,
): RecordList<RidirIrovEntry, Model> {
  const site = inject(SiteService);
  return recordList<RidirIrovEntry, Model>({
    ...form,
    rows: loadedOnce(() => site.GetAllRidirIrov()),
    heading: 'ابزارها',
    none: 'ابزاری ثبت نشده است',
    text: ({ name }) => name,
    states: (tool) => [opening(tool)],
    // The form covers part of a tool, so the model is laid over the whole record; saving course
    // ids alone still sends the name and switches as they were.
    save: (model, tool) => site.AddOrUpdateRidirIrov({ ...tool!, ...model }),
    toRow: (model, tool) => ({ ...tool, ...model }),
  });
}
