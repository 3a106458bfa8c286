/**
 * Returns the `maxLength` for a field whose text may already be longer than the limit. With a lower `maxLength`, Android
 * would cut off the text at the first change. `InputTextLight` calls this function itself.
 */
export const safeMaxLength = (limit: number, text: string): number => Math.max(limit, text.length);
