/*
 * Lays out a question, optional content below it and a row with a decline and a confirm button. It
 * holds no state and closes nothing itself: each press goes straight to the caller's handler.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GREY, WHITE } from '@/core/util/colors';
import { WP4, WP6 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  question: string;
  backgroundColor?: string;
  /** The background colour of the "No, Thanks" button. */
  declineColor?: string;
  onDecline: () => void;
  /**
   * The button is disabled only if `isEnabled` is exactly false, so leaving it out keeps the
   * button enabled.
   */
  confirm: { text: string; isEnabled?: boolean; onPress: () => void };
  children?: ReactNode;
}

/** A box with a question and two buttons at its bottom edge. */
export const FeedbackDialog = ({
  question,
  backgroundColor = WHITE,
  declineColor = WHITE,
  onDecline,
  confirm,
  children,
}: Props) => (
  <View style={[styles.box, { backgroundColor }]}>
    <View style={styles.body}>
      <Text centered size="slight" weight={600} color={GREY}>
        {question}
      </Text>
      {children}
    </View>
    <View style={styles.buttons}>
      <Button {...BUTTON} text="No, Thanks" backgroundColor={declineColor} onPress={onDecline} />
      <Button {...BUTTON} velumo text={confirm.text} disable={confirm.isEnabled === false} onPress={confirm.onPress} />
    </View>
  </View>
);

/**
 * The box clips its content, so the square buttons follow its rounded bottom corners.
 */
const styles = StyleSheet.create({
  box: { width: '100%', borderRadius: 15, overflow: 'hidden' },
  body: { gap: WP4, paddingHorizontal: WP4, paddingVertical: WP6 },
  buttons: { flexDirection: 'row' },
  button: { flex: 1 },
});

/**
 * Must stay below `styles`: `styles.button` is read while the module loads, and a `const` can't be
 * read before its declaration.
 */
const BUTTON = { centered: true, marginless: true, radius: 0, shadow: 'none', textSize: 'mini', style: styles.button } as const;
