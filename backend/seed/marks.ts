/*
 * Lets members like and rate what they own, then react to articles, by calling the domain handlers
 * directly with a body and a user. Users leave people() with empty courseIds and productIds, so
 * this has to run once those are filled.
 */
import { markHandlers, reactionHandlers } from '../domain/marks/marks.ts';
import type { Kind } from '../store/common.ts';
import { store } from '../store/index.ts';
import { dice } from './common.ts';

/**
 * Repeats weight the draw: three of the six entries are 100, two are 80 and one is 60.
 */
const stars = [60, 80, 80, 100, 100, 100];

/** What members think of what they bought. The demonstration buyer keeps the first word for whoever tries the site. */
export function addMarks(): void {
  const { pick, chance } = dice(6);
  for (const kind of ['course', 'product'] satisfies Kind[]) {
    const { like, rate } = markHandlers(kind);
    for (const user of store.users.slice(1)) {
      for (const id of user[`${kind}Ids`]) {
        if (chance(0.6)) like({ id, like: chance(0.9) }, { user });
        if (chance(0.7)) {
          const [q1Rate, q2Rate, q3Rate, q4Rate] = Array.from({ length: 4 }, () => pick(stars));
          rate({ [`${kind}Id`]: id, q1Rate, q2Rate, q3Rate, q4Rate }, { user });
        }
      }
    }
  }
  for (const { kind, id } of store.articles) {
    const { like } = reactionHandlers(`${kind}Article`);
    for (const user of store.users.slice(1, 30)) if (chance(0.2)) like({ id, like: chance(0.9) }, { user });
  }
}
