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

/** A part of what a listing says about itself, under its heading. */
export const AuditionSection = ({ title, children }: Props) => (
  <View style={styles.section}>
    <Text role="heading" size="small" weight={500} color={GUN_METAL}>
      {title}
    </Text>
    {children}
  </View>
);

/** Five of its lines are as high as a folded description, so that none is cut through. */
export const AuditionHtml = ({ html }: { html: string }) => (
  <HtmlText html={upperFirst(html.trim())} size="mini" lineHeight={WP405} color={SHIP_GREY} />
);

const styles = StyleSheet.create({ section: { gap: WP2 } });
