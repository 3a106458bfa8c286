import type { Id } from './read';

/** Links to a member's profile end in the member's id. */
export const getUserIdFromLink = (link: string): Id => link.slice(link.lastIndexOf('/') + 1);
