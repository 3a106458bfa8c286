import { isFields } from '@/core/util/read';

/**
 * The real service sends these fields as numbers in the responses of some paths, and as texts in the responses of others. The
 * local service does the same, so that tests find screens that don't convert such a value. In the responses of one path, a
 * field always has the same type.
 */
const MIXED_FIELDS = /^(id|id_\w+|total_\w+|followed_by|is_liked|is_premium|day_left)$/;
const INTEGER = /^(0|[1-9]\d{0,8})$/;

function isTextFor(path: string, name: string): boolean {
  let sum = 0;
  for (const character of path + name) sum = (sum * 31 + character.charCodeAt(0)) % 9973;
  return sum % 2 === 0;
}

export function mixFieldTypes(path: string, value: unknown): unknown {
  if (Array.isArray(value)) return value.map((item) => mixFieldTypes(path, item));
  if (!isFields(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, item]) => {
      const isInteger = (typeof item === 'string' || typeof item === 'number') && INTEGER.test(String(item));
      if (isInteger && MIXED_FIELDS.test(name)) return [name, isTextFor(path, name) ? String(item) : Number(item)];
      return [name, mixFieldTypes(path, item)];
    }),
  );
}
