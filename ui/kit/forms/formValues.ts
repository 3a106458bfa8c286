import { isFields } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

/** Returns a copy of `values` with a new value for `key`. The key can be a path such as "profileSocialMedia.instagram". */
export function withValue<T extends object>(values: T, key: string, value: unknown): T {
  const [name = '', ...rest] = key.split('.');
  const inner: unknown = (values as Fields)[name];
  return { ...values, [name]: rest.length ? withValue(isFields(inner) ? inner : {}, rest.join('.'), value) : value };
}

export function valueOf(values: object, key: string): unknown {
  return key.split('.').reduce<unknown>((inner, name) => (isFields(inner) ? inner[name] : undefined), values);
}

/** Returns a copy of the list with `value` at `index`. Without an index, `value` is added at the end. */
export function withItem(list: unknown, value: unknown, index?: number): readonly unknown[] {
  const items: readonly unknown[] = Array.isArray(list) ? list : [];
  if (index === undefined) return [...items, value];
  const changed = [...items];
  changed[index] = value;
  return changed;
}
