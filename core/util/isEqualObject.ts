const isObject = (value: unknown): value is object =>
  (typeof value === 'object' && value !== null) || typeof value === 'function';

/** `parents` are the objects that contain `one`. */
function isSame(one: unknown, other: unknown, parents: readonly object[]): boolean {
  if (!isObject(one) || !isObject(other)) return Object.is(one, other);
  // If an object contains itself, it is one of its own `parents`. Without this check, the comparison would never end.
  if (one === other || parents.includes(one)) return true;
  if (one instanceof Date || other instanceof Date) {
    return one instanceof Date && other instanceof Date && Object.is(one.getTime(), other.getTime());
  }
  const fields: [string, unknown][] = Object.entries(one);
  const otherFields: ReadonlyMap<string, unknown> = new Map(Object.entries(other));
  const path = [...parents, one];
  return (
    fields.length === otherFields.size &&
    fields.every(([name, value]) => otherFields.has(name) && isSame(value, otherFields.get(name), path))
  );
}

/**
 * Returns true if both objects have the same fields and values, including nested ones.
 *
 * Functions are only compared by their properties, so a new callback doesn't count as a change. For example, a button may pass
 * a new callback to the same screen each time it is pressed.
 */
export const isEqualObject = (first: object, second: object): boolean => isSame(first, second, []);
