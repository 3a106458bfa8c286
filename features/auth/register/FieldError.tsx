import { LIPSTICK_TWO } from '@/core/util/colors';
import { Text } from '@/ui/kit/Text';

/** What is wrong with a field, under it. */
export const FieldError = ({ children }: { children: string }) => (
  <Text size="tiny" color={LIPSTICK_TWO}>
    {children}
  </Text>
);
