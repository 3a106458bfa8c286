import { isFields } from './read';

type Step<Source, Name extends string> = Name extends keyof NonNullable<Source> ? NonNullable<Source>[Name] : undefined;

/** The type of the value at a path such as "additional_data.date". */
type At<Source, Path extends string> = Path extends `${infer Name}.${infer Rest}`
  ? At<Step<Source, Name>, Rest>
  : Step<Source, Path>;

type ElementOf<List> = NonNullable<List> extends readonly (infer Element)[] ? Element : never;

/**
 * Defines the value of one field: with a path in the original record, or with a function that computes the value from the
 * whole original record. A list needs its path, and a table that converts each of its items.
 */
type Rule<Source> = string | ((source: Source) => unknown) | readonly [path: string, table: Readonly<Record<string, unknown>>];

type Value<Source, Entry> = Entry extends (source: Source) => infer Result
  ? Result
  : Entry extends readonly [infer Path extends string, infer Table]
    ? Mapped<ElementOf<At<Source, Path>>, Table>[]
    : Entry extends string
      ? At<Source, Entry>
      : never;

type Mapped<Source, Table> = { -readonly [Name in keyof Table]: Value<Source, Table[Name]> };

const valueAt = (source: unknown, path: string): unknown =>
  path.split('.').reduce<unknown>((inner, name) => (isFields(inner) ? inner[name] : undefined), source);

function valueOf(source: object, rule: unknown): unknown {
  if (typeof rule === 'string') return valueAt(source, rule);
  if (typeof rule === 'function') return rule(source) as unknown;
  const [path, table] = rule as readonly [string, object];
  const list = valueAt(source, path);
  // Forms append items to the list, so return an empty list if there is none.
  return Array.isArray(list) ? list.map((element: object) => objectMapper(element, table)) : [];
}

/**
 * Converts a record of the service into form values, or form values into a record. The table contains the name of each new
 * field, and a `Rule` for its value. If a path doesn't exist in the original record, the value is `undefined`. Write the
 * table with `as const`, so that TypeScript can infer the types of the new fields.
 */
export function objectMapper<Source extends object, const Table extends Readonly<Record<keyof Table, Rule<Source>>>>(
  source: Source,
  table: Table,
): Mapped<Source, Table> {
  const entries = Object.entries(table).map(([name, rule]) => [name, valueOf(source, rule)]);
  return Object.fromEntries(entries) as Mapped<Source, Table>;
}
