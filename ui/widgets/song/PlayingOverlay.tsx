import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { SoundStatus } from '@/core/platform/soundStatus';
import { BLACK50, WHITE } from '@/core/util/colors';
import { Icon } from '@/ui/kit/pictures/Icon';

/** Over a song's cover: it can be paused now, or is still on its way. */
export function PlayingOverlay({ playback: { isBuffering, isPlaying } }: { playback: Pick<SoundStatus, 'isBuffering' | 'isPlaying'> }) {
  if (!isBuffering && !isPlaying) return null;
  return (
    <View style={styles.layer}>
      {isBuffering ? (
        <ActivityIndicator size="small" color={WHITE} />
      ) : (
        <Icon centered type="MaterialCommunityIcons" name="pause-circle" size="huge" color={WHITE} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BLACK50,
  },
});
