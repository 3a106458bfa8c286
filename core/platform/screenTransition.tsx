import type { ReactNode } from 'react';

/** On phones the navigator itself slides a new screen in. */
export const ScreenTransition = ({ children }: { children: ReactNode }) => children;
