const isObject = (value: unknown): value is object =>
  (typeof value === 'object' && value !== null) || typeof value === 'function';

function isSame(first: object, second: object, parents: readonly object[]): boolean {
  // If an object contains itself, it is one of its own `parents`. Without this check, the comparison would never end.
  if (first === second || parents.includes(first)) return true;
  if (first instanceof Date || second instanceof Date) {
    return first instanceof Date && second instanceof Date && Object.is(first.getTime(), second.getTime());
  }
  const others: ReadonlyMap<string, unknown> = new Map(Object.entries(second));
  const fields: [string, unknown][] = Object.entries(first);
  const path = [...parents, first];
  return (
    fields.length === others.size &&
    fields.every(([name, value]) => {
      const other = others.get(name);
      if (isObject(value) && isObject(other)) return isSame(value, other, path);
      return others.has(name) && Object.is(value, other);
    })
  );
}

/**
 * Returns true if both records have the same fields and values, including nested ones. Two functions count as equal even if
 * their code differs, because only their properties are compared.
 */
export const isEqualObject = (first: object, second: object): boolean => isSame(first, second, []);
