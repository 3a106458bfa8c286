import { useState } from 'react';
import type { ReactNode } from 'react';

interface Props<V> {
  first: V;
  children: (value: V, set: (value: V) => void) => ReactNode;
}

/** Holds the value of a controlled component, as a screen would do in the app. */
export function WithState<V>({ first, children }: Props<V>) {
  const [value, setValue] = useState(first);
  return children(value, (next) => setValue(() => next));
}
