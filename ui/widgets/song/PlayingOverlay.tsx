import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { SoundStatus } from '@/core/platform/soundStatus';
import { registerPauseButton } from '@/core/services/toggleSong';
import { BLACK50, WHITE } from '@/core/util/colors';
import { Icon } from '@/ui/kit/pictures/Icon';

/** Covers the picture of a song with a pause icon while the song is playing, or with a spinner while it is loading. */
export function PlayingOverlay({
  playback: { isBuffering, isPlaying },
}: {
  playback: Pick<SoundStatus, 'isBuffering' | 'isPlaying'>;
}) {
  const isActive = isBuffering || isPlaying;
  const screenKey = useContext(NavigationRouteContext)?.key;
  // Register this screen as one on which the member can pause the song. Without this, the song would stop when the member
  // opens this screen.
  useEffect(() => (isActive && screenKey ? registerPauseButton(screenKey) : undefined), [isActive, screenKey]);
  if (!isActive) return null;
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
