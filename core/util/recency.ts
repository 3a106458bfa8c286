const positions = new WeakMap<object, number>();
let count = 0;

/** Marks an object as newer than all objects that were marked before, and returns it. */
export function markAsNewest<T extends object>(value: T): T {
  count += 1;
  positions.set(value, count);
  return value;
}

/** Returns true if `one` was marked after `other`. Objects that were never marked are older than all others. */
export const isNewer = (one: object, other: object): boolean => (positions.get(one) ?? 0) > (positions.get(other) ?? 0);
