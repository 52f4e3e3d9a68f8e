import type { Observable } from 'rxjs';
import { generalError } from '../../../rules/texts.ts';
import type { Answer } from '../../../services/contract.ts';
import { type Loaded, loadedOnce } from '../../../shared/calls/loaded.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';

const unknown = 'کاربر یافت نشد';

/** One's own profile, read anew at every return to its form. Call it where a component builds its fields. */
export function ownProfile<Profile>(load: () => Observable<Answer<Profile>>): Loaded<Profile> {
  const stored = loadedOnce(load, { notFound: unknown, refused: unknown, failed: generalError });
  whenPageReturns(stored.retry);
  return stored;
}
