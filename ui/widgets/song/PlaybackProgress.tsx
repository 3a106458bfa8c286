import { StyleSheet, View } from 'react-native';

import { PALE_BLUE, REDDISH, SHIP_GREY_CALM } from '@/core/util/colors';
import { getTime } from '@/core/util/getTime';
import { WP05, WP1, WP10, WP305 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

const PLAYING = require('@/assets/icons/icPlaying.png');

/**
 * Shows a time such as "03:05". It always has the width of the invisible text "00:00", so that the progress bar doesn't move
 * when the time changes.
 */
function Time({ millis }: { millis: number }) {
  const time = getTime(millis);
  return (
    <View>
      <Text aria-hidden size="xmini" style={styles.spacer}>
        {time.replace(/\d/g, '0')}
      </Text>
      <Text size="xmini" color={SHIP_GREY_CALM} style={styles.time}>
        {time}
      </Text>
    </View>
  );
}

interface Props {
  positionMillis: number;
  durationMillis: number;
}

/** Shows the playback position of a song as a bar and in numbers. */
export function PlaybackProgress({ positionMillis, durationMillis }: Props) {
  const part = durationMillis > 0 ? Math.min(positionMillis / durationMillis, 1) : 0;
  return (
    <View style={styles.line}>
      <Image source={PLAYING} size={WP305} />
      <Time millis={positionMillis} />
      <View style={styles.bar}>
        <View style={[styles.played, { width: `${part * 100}%` }]} />
      </View>
      <Time millis={durationMillis} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
  spacer: { opacity: 0 },
  time: { position: 'absolute', left: 0, right: 0, textAlign: 'center' },
  bar: { width: WP10, height: WP05, borderRadius: WP05, backgroundColor: PALE_BLUE, overflow: 'hidden' },
  played: { height: '100%', backgroundColor: REDDISH },
});
