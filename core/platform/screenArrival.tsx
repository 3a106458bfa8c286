import type { ReactNode } from 'react';

/** On phones the navigator itself slides a new screen in. */
export const ScreenArrival = ({ children }: { children: ReactNode }) => children;
