import type { Id } from './read';

/** Returns the member's id, which is the last part of a profile link. */
export const getUserIdFromLink = (link: string): Id => link.slice(link.lastIndexOf('/') + 1);
