/*
 * Reads types with the TypeScript compiler and turns them into plain data that can be kept as
 * JSON. derive() builds one program from the operation tables and the store's file, then hands the
 * argument type of each operation and the type of the exported store to shapeOf(). That function
 * calls itself on inner types, and choiceOf() joins the results of a union. The files are not run;
 * only their types count.
 */
import ts from 'typescript';
import type { Shape, Shapes } from './shape.ts';

/** Asks the compiler what the tables' lines take and what the store holds. `sources` are all files that had a say. */
export function derive(tables: string[], storeFile: string): { shapes: Shapes; sources: string[] } {
  const program = ts.createProgram([...tables, storeFile], {
    strict: true,
    module: ts.ModuleKind.Preserve,
    allowImportingTsExtensions: true,
    lib: ['lib.es2023.d.ts'],
    types: [],
  });
  const checker = program.getTypeChecker();

  const typed = (symbols: ts.Symbol[]) =>
    symbols.map((symbol) => [symbol.name, checker.getTypeOfSymbol(symbol)] as const);
  const membersOf = (type: ts.Type) => typed(type.getProperties());
  const exportsOf = (file: string) =>
    typed(checker.getExportsOfModule(checker.getSymbolAtLocation(program.getSourceFile(file)!)!));

  function argumentOf(line: ts.Type): Shape {
    // The argument is the type of the first parameter of the line's types member. An optional
    // member's type includes undefined, which must be stripped before its call signatures can be
    // read.
    const [call] = checker.getTypeOfSymbol(line.getProperty('types')!).getNonNullableType().getCallSignatures();
    return shapeOf(checker, checker.getTypeOfSymbol(call.parameters[0]));
  }

  const lines = tables
    .flatMap(exportsOf)
    .flatMap(([, table]) => membersOf(table))
    .flatMap(([service, lines]) => membersOf(lines).map(([name, line]) => [`${service}.${name}`, argumentOf(line)]));
  const [, store] = exportsOf(storeFile).find(([name]) => name === 'store')!;
  return {
    shapes: { arguments: Object.fromEntries(lines), store: shapeOf(checker, store) },
    sources: program
      .getSourceFiles()
      .map(({ fileName }) => fileName)
      .filter((file) => !file.includes('/node_modules/')),
  };
}

/** Members and choices are sorted, so that the same type gives the same shape however it is written. */
function shapeOf(checker: ts.TypeChecker, type: ts.Type, around: ts.Type[] = []): Shape {
  const inner = (part: ts.Type) => shapeOf(checker, part, [...around, type]);
  // A record that holds its own kind is read one level deep.
  if (around.includes(type)) return 'nothing';
  if (type.isUnion()) return choiceOf(type.types.map(inner));
  // Literals go before the StringLike and NumberLike tests, whose flags cover them too; otherwise
  // 'Active' would become plain 'string'.
  if (type.isStringLiteral() || type.isNumberLiteral()) return { is: type.value };
  if (type.flags & ts.TypeFlags.BooleanLiteral) return { is: checker.typeToString(type) === 'true' };
  if (type.flags & ts.TypeFlags.StringLike) return 'string';
  if (type.flags & ts.TypeFlags.NumberLike) return 'number';
  if (type.flags & ts.TypeFlags.Null) return 'null';
  if (!(type.flags & (ts.TypeFlags.Object | ts.TypeFlags.Intersection))) return 'nothing';
  // Arrays have a number index as well, so they must be caught before eachValue is looked for.
  if (checker.isArrayLikeType(type)) return { listOf: inner(type.getNumberIndexType()!) };

  const eachValue = type.getStringIndexType() ?? type.getNumberIndexType();
  if (eachValue) return { eachValue: inner(eachValue) };
  const members = type.getProperties().toSorted((one, other) => (one.name < other.name ? -1 : 1));
  return {
    members: Object.fromEntries(members.map((member) => [member.name, inner(checker.getTypeOfSymbol(member))])),
    optional: members.filter(({ flags }) => flags & ts.SymbolFlags.Optional).map(({ name }) => name),
  };
}

/** The compiler writes boolean as true | false, and an optional member with undefined. */
function choiceOf(shapes: Shape[]): Shape {
  // As JSON texts, equal shapes compare equal, so duplicates fall away. For boolean | null |
  // undefined, the undefined arrives as 'nothing' and is dropped, true and false merge, and {
  // oneOf: ['boolean', 'null'] } remains.
  const choices = new Set(shapes.filter((shape) => shape !== 'nothing').map((shape) => JSON.stringify(shape)));
  const flags = [true, false].map((is) => JSON.stringify({ is }));
  const isBoolean = flags.every((flag) => choices.has(flag));
  const others = [...choices]
    .filter((choice) => !isBoolean || !flags.includes(choice))
    .sort()
    .map((choice): Shape => JSON.parse(choice));
  const oneOf: Shape[] = isBoolean ? ['boolean', ...others] : others;
  // A single choice stands by itself: string | undefined gives just 'string'.
  return oneOf.length > 1 ? { oneOf } : (oneOf[0] ?? 'nothing');
}
