import type { ReactNode } from 'react';

/** Adds no animation on phones, because the navigator already animates new screens there. */
export const ScreenTransition = ({ children }: { children: ReactNode }) => children;
