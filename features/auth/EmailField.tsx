import { AuthField } from './AuthField';
import type { AuthFieldProps } from './AuthField';

export const EmailField = (field: Omit<AuthFieldProps, 'label'>) => (
  <AuthField {...field} label="Email" placeholder="Tuliskan email" keyboardType="email-address" autoComplete="email" />
);
