import type { Shape } from '../shapes/shape.ts';

/**
 * The one door for arguments. What passes it has the type of its table line: a wrong type is refused, an unknown key is
 * dropped, and what is missing or null (as which a NaN travels) is blank: 0, '', false or an empty list.
 */

/** The forms' own limit. Only a description may be longer: it is HTML, and may hold pictures. */
const longestText = 1_000_000;
const longestList = 5_000;

export const wrong = Symbol('wrong');

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && !Array.isArray(value);

/** The value as its shape has it, or `wrong`. */
export function admit(shape: Shape, value: unknown, key = ''): unknown {
  // A list that is asked for no size has a size of its own, which 0 would not say.
  if (key === 'takeEntity' && value == null) return null;
  if (typeof shape === 'string') return plain(shape, value, key);
  if ('is' in shape) return value === shape.is ? value : wrong;
  if ('oneOf' in shape) {
    if (value == null && shape.oneOf.includes('null')) return null;
    const fitting = shape.oneOf.map((choice) => admit(choice, value, key)).filter((result) => result !== wrong);
    // Of several kinds of record, the one is meant that knows most of what was sent.
    const known = (result: unknown) => Object.keys(result ?? {}).filter((key) => key in Object(value)).length;
    return fitting.length ? fitting.sort((one, other) => known(other) - known(one))[0] : wrong;
  }
  return 'listOf' in shape ? list(shape.listOf, value ?? []) : record(shape, value ?? {});
}

function plain(shape: Extract<Shape, string>, value: unknown, key: string): unknown {
  switch (shape) {
    case 'nothing':
      return undefined;
    case 'null':
      return value == null ? null : wrong;
    case 'boolean':
      value ??= false;
      return typeof value === 'boolean' ? value : wrong;
    case 'number':
      value ??= 0;
      return typeof value === 'number' && Math.abs(value) <= Number.MAX_SAFE_INTEGER ? value : wrong;
    case 'string':
      value ??= '';
      return typeof value === 'string' && (value.length <= longestText || key === 'description') ? value : wrong;
  }
}

function list(shape: Shape, value: unknown): unknown {
  if (!Array.isArray(value) || value.length > longestList) return wrong;
  const entries = value.map((entry) => admit(shape, entry));
  return entries.includes(wrong) ? wrong : entries;
}

function record(shape: Extract<Shape, { members: unknown } | { eachValue: unknown }>, value: unknown): unknown {
  if (!isRecord(value)) return wrong;
  const members: [string, Shape][] =
    'eachValue' in shape
      ? Object.keys(value).map((key) => [key, shape.eachValue])
      : Object.entries(shape.members).filter(
          ([key, member]) => !shape.optional.includes(key) || isGiven(member, value[key]),
        );
  const entries = members.map(([key, member]) => [key, admit(member, value[key], key)]);
  return entries.length > longestList || entries.some(([, entry]) => entry === wrong)
    ? wrong
    : Object.fromEntries(entries);
}

/** An optional member stays absent, also when it comes as a null that its type doesn't know. */
const isGiven = (shape: Shape, value: unknown): boolean =>
  value === null ? admit(shape, null) === null : value !== undefined;

/** The members of a query as the client had them before it wrote them into the address. */
export function fromQuery(shape: Shape, query: URLSearchParams): Record<string, unknown> {
  const members = typeof shape === 'object' && 'members' in shape ? shape.members : {};
  const read = (name: string, text: string): unknown => {
    if (members[name] === 'string') return text;
    if (text === 'true' || text === 'false') return text === 'true';
    if (text === 'NaN' || text === 'null') return null;
    return text === String(Number(text)) ? Number(text) : text;
  };
  return Object.fromEntries([...query].map(([name, text]) => [name, read(name, text)]));
}
