import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { STANDARD_ALERT } from '@/core/services/alerts/standardAlert';
import { SHIP_GREY } from '@/core/util/colors';
import { HP2, WP4, WP60 } from '@/core/util/sizes';

import { AuthButton } from '../buttons/AuthButton';
import { Button } from '../buttons/Button';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../texts/Text';
import { EmptyV3 } from './EmptyV3';
import { AutoRetry } from './AutoRetry';

const NOT_CONNECTED: PictureSource = require('@/assets/images/illNotConnected.png');

interface Props {
  onRetry: () => void;
  /** What a press does, if that isn't `onRetry` alone. */
  onPress?: () => void;
  /** The way back, for a screen that has no header of its own by now. */
  onBack?: () => void;
  /** What the service said, when it refused. */
  message?: string;
  full?: boolean;
  /** Otherwise that of an empty screen. */
  backgroundColor?: string;
  /** One line, for a part of a screen. */
  small?: boolean;
  /** What the line says before the way to another try. */
  text?: string;
}

/** In place of everything whose first load failed. The next try also comes by itself, when the phone is back online. */
export const LoadFailed = ({ onRetry, onPress = onRetry, onBack, message, full, backgroundColor, small, text = 'Gagal memuat.' }: Props) =>
  small ? (
    <Touchable onPress={onPress} style={styles.line}>
      <Text centered size="mini" color={SHIP_GREY}>
        {text} <Text size="mini" weight={500} color={SHIP_GREY}>Coba lagi</Text>
      </Text>
      <AutoRetry onRetry={onRetry} />
    </Touchable>
  ) : (
    <EmptyV3
      full={full}
      backgroundColor={backgroundColor}
      image={NOT_CONNECTED}
      title={STANDARD_ALERT.title}
      message={message || STANDARD_ALERT.text}
      actions={
        <View style={{ paddingTop: HP2 }}>
          <AuthButton text="Coba lagi" onPress={onPress} style={styles.retry} />
          <AutoRetry onRetry={onRetry} />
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
