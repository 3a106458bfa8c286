import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { GUN_METAL, RED_GOOGLE, SHIP_GREY } from '@/core/util/colors';
import { WP05, WP3, WP4, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import { explorePlaceholder } from './cards/explorePlaceholder';

interface Props {
  title: string;
  subtitle?: string;
  loading?: boolean;
  /** Called when the link beside the title is pressed. If undefined, there is no link. */
  onSeeAll?: () => void;
  /** The text of the link. The default is "Lihat Semua" (see all). */
  link?: string;
}

/** The heading of a section of a screen. It has its own horizontal padding. */
export function SectionHeading({ title, subtitle, loading, onSeeAll, link }: Props) {
  // If the member has enlarged the phone's font size, the texts may take two lines. If the font size is very large, the
  // link is shown below the texts.
  const { fontScale } = useWindowDimensions();
  const lines = fontScale > 1 ? 2 : 1;
  const isLinkBelow = fontScale > 1.4;
  if (loading) {
    const { header } = explorePlaceholder;
    return <Skeleton layout={subtitle ? header : header.slice(0, 1)} containerStyle={styles.heading} />;
  }
  const seeAll = onSeeAll && (
    <Touchable onPress={onSeeAll} accessibilityLabel={link ?? `Lihat Semua ${title}`}>
      <Text size="xmini" weight={400} color={RED_GOOGLE}>
        {link ?? 'Lihat Semua'}
      </Text>
    </Touchable>
  );
  return (
    <View style={styles.heading}>
      <View style={styles.row}>
        <Text
          role="heading"
          numberOfLines={lines}
          size="large"
          weight={500}
          lineHeight={WP6}
          color={GUN_METAL}
          style={styles.title}
        >
          {title}
        </Text>
        {!isLinkBelow && seeAll}
      </View>
      {subtitle ? (
        <Text numberOfLines={lines} size="xmini" lineHeight={WP4} color={SHIP_GREY} style={styles.subtitle}>
          {subtitle}
        </Text>
      ) : null}
      {isLinkBelow && seeAll}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: WP4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
  title: { flex: 1 },
  subtitle: { marginTop: WP05 },
});
