import { useState } from 'react';
import type { ReactNode } from 'react';

interface Props<V> {
  first: V;
  children: (value: V, set: (value: V) => void) => ReactNode;
}

/** Stands for the screen that owns the value of a part. */
export function WithState<V>({ first, children }: Props<V>) {
  const [value, setValue] = useState(first);
  return children(value, (next) => setValue(() => next));
}
