const isObject = (value: unknown): value is object =>
  (typeof value === 'object' && value !== null) || typeof value === 'function';

/** Two records with the same fields and values, at any depth. Callbacks without fields of their own count as equal. */
export function isEqualObject(first: object, second: object): boolean {
  if (first === second) return true;
  if (first instanceof Date || second instanceof Date) {
    return first instanceof Date && second instanceof Date && Object.is(first.getTime(), second.getTime());
  }
  const others: ReadonlyMap<string, unknown> = new Map(Object.entries(second));
  const fields = Object.entries(first);
  return (
    fields.length === others.size &&
    fields.every(([name, value]: [string, unknown]) => {
      const other = others.get(name);
      if (isObject(value) && isObject(other)) return isEqualObject(value, other);
      return others.has(name) && Object.is(value, other);
    })
  );
}
