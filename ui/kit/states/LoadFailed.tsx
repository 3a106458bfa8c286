import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { STANDARD_ALERT } from '@/core/services/alerts/standardAlert';
import { SHIP_GREY } from '@/core/util/colors';
import { RetryListener } from '@/core/util/retrySignal';
import { HP2, WP4, WP60 } from '@/core/util/sizes';

import { Button } from '../buttons/Button';
import { MainButton } from '../buttons/MainButton';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../texts/Text';

import { EmptyV3 } from './EmptyV3';

const NOT_CONNECTED: PictureSource = require('@/assets/images/illNotConnected.png');

interface Props {
  onRetry: () => void;
  /** Adds a back button. Needed if the screen hides its header while the error message is shown. */
  onBack?: () => void;
  /** The message of the service, if it has refused the request. */
  message?: string;
  /** The default is the background of `EmptyV3`. */
  backgroundColor?: string;
  /** Shows a single line of text, without a picture. Use this if only a small part of the screen couldn't be loaded. */
  small?: boolean;
  /** The text in front of "Coba lagi" (Try again). Only shown if `small` is true. */
  text?: string;
}

/**
 * An error message with a retry button, for content that couldn't be loaded. Calls `onRetry` automatically when
 * the phone is online again.
 */
export const LoadFailed = ({ onRetry, onBack, message, backgroundColor, small, text = 'Gagal memuat.' }: Props) =>
  small ? (
    <Touchable onPress={onRetry} style={styles.line}>
      <Text centered size="mini" color={SHIP_GREY}>
        {text}{' '}
        <Text size="mini" weight={500} color={SHIP_GREY}>
          Coba lagi
        </Text>
      </Text>
      <RetryListener onRetry={onRetry} />
    </Touchable>
  ) : (
    <EmptyV3
      backgroundColor={backgroundColor}
      image={NOT_CONNECTED}
      title={STANDARD_ALERT.title}
      message={message || STANDARD_ALERT.text}
      actions={
        <View style={{ paddingTop: HP2 }}>
          <MainButton text="Coba lagi" onPress={onRetry} style={styles.retry} />
          <RetryListener onRetry={onRetry} />
          {onBack && (
            <Button
              text="Kembali"
              onPress={onBack}
              centered
              marginless
              width={WP60}
              shadow="none"
              textSize="mini"
              textColor={SHIP_GREY}
              backgroundColor="transparent"
            />
          )}
        </View>
      }
    />
  );

const styles = StyleSheet.create({
  line: { alignItems: 'center', paddingVertical: HP2, paddingHorizontal: WP4 },
  retry: { width: WP60 },
});
