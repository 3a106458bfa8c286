import { array } from 'yup';

/** A yup schema for a list with at least one non-empty item. */
export const filledList = () =>
  array().test('min-1', 'Minimal 1 value', (list: readonly unknown[] | undefined) => (list ?? []).some(Boolean));
