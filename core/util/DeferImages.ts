import { createContext } from 'react';

/** Whether what stands inside is too far away for its pictures to be fetched. Browsers fetch theirs by themselves, in time. */
export const DeferImages = createContext(false);
