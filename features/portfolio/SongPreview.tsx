import { StyleSheet, View } from 'react-native';

import type { PickedDocument } from '@/core/platform/documents';
import type { PictureSource } from '@/core/platform/picture';
import { GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { formatBytes } from '@/core/util/formatBytes';
import { WP1, WP100, WP3, WP5 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Loader } from '@/ui/kit/states/Loader';
import { Text } from '@/ui/kit/texts/Text';
import { PlaybackProgress } from '@/ui/widgets/song/PlaybackProgress';
import { Player } from '@/ui/widgets/song/Player';

const BANNER: PictureSource = require('@/assets/images/songBanner.png');
const BANNER_WIDTH = WP100 - 2 * WP5;

/** Plays the selected file, so that the member can check it before publishing. */
export const SongPreview = ({ file, isHidden }: { file: PickedDocument; isHidden: boolean }) => (
  <Player songUrl={file.uri} isHidden={isHidden}>
    {({ isLoading, isPlaying, playbackInstanceDuration: duration, playbackInstancePosition: position, toggle }) => (
      <View style={styles.preview}>
        <View>
          <Image source={BANNER} size={BANNER_WIDTH} aspectRatio={2} imageStyle={styles.banner} />
          <View style={styles.control}>
            {isLoading ? (
              <Loader isLoading size="mini" />
            ) : (
              <Icon
                centered
                type="MaterialCommunityIcons"
                name={isPlaying ? 'pause' : 'play'}
                size="large"
                color={WHITE}
                background="dark-circle"
                accessibilityLabel={isPlaying ? 'Jeda' : 'Putar'}
                onPress={() => void toggle()}
              />
            )}
          </View>
        </View>
        <Text centered numberOfLines={1} weight={500} color={GUN_METAL} style={styles.name}>
          {file.name}
        </Text>
        {isPlaying && position && duration ? (
          <PlaybackProgress positionMillis={position} durationMillis={duration} />
        ) : (
          <Text centered size="mini" color={SHIP_GREY}>
            {formatBytes(file.size, true)}
          </Text>
        )}
      </View>
    )}
  </Player>
);

const styles = StyleSheet.create({
  preview: { alignItems: 'center', gap: WP1 },
  banner: { borderRadius: 12, marginBottom: WP3 },
  name: { maxWidth: BANNER_WIDTH },
  control: { position: 'absolute', top: 0, right: 0, bottom: WP3, left: 0, alignItems: 'center', justifyContent: 'center' },
});
