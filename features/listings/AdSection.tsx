import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { NamedLink } from '@/core/api/records/adAdditionalData';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { GREY, GUN_METAL, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP30, WP4, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';
import { HtmlText } from '@/ui/widgets/texts/HtmlText';

interface SectionProps {
  title?: string;
  /** Shows the section as a separate white card. Artist pages use this, because their background is grey. */
  isCard?: boolean;
  children?: ReactNode;
}

export const AdSection = ({ title, isCard, children }: SectionProps) => (
  <View style={[styles.section, isCard && styles.card]}>
    {title ? (
      <Text role="heading" size="small" weight={500} color={GUN_METAL}>
        {title}
      </Text>
    ) : null}
    {children}
  </View>
);

interface DetailProps {
  label?: string;
  icon?: string;
  children?: string;
  isUnderlined?: boolean;
  onPress?: () => void;
}

/** One detail of a listing, with a label or an icon before it. Renders nothing if the text is missing. */
export function AdDetail({ label, icon, children, isUnderlined, onPress }: DetailProps) {
  if (!children) return null;
  const content = (
    <>
      {icon ? <Icon centered type="MaterialCommunityIcons" name={icon} size="small" color={GREY} /> : null}
      {label ? (
        <>
          <Text maxFontSizeMultiplier={1.5} size="mini" color={GREY} style={styles.label}>
            {label}
          </Text>
          <Text size="mini" color={GREY}>
            :
          </Text>
        </>
      ) : null}
      <Text size="mini" color={GREY} style={[styles.value, isUnderlined && styles.underlined]}>
        {children}
      </Text>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable gap={WP2} onPress={onPress} style={styles.row}>
      {content}
    </Touchable>
  );
}

/** Returns a function that opens the link of a place, or `undefined` if the place has no link. */
export const placePress = (place: NamedLink | undefined) =>
  place?.link ? () => NavigateToInternalBrowser({ url: place.link }) : undefined;

interface HtmlProps {
  html: string | undefined;
  onLinkPress: (url: string) => void;
}

/** An HTML text of a listing, in the style that all listings share. */
export const AdHtml = ({ html, onLinkPress }: HtmlProps) =>
  html ? <HtmlText html={html} size="mini" color={GREY} lineHeight={WP5 + 1} onLinkPress={onLinkPress} /> : null;

/** A section that consists of one HTML text. Renders nothing if the text is missing. */
export const AdTextSection = ({ html, onLinkPress, ...section }: HtmlProps & Omit<SectionProps, 'children'>) =>
  html ? (
    <AdSection {...section}>
      <AdHtml html={html} onLinkPress={onLinkPress} />
    </AdSection>
  ) : null;

const styles = StyleSheet.create({
  section: { gap: WP2, paddingHorizontal: WP4, paddingVertical: WP4 },
  card: { marginBottom: WP2, backgroundColor: WHITE },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: WP2, paddingVertical: WP1 },
  label: { width: WP30 - WP4 },
  value: { flex: 1 },
  underlined: { textDecorationLine: 'underline' },
});
