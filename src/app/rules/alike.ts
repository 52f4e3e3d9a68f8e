/** Whether two plain data hold the same, in the same order: a query or an answer comes anew as another object. */
export const areAlike = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other);

/** Whether they tell people the same: an address may be signed anew at each answer, and a list come in another order. */
export const lookAlike = (one: unknown, other: unknown): boolean => areAlike(sightOf(one), sightOf(other));

function sightOf(data: unknown): unknown {
  if (typeof data === 'string') return data.replace(signature, '$1');
  if (Array.isArray(data)) return data.map((each) => JSON.stringify(sightOf(each))).sort();
  if (!isRecord(data)) return data;
  return Object.entries(data)
    .map(([name, value]) => [name, sightOf(value)])
    .sort();
}

/** Behind an address, which stands by itself or among the tags of a text. */
const signature = /((?:^|["'])(?:https?:\/)?\/[^\s"'?]*)\?[^\s"']*/g;

/** Of a record, and of all that is in it, the members with these names: the back end may send more. */
export function onlyNamed(names: readonly string[], data: object = {}): object {
  if (Array.isArray(data)) return data.map((each) => (isRecord(each) ? onlyNamed(names, each) : each));
  const wanted = Object.entries(data).filter(([name, value]) => names.includes(name) || isRecord(value));
  return Object.fromEntries(wanted.map(([name, value]) => [name, isRecord(value) ? onlyNamed(names, value) : value]));
}

const isRecord = (data: unknown): data is object => !!data && typeof data === 'object';
