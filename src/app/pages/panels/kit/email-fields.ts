/*
 * Gives the form for writing an e-mail its two required inputs, a title and an HTML text, and the
 * question with its verb for the act of sending.
 */
import type { AdminEmailRequest } from '../../../services/records/site.ts';
import type { Act } from '../../../shared/calls/acts.ts';
import type { Field } from '../../../shared/fields/field.ts';

/** An e-mail of the site's, to one member or to all. */
export const emailFields: readonly Field<Pick<AdminEmailRequest, 'title' | 'description'>>[] = [
  { name: 'title', label: 'عنوان', required: true, max: 1000, placeholder: 'عنوان' },
  { name: 'description', label: 'متن', type: 'html', required: true, min: 4, max: 1_000_000, placeholder: 'متن...' },
];

export const emailQuestion = { ask: 'آیا مطمئن هستید؟!؟', verb: 'ارسال' } satisfies Act;
