import type { Observable } from 'rxjs';
import { generalError } from '../../../rules/texts.ts';
import type { Answer } from '../../../services/contract.ts';
import { type Loaded, lasting, loadedOnce } from '../../../shared/calls/loaded.ts';

const unknown = 'کاربر یافت نشد';

/** One's own profile. Call it where a component builds its fields. */
export const ownProfile = <Profile>(load: () => Observable<Answer<Profile>>): Loaded<Profile> =>
  lasting(loadedOnce(load, { notFound: unknown, refused: unknown, failed: generalError }));
