import { upperFirst } from './upperFirst';

/** What a member is called in a sentence. */
export const firstName = (fullName: string): string => upperFirst(fullName.trim().split(/\s+/)[0] ?? '');
