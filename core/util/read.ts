// The service sends many numbers, flags and lists as text, such as "12", "0" and "[]". These functions convert them to the
// right types. The files in `core/api/records/` combine these functions into readers for whole records.

export type Fields = Readonly<Record<string, unknown>>;

/** Ids are always strings in the app, so that they can be compared. */
export type Id = string;

export const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null && !Array.isArray(value);

export const readFields = (value: unknown): Fields => (isFields(value) ? value : {});

export function readText(value: unknown, fallback = ''): string {
  if (typeof value === 'string') return value;
  return typeof value === 'number' && Number.isFinite(value) ? String(value) : fallback;
}

/**
 * Returns '' for a missing date. Databases write "0000-00-00 00:00:00" in this case, which dayjs would read as a date in
 * 1899.
 */
export const readDateText = (value: unknown): string => readText(value).replace(/^0000-.*/, '');

export const readId = (value: unknown): Id => readText(value).trim();

export function readNumber(value: unknown, fallback = 0): number {
  if (typeof value === 'boolean') return value ? 1 : 0;
  if (typeof value === 'string' && value.trim() === '') return fallback;
  const number = typeof value === 'string' || typeof value === 'number' ? Number(value) : NaN;
  return Number.isFinite(number) ? number : fallback;
}

/** Returns `undefined` if the value isn't a number. */
export function readOptionalNumber(value: unknown): number | undefined {
  const number = readNumber(value, NaN);
  return Number.isNaN(number) ? undefined : number;
}

export function readFlag(value: unknown): boolean {
  if (typeof value === 'string') return ['1', 'true', 'yes'].includes(value.trim().toLowerCase());
  return value === true || value === 1;
}

/**
 * Parses JSON text. Returns undefined for null and for invalid JSON. Returns all values that aren't text unchanged, because
 * the service sends some fields either as JSON text or as parsed JSON.
 */
export function readJson(value: unknown): unknown {
  if (typeof value !== 'string') return value ?? undefined;
  try {
    return JSON.parse(value) as unknown;
  } catch {
    return undefined;
  }
}

export const readJsonFields = (value: unknown): Fields => readFields(readJson(value));

/**
 * Returns true for a list. Services written in PHP send some lists as `{"0": …, "2": …}`, for example after they have removed an
 * item.
 */
const isList = (value: unknown): value is object =>
  Array.isArray(value) || (isFields(value) && Object.keys(value).every((key) => /^\d+$/.test(key)));

/** Returns an empty list if the value isn't a list. */
export const readList = <T>(value: unknown, readItem: (item: unknown) => T): T[] =>
  isList(value) ? Object.values(value).map((item: unknown) => readItem(item)) : [];

/** Like `readList`, but the service may also send a single record in place of the list. */
export const readOneOrMore = <T>(value: unknown, readItem: (item: unknown) => T): T[] =>
  isFields(value) && !isList(value) ? [readItem(value)] : readList(value, readItem);

/** Reads a list of texts, or of records that contain the text in the field `key`. Empty texts are left out. */
export const readTexts = (value: unknown, key = ''): string[] =>
  readList(value, (item) => readText(isFields(item) ? item[key] : item)).filter(Boolean);

/** Readers for the known fields of a record. */
export type Readers<R> = { readonly [K in keyof R]?: (value: unknown) => R[K] };

/** Converts the known fields of a record. Missing fields stay missing, and unknown fields stay unchanged. */
export function readKnown<R>(fields: Fields, readers: Readers<R>): Fields {
  const record: Record<string, unknown> = { ...fields };
  for (const [name, read] of Object.entries<((value: unknown) => unknown) | undefined>(readers)) {
    if (name in fields) record[name] = read?.(fields[name]);
  }
  return record;
}

/** Readers for all fields of a record. If a reader returns undefined, the field is left out. */
type FieldReaders<R> = { readonly [K in keyof R]-?: (value: unknown) => R[K] };

/**
 * Returns a reader for a record, which the service may send as an object or as JSON text. The result contains only the
 * fields that have a reader.
 */
export function recordOf<R extends object>(readers: FieldReaders<R>): (value: unknown) => R {
  const entries = Object.entries<(value: unknown) => unknown>(readers);
  return (value) => {
    const fields = readJsonFields(value);
    const record: Record<string, unknown> = {};
    for (const [name, read] of entries) {
      const field = read(fields[name]);
      if (field !== undefined) record[name] = field;
    }
    // This cast is safe: `readers` has a reader for every field, and only readers of optional fields may return undefined.
    return record as R;
  };
}

/** Returns a reader for a list, which the service may send as a list or as JSON text. */
export const listOf =
  <T>(readItem: (item: unknown) => T) =>
  (value: unknown): readonly T[] =>
    readList(readJson(value), readItem);

/** Returns a reader for an optional field. This reader converts null and '' to undefined. */
export const optional =
  <T>(read: (value: unknown) => T) =>
  (value: unknown): T | undefined =>
    (value ?? '') === '' ? undefined : read(value);

/**
 * Reads a flag for which the service may send a record, a date or a count instead of true. Returns false for empty values, 0
 * and false.
 */
export const readPresence = (value: unknown): boolean =>
  isFields(value) || (Array.isArray(value) ? value.length > 0 : value === true || !['', '0', 'false'].includes(readId(value)));
