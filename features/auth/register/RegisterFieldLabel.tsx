import { PALE_LIGHT_BLUE_TWO, SHIP_GREY } from '@/core/util/colors';
import { WP1 } from '@/core/util/sizes';
import type { FontSize } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** Several texts are joined with commas. */
  title: string | readonly string[];
  size?: FontSize;
  titleWeight?: number;
  titleColor?: string;
  /** Shown on the same line, after the title. */
  subtitle?: string;
  subtitleWeight?: number;
  subtitlecolor?: string;
  marginBottom?: number;
  lineHeight?: number;
}

/** A heading or a label on a registration page. */
export const RegisterFieldLabel = ({
  title,
  size = 'xmini',
  titleWeight = 400,
  titleColor = SHIP_GREY,
  subtitle,
  subtitleWeight = 300,
  subtitlecolor = PALE_LIGHT_BLUE_TWO,
  marginBottom = WP1,
  lineHeight,
}: Props) => (
  <Text size={size} weight={titleWeight} color={titleColor} lineHeight={lineHeight} style={{ marginBottom }}>
    {typeof title === 'string' ? title : title.join(', ')}
    {subtitle ? (
      <Text size={size} weight={subtitleWeight} color={subtitlecolor} lineHeight={lineHeight}>
        {` ${subtitle}`}
      </Text>
    ) : null}
  </Text>
);
