/** A TypeScript type as data, as far as JSON can carry it. */
export type Shape =
  | 'string'
  | 'number'
  | 'boolean'
  | 'null'
  /** Nothing is read here. */
  | 'nothing'
  | { is: string | number | boolean }
  | { oneOf: Shape[] }
  | { listOf: Shape }
  | { eachValue: Shape }
  | { members: Record<string, Shape>; optional: string[] };

export interface Shapes {
  /** What each operation takes, by service and method: "Course.GetCourseTags". */
  arguments: Record<string, Shape>;
  store: Shape;
}
