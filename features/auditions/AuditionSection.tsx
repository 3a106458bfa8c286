import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { WP2, WP405 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Text } from '@/ui/kit/texts/Text';
import { HtmlText } from '@/ui/widgets/texts/HtmlText';

interface Props {
  title: string;
  children: ReactNode;
}

/**
 * The line height is a fifth of `COLLAPSED_HEIGHT` in `EventAuditionDetail`. So a collapsed description shows exactly five
 * lines, without cutting through a line.
 */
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

export const AuditionHtml = ({ html }: { html: string }) => <HtmlText {...htmlPropsOf(html)} />;

const styles = StyleSheet.create({ section: { gap: WP2 } });
