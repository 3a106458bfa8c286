import { StyleSheet, View } from 'react-native';

import type { AdSong } from '@/core/api/records/adAdditionalData';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { GREY, GUN_METAL, REDDISH } from '@/core/util/colors';
import { getTime } from '@/core/util/getTime';
import { WP1, WP10, WP2, WP3, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Slider } from '@/ui/kit/fields/Slider';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';
import { ProfileCardWork } from '@/ui/widgets/portfolio/ProfileCardWork';
import { Player } from '@/ui/widgets/song/Player';
import type { PlayerRenderProps } from '@/ui/widgets/song/Player';

function PlayToggle({ song: { image: picture, link, name }, player }: { song: AdSong; player: PlayerRenderProps }) {
  const isCurrent = player.songUrl === link;
  if (isCurrent && player.isLoading) return <Image spinning source={require('@/assets/icons/ic_loading.png')} size={WP8} />;
  const isPlaying = isCurrent && player.isPlaying;
  return (
    <Icon
      centered
      type="MaterialCommunityIcons"
      name={isPlaying ? 'pause-circle' : 'play-circle'}
      size={WP8}
      color={REDDISH}
      accessibilityLabel={`${isPlaying ? 'Jeda' : 'Putar'} ${name}`}
      onPress={() => void (isCurrent ? player.toggle() : player.changeAndPlay(link, { title: name, picture }))}
    />
  );
}

function SongDetails({ song, player }: { song: AdSong; player: PlayerRenderProps }) {
  const isCurrent = player.songUrl === song.link;
  const position = (isCurrent && player.playbackInstancePosition) || 0;
  return (
    <View style={styles.details}>
      {song.in_app_player && (
        <Slider
          accessibilityLabel={`Posisi ${song.name}`}
          value={position}
          valueText={getTime(position)}
          maximumValue={(isCurrent && player.playbackInstanceDuration) || 0}
          onValueChange={() => player.toggleSliding(true)}
          onSlidingComplete={(millis) => {
            player.toggleSliding(false);
            void player.onChangeMillis(millis);
          }}
        />
      )}
      <Text size="xmini" color={GREY}>
        {song.description || 'No description'}
      </Text>
    </View>
  );
}

/** An artist's songs. Some songs play in the app, the others open as a web page. */
export const BandSongs = ({ songs }: { songs: readonly AdSong[] }) => (
  <Player>
    {(player) => (
      <ProfileCardWork
        header="Songs"
        category="Song"
        dataSource={songs}
        idPerItem="link"
        renderContent={({ data: song, activeId, renderAction }) => {
          const name = (
            <Text numberOfLines={1} size="mini" color={GUN_METAL} style={styles.name}>
              {song.name}
            </Text>
          );
          return (
            <>
              <View style={styles.song}>
                {song.in_app_player ? (
                  <View style={styles.start}>
                    <PlayToggle song={song} player={player} />
                    {name}
                  </View>
                ) : (
                  <Touchable onPress={() => NavigateToInternalBrowser({ url: song.link })} style={styles.start}>
                    <Image source={{ uri: song.image }} size={WP8} />
                    {name}
                  </Touchable>
                )}
                {renderAction()}
              </View>
              {activeId === song.link && <SongDetails song={song} player={player} />}
            </>
          );
        }}
      />
    )}
  </Player>
);

const styles = StyleSheet.create({
  song: { flexDirection: 'row', alignItems: 'center', gap: WP3, minHeight: WP10 + WP2, paddingHorizontal: WP3 },
  start: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: WP3 },
  name: { flex: 1 },
  details: { gap: WP1, paddingHorizontal: WP3, paddingBottom: WP2 },
});
