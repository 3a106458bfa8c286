import { array } from 'yup';

/** For a form's schema: a list in which something stands. */
export const filledList = () =>
  array().test('min-1', 'Minimal 1 value', (list: readonly unknown[] | undefined) => (list ?? []).some(Boolean));
