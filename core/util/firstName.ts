import { upperFirst } from './upperFirst';

/** Returns the first word of a member's full name, for use in sentences. */
export const firstName = (fullName: string): string => upperFirst(fullName.trim().split(/\s+/)[0] ?? '');
