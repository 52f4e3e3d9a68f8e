import { type Observable, map } from 'rxjs';
import type { Answer } from '../../services/contract.ts';

/** What a list's call found, null for nothing; any other refusal is a failure that can be asked for again. */
export const found = <Page>(call: Observable<Answer<Page>>): Observable<Page | null> =>
  call.pipe(
    map((answer) => {
      if (answer.status === 'Success') return answer.data;
      if (answer.status === 'NotFound') return null;
      throw new Error(answer.status);
    }),
  );
