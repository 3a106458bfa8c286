import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { SoundStatus } from '@/core/platform/soundStatus';
import { WHITE, WHITE30 } from '@/core/util/colors';
import { getTime } from '@/core/util/getTime';
import { WP10, WP15, WP2, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Slider } from '@/ui/kit/fields/Slider';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  playback: SoundStatus;
  isLoading: boolean;
  onToggle: () => void;
  onPrevious: () => void;
  onNext: () => void;
  /** Called with the number of milliseconds to skip. The number is negative for skipping back. */
  onSkip: (by: number) => void;
  /** Called repeatedly while the slider is being moved. */
  onSlide: (positionMillis: number) => void;
  /** Called once when the slider is released. */
  onSlid: () => void;
}

const SKIP_MS = 10_000;
const STEPS = 500;

interface ButtonProps {
  icon: string;
  name: string;
  size?: number;
  onPress: () => void;
}

const ControlButton = ({ icon, name, size = WP8, onPress }: ButtonProps) => (
  <Touchable isRepeatable accessibilityLabel={name} onPress={onPress}>
    <Icon centered type="MaterialCommunityIcons" name={icon} size={size} color={WHITE} />
  </Touchable>
);

const Time = ({ millis }: { millis: number }) => (
  <Text centered size="xmini" color={WHITE} style={styles.time}>
    {getTime(millis)}
  </Text>
);

/** Shows the position in an episode, and the controls for playing, pausing and seeking. */
export function PlayerControls({ playback, isLoading, onToggle, onPrevious, onNext, onSkip, onSlide, onSlid }: Props) {
  const { durationMillis, isPlaying, positionMillis } = playback;
  return (
    <View>
      <View style={styles.line}>
        <Time millis={positionMillis} />
        <Slider
          value={durationMillis > 0 ? Math.floor((positionMillis / durationMillis) * STEPS) : 0}
          maximumValue={durationMillis > 0 ? STEPS : 0}
          onValueChange={(step) => onSlide((step / STEPS) * durationMillis)}
          onSlidingComplete={onSlid}
          maximumTrackTintColor={WHITE30}
          accessibilityLabel="Posisi episode"
          valueText={getTime(positionMillis)}
          style={styles.slider}
        />
        <Time millis={durationMillis} />
      </View>
      <View style={styles.buttons}>
        <ControlButton icon="skip-previous" name="Sebelumnya" onPress={onPrevious} />
        <ControlButton icon="rewind-10" name="Mundur 10 detik" onPress={() => onSkip(-SKIP_MS)} />
        <View style={styles.main}>
          {isLoading ? (
            <ActivityIndicator size="large" color={WHITE} accessibilityLabel="Memuat" />
          ) : (
            <ControlButton
              icon={isPlaying ? 'pause-circle' : 'play-circle'}
              name={isPlaying ? 'Jeda' : 'Putar'}
              size={WP15}
              onPress={onToggle}
            />
          )}
        </View>
        <ControlButton icon="fast-forward-10" name="Maju 10 detik" onPress={() => onSkip(SKIP_MS)} />
        <ControlButton icon="skip-next" name="Berikutnya" onPress={onNext} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: WP2 },
  // All digits have the same width, so that the slider doesn't move when the time changes.
  time: { minWidth: WP10, fontVariant: ['tabular-nums'] },
  slider: { flex: 1 },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  main: { width: WP15, height: WP15, justifyContent: 'center' },
});
