import { subscribe } from '@/core/util/subscribe';

/** One object for each unsaved input, because a screen can contain several. */
const unsavedInputs = new Set<{ routeKey: string | undefined }>();

/**
 * Registers unsaved input on the screen with this route key. Returns a function that must be called when the input was sent or
 * deleted.
 */
export const markUnsavedInput = (routeKey: string | undefined): (() => void) => subscribe(unsavedInputs, { routeKey });

/** Returns true if the screen with this route key contains unsaved input. */
export const hasUnsavedInput = (key: string | undefined): boolean => [...unsavedInputs].some(({ routeKey }) => routeKey === key);
