/**
 * Readers of single values. The service sends numbers as text, flags as "0" and JSON inside text;
 * the readers of the records settle that with these, once, when an answer arrives.
 */
export type Fields = Readonly<Record<string, unknown>>;

/** Ids are text everywhere in the app, so that they compare. */
export type Id = string;

export const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const readFields = (value: unknown): Fields => (isFields(value) ? value : {});

export function readText(value: unknown, fallback = ''): string {
  if (typeof value === 'string') return value;
  return typeof value === 'number' && Number.isFinite(value) ? String(value) : fallback;
}

/** Databases write "0000-00-00 00:00:00" for no date, which the date library takes for one in 1899. */
export const readDateText = (value: unknown): string => readText(value).replace(/^0000-.*/, '');

export const readId = (value: unknown): Id => readText(value).trim();

export function readNumber(value: unknown, fallback = 0): number {
  if (typeof value === 'boolean') return value ? 1 : 0;
  if (typeof value === 'string' && value.trim() === '') return fallback;
  const number = typeof value === 'string' || typeof value === 'number' ? Number(value) : NaN;
  return Number.isFinite(number) ? number : fallback;
}

/** True for true, 1, "1", "true", "yes"; false for anything else, "0" and "false" included. */
export function readFlag(value: unknown): boolean {
  if (typeof value === 'string') return ['1', 'true', 'yes'].includes(value.trim().toLowerCase());
  return value === true || value === 1;
}

/** JSON inside text, or the value itself where the service has already sent it as JSON. */
export function readJson(value: unknown): unknown {
  if (typeof value !== 'string') return value ?? undefined;
  try {
    return JSON.parse(value) as unknown;
  } catch {
    return undefined;
  }
}

export const readJsonFields = (value: unknown): Fields => readFields(readJson(value));

/** Anything but a list gives an empty list. */
export const readList = <T>(value: unknown, readItem: (item: unknown) => T): T[] =>
  Array.isArray(value) ? value.map(readItem) : [];

/** A list of texts, or of records that hold theirs under `key`; empty ones are left out. */
export const readTexts = (value: unknown, key = ''): string[] =>
  readList(value, (item) => readText(isFields(item) ? item[key] : item)).filter(Boolean);

/** How the known fields of a record are read. */
export type Readers<R> = { readonly [K in keyof R]?: (value: unknown) => R[K] };

/** The record with its known fields read: what isn't there stays missing, what isn't known stays as it came. */
export function readKnown<R>(fields: Fields, readers: Readers<R>): Fields {
  const record: Record<string, unknown> = { ...fields };
  for (const [name, read] of Object.entries<((value: unknown) => unknown) | undefined>(readers)) {
    if (name in fields) record[name] = read?.(fields[name]);
  }
  return record;
}

/** How every field of a record is read. What its reader leaves undefined stays missing. */
type FieldReaders<R> = { readonly [K in keyof R]-?: (value: unknown) => R[K] };

/** The reader of a record, sent as JSON or as its text: the named fields, whatever else came with them. */
export function recordOf<R extends object>(readers: FieldReaders<R>): (value: unknown) => R {
  const entries = Object.entries<(value: unknown) => unknown>(readers);
  return (value) => {
    const fields = readJsonFields(value);
    const record: Record<string, unknown> = {};
    for (const [name, read] of entries) {
      const field = read(fields[name]);
      if (field !== undefined) record[name] = field;
    }
    // Every field has its reader: the compiler has seen to that where the table stands.
    return record as R;
  };
}

/** The reader of a list, sent as JSON or as its text. */
export const listOf =
  <T>(readItem: (item: unknown) => T) =>
  (value: unknown): readonly T[] =>
    readList(readJson(value), (item) => readItem(item));

/** For a field that may be missing; null and an empty text say that it is. */
export const optional =
  <T>(read: (value: unknown) => T) =>
  (value: unknown): T | undefined =>
    (value ?? '') === '' ? undefined : read(value);

/** True where the service sends the thing itself, a date or a count in place of a flag. */
export const readPresence = (value: unknown): boolean =>
  isFields(value) || (Array.isArray(value) ? value.length > 0 : value === true || !['', '0', 'false'].includes(readId(value)));
