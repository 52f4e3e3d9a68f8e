import { generalError } from '../../../rules/texts.ts';
import type { Post } from '../../../shared/questions/post.ts';
import type { Offer } from '../kit/offers.ts';
import type { inboxCalls } from './inbox-calls.ts';

export const failure = { refused: generalError, failed: generalError };

/** Asks in the act's own word. */
export const asking = (verb: string) => ({ ask: `آیا مطمئن به ${verb} هستید؟`, verb, ...failure });

/** An act that is offered while a flag has the other value. */
const setting = (flag: 'isActive' | 'isBest' | 'isClosed', value: boolean) => ({
  when: (post: Post) => !!post[flag] !== value,
  after: (post: Post) => ({ ...post, [flag]: value }),
});

/** What a moderator can do with each post of a thread, and with the thread as a whole. */
export function postOffers(calls: ReturnType<typeof inboxCalls>) {
  const silent = { done: null, look: 'quiet' } as const;
  const activity: Offer<Post>[] = [
    { text: 'فعال شدن', ...asking('فعال شدن'), done: 'فعال شد', call: calls.activate, ...setting('isActive', true) },
    {
      text: 'غیر فعال شدن',
      ...asking('غیر فعال شدن'),
      done: 'غیر فعال شد',
      look: 'quiet',
      call: calls.deactivate,
      ...setting('isActive', false),
    },
  ];
  const best: Offer<Post>[] = [
    { text: 'پاسخ برگزیده', ...failure, ...silent, call: calls.markBest, ...setting('isBest', true) },
    { text: 'لغو پاسخ برگزیده', ...failure, ...silent, call: calls.unmarkBest, ...setting('isBest', false) },
  ];
  const closing: Offer<Post>[] = [
    { text: 'بستن سوال', ...asking('بستن'), ...silent, call: calls.close, ...setting('isClosed', true) },
    { text: 'باز کردن سوال', ...asking('باز کردن'), ...silent, call: calls.reopen, ...setting('isClosed', false) },
  ];
  const deletion: Offer<Post>[] = [
    { text: 'حذف', ...asking('حذف شدن'), done: 'حذف شد', look: 'danger', call: calls.remove },
  ];
  return { activity, best, closing, deletion };
}
