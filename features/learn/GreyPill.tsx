import { PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import { Badge } from '@/ui/kit/layout/Badge';

/** A small grey label for the name of a category or the word "Premium". */
export const GreyPill = ({ text }: { text?: string }) => (
  <Badge color={PALE_GREY} textColor={SHIP_GREY} textSize="tiny">
    {text}
  </Badge>
);
