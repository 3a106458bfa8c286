/**
 * A field's `maxLength`. Texts that were brought along from elsewhere may be longer than its limit, and stay whole: Android
 * would cut them off at the first edit.
 */
export const safeMaxLength = (limit: number, text: string): number => Math.max(limit, text.length);
