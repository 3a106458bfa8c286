import { createContext } from 'react';

/**
 * True for content that is too far down the page for its pictures to be loaded yet. Browsers ignore this value, because they
 * defer pictures by themselves.
 */
export const DeferImages = createContext(false);
