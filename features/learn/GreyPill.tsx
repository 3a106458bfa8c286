import { PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import { Badge } from '@/ui/kit/layout/Badge';

/** The name of a category, or that something is for paying members. */
export const GreyPill = ({ text }: { text?: string }) => (
  <Badge color={PALE_GREY} textColor={SHIP_GREY} textSize="tiny">
    {text}
  </Badge>
);
