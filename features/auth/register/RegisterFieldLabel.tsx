import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP4 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  title: string;
  /** Shown on the same line, after the title. */
  subtitle?: string;
  isHeading?: boolean;
}

/** A heading or a label on a registration page. */
export const RegisterFieldLabel = ({ title, subtitle, isHeading = false }: Props) => (
  <Text
    size="xmini"
    weight={isHeading ? 600 : 400}
    color={isHeading ? GUN_METAL : SHIP_GREY}
    style={{ marginBottom: isHeading ? WP4 : WP1 }}
  >
    {title}
    {subtitle ? (
      <Text size="xmini" weight={300} color={SHIP_GREY}>
        {` ${subtitle}`}
      </Text>
    ) : null}
  </Text>
);
