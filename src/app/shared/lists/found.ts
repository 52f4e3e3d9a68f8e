import { type Observable, map } from 'rxjs';
import type { Answer } from '../../services/contract.ts';

/** What a list's call found, null for nothing; any other refusal is a failure that can be asked for again. */
export const found = <Page>(call: Observable<Answer<Page, unknown>>): Observable<Page | null> =>
  call.pipe(
    map((answer) => {
      if (answer.status === 'Success') return answer.data ?? null;
      if (answer.status === 'NotFound') return null;
      throw new Error(answer.status);
    }),
  );
