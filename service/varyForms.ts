import { isFields } from '@/core/util/read';

/** Fields that are numbers in the responses of some paths, and texts in the responses of others. */
const MIXED_FIELDS = /^(id|id_\w+|total_\w+|followed_by|is_liked|is_premium|day_left)$/;
const INTEGER = /^(0|[1-9]\d{0,8})$/;

/** The forms of a missing value. `undefined` leaves out the field. */
const MISSING = [null, '', undefined];

function hash(text: string): number {
  let sum = 0;
  for (const character of text) sum = (sum * 31 + character.charCodeAt(0)) % 9973;
  return sum;
}

/**
 * Changes the form of some values, because the real service sends the same value in different forms. So tests find screens that
 * rely on one form. In the responses of one path, a field always has the same form.
 */
export function varyForms(path: string, value: unknown): unknown {
  if (Array.isArray(value)) return value.map((item) => varyForms(path, item));
  if (!isFields(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, item]) => {
      if (item === null || item === '') return [name, MISSING[hash(path) % MISSING.length]];
      const isInteger = (typeof item === 'string' || typeof item === 'number') && INTEGER.test(String(item));
      if (isInteger && MIXED_FIELDS.test(name)) return [name, hash(path + name) % 2 ? Number(item) : String(item)];
      return [name, varyForms(path, item)];
    }),
  );
}
