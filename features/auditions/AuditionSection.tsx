import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { WP2, WP405 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Text } from '@/ui/kit/texts/Text';
import { ExpandableHtml } from '@/ui/widgets/texts/ExpandableHtml';
import { HtmlText } from '@/ui/widgets/texts/HtmlText';

interface Props {
  title: string;
  children: ReactNode;
}

const htmlPropsOf = (html: string) =>
  ({ html: upperFirst(html.trim()), size: 'mini', lineHeight: WP405, color: SHIP_GREY }) as const;

/** A section with a heading on the page of an event or audition. */
export const AuditionSection = ({ title, children }: Props) => (
  <View style={styles.section}>
    <Text role="heading" size="small" weight={500} color={GUN_METAL}>
      {title}
    </Text>
    {children}
  </View>
);

/** The line height is chosen so that a collapsed description shows exactly five lines, without cutting through a line. */
export const AuditionHtml = ({ html }: { html: string }) => <HtmlText {...htmlPropsOf(html)} />;

/**
 * Shortens the text to a number of characters instead of a fixed height. With a larger system font, a fixed height would cut
 * through a line.
 */
export const ExpandableAuditionHtml = ({ html }: { html: string }) => (
  <ExpandableHtml {...htmlPropsOf(html)} cut={{ letters: 200 }} more="Selengkapnya" less="Tampilkan sedikit" />
);

const styles = StyleSheet.create({ section: { gap: WP2 } });
