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

const htmlPropsOf = (html: string) => ({ html: upperFirst(html.trim()), size: 'mini', lineHeight: WP405, color: SHIP_GREY }) as const;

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
export const AuditionHtml = ({ html }: { html: string }) => <HtmlText {...htmlPropsOf(html)} />;

/** Cut after so many letters: where the phone enlarges them, a height would cut a line through. */
export const ExpandableAuditionHtml = ({ html }: { html: string }) => (
  <ExpandableHtml {...htmlPropsOf(html)} cut={{ letters: 200 }} more="Selengkapnya" less="Tampilkan sedikit" />
);

const styles = StyleSheet.create({ section: { gap: WP2 } });
