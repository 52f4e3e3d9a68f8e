import { inject } from '@angular/core';
import { type Observable, takeUntil } from 'rxjs';
import { rememberedWhileSent } from '../../core/network/under-way.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { unknownOutcome } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import { PageReads } from './page-reads.ts';

export type Objection = string | null | undefined;

/** The texts around an act: its question, its button and its outcomes. Those left out have a usual text. */
export interface Act {
  /** The question before it; null asks nothing. A function where it depends on what is open. */
  ask?: string | null | (() => string);
  /** The word on the question's button, and the one above the question. */
  verb?: string;
  header?: string;
  /** Names the record in the question, where nothing else shows which one is meant. */
  about?: string;
  /** Asked once the user has agreed: an answer is why nothing is sent, or null where the screen shows that by itself. */
  objection?(): Objection | Promise<Objection>;
  /** Null where the screen shows the success by itself. */
  done?: string | null;
  notFound?: string;
  /** Null where a refusal only means that there is nothing. */
  refused?: string | null;
  failed?: string;
  /** A lost answer is a failure then, and may be asked for again. */
  changesNothing?: boolean;
}

/** Reads something at a press. */
export const reading = { ask: null, done: null, changesNothing: true } satisfies Act;
export const deletion = { ask: 'آیا مطمئن به حذف هستید؟!؟', verb: 'حذف' } satisfies Act;

/**
 * A screen's way to act: ask, send, tell. Answers the data of a success, else nothing. What its screen can't show, because the
 * act was refused, its answer got lost or its user has left, shows by itself: the page is read again. Call it where a
 * component builds its fields.
 */
export function acts() {
  const reads = inject(PageReads);
  const ui = inject(UiHelper);
  const run = ui.runner();
  let isBusy = false;

  return async <Data>(call: Observable<Answer<Data, unknown>>, words: Act = {}) => {
    const { ask = 'آیا مطمئن هستید؟', verb = 'بله', header, done, refused, notFound = refused, failed } = words;
    const { changesNothing } = words;
    let result: { data: Data } | undefined;
    if (isBusy) return result;
    isBusy = true;
    try {
      const question = ask instanceof Function ? ask() : ask;
      if (question !== null && !(await ui.confirm(question, verb, header, words.about))) return result;
      const place = reads.watch();
      const objection = await words.objection?.();
      if (objection) ui.unSuccessToast(objection);
      if (objection !== undefined) return result;
      const look = () => changesNothing || place.look();
      const refuse = (text?: string | null) => {
        if (text !== null) ui.unSuccessToast(text);
        look();
      };
      // Nobody waits for something to read on a page that they have left.
      const wanted = changesNothing
        ? call.pipe(takeUntil<Answer<Data, unknown>>(place.leaving))
        : rememberedWhileSent(call);
      await run(wanted, {
        Success(data) {
          result = { data };
          if (place.isLeft()) look();
          if (done !== null) ui.successToast(done);
        },
        NotFound: () => refuse(notFound),
        other: () => refuse(refused),
        failed(mayBeDone) {
          if (changesNothing && place.isLeft()) return;
          if (!mayBeDone || changesNothing) return ui.unSuccessToast(failed);
          void ui.notice(unknownOutcome);
          place.lookAgain();
        },
      });
    } finally {
      isBusy = false;
    }
    return result;
  };
}
