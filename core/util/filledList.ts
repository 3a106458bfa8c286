import { array } from 'yup';

/** A yup schema for a list with at least one non-empty item. */
export const filledList = (message = 'Minimal 1 value') =>
  array().test('min-1', message, (list: readonly unknown[] | undefined) => (list ?? []).some(Boolean));
