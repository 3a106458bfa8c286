import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, RED_GOOGLE, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP3, WP4, WP6 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** The selected file, or a placeholder for it. */
  children: ReactNode;
  title?: string;
  text?: string;
  button: { text: string; onPress: () => void };
  /** The reason why the last selected file was rejected. */
  error?: string | false;
  hint?: string;
  /** A link that is shown instead of `hint`, e.g. for selecting another file. */
  link?: { text: string; onPress: () => void };
}

/** The step of a form in which the member selects a file. */
export const UploadStep = ({ children, title, text, button, error, hint, link }: Props) => (
  <View style={styles.step}>
    {children}
    {(title || text) && (
      <View style={styles.texts}>
        {title && (
          <Text centered weight={500} color={GUN_METAL}>
            {title}
          </Text>
        )}
        {text && (
          <Text centered numberOfLines={3} size="mini" color={SHIP_GREY}>
            {text}
          </Text>
        )}
      </View>
    )}
    <MainButton text={button.text} onPress={button.onPress} style={styles.button} />
    {error && (
      <LiveRegion>
        <Text centered size="xmini" color={RED_GOOGLE}>
          {error}
        </Text>
      </LiveRegion>
    )}
    {link ? (
      <Touchable onPress={link.onPress} style={styles.link}>
        <Text centered size="mini" weight={500} color={SHIP_GREY}>
          {link.text}
        </Text>
      </Touchable>
    ) : (
      <Text centered size="xmini" color={SHIP_GREY}>
        {hint}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  step: { alignItems: 'center', gap: WP4 },
  texts: { alignSelf: 'stretch', gap: WP1, marginTop: WP3 },
  button: { alignSelf: 'stretch' },
  link: { paddingHorizontal: WP6 },
});
