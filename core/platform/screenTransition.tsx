import type { ReactNode } from 'react';

/** On phones, the navigator itself animates a new screen. */
export const ScreenTransition = ({ children }: { children: ReactNode }) => children;
