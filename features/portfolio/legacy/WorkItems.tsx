import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { GUN_METAL, PALE_BLUE_TWO, PALE_GREY, REDDISH, REDDISH_LIGHT, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP05, WP1, WP2, WP25, WP3, WP30, WP4, WP50, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Loader } from '@/ui/kit/states/Loader';
import { Text } from '@/ui/kit/texts/Text';
import type { PlayerRenderProps } from '@/ui/widgets/song/Player';
import { usePagePreview } from '@/ui/widgets/texts/usePagePreview';

import { experienceTexts } from '../experienceTexts';

interface WorkItemProps {
  work: Journey;
  navigateTo: NavigateTo;
  /** The menu for editing, sharing or deleting the work. `null` if the work belongs to another member. */
  menu: ReactNode;
}

const Title = ({ children, lines = 1 }: { children: ReactNode; lines?: number }) => (
  <Text numberOfLines={lines} size="mini" weight={500} color={GUN_METAL}>
    {children}
  </Text>
);

const Line = ({ children, lines = 1 }: { children: ReactNode; lines?: number }) => (
  <Text numberOfLines={lines} size="xmini" color={SHIP_GREY}>
    {children}
  </Text>
);

interface RowProps {
  testID?: string;
  picture: ReactNode;
  menu: ReactNode;
  /** Called when the texts are pressed. The picture and the menu have their own handlers. */
  onPress?: () => void;
  children: ReactNode;
}

const Row = ({ testID, picture, menu, onPress, children }: RowProps) => (
  <View testID={testID} style={styles.row}>
    {picture}
    {onPress ? (
      <Touchable isLarge opacity={0.8} onPress={onPress} style={styles.texts}>
        {children}
      </Touchable>
    ) : (
      <View style={styles.texts}>{children}</View>
    )}
    <View>{menu}</View>
  </View>
);

const PlayButton = ({ isPlaying, title, onPress }: { isPlaying?: boolean; title: string; onPress: () => void }) => (
  <Icon
    centered
    type="MaterialCommunityIcons"
    name={isPlaying ? 'pause' : 'play'}
    color={GUN_METAL}
    background="dark-circle"
    backgroundColor={WHITE}
    accessibilityLabel={`${isPlaying ? 'Jeda' : 'Putar'} ${title}`}
    onPress={onPress}
  />
);

interface SongProps extends WorkItemProps {
  /** Only set for the song that the player has loaded. */
  player?: PlayerRenderProps;
  play: PlayerRenderProps['changeAndPlay'];
}

/**
 * A song in a list. The app itself plays songs that were uploaded as a file. For songs that were added as a link, it opens
 * their web page. If a linked song has no cover, the picture of its web page is shown.
 */
export function WorkItemSong({ work, menu, player, play }: SongProps) {
  const { title, description, additional_data: song } = work;
  const { url_song: url = '', in_app_player: isFile, cover_image: cover } = song;
  const page = usePagePreview(isFile || cover ? undefined : url);
  const label = { title, artist: song.artist_name, picture: cover };
  const _play = () => void (player ? player.toggle() : play(url, label));
  const picture = <Image source={{ uri: cover || page?.cover }} size={WP25} imageStyle={styles.picture} />;
  const _renderControl = () =>
    player?.isLoading ? (
      <Loader isLoading size="mini" />
    ) : (
      <PlayButton isPlaying={player?.isPlaying} title={title} onPress={_play} />
    );
  return (
    <Row
      testID={`song-${work.id_journey}`}
      menu={menu}
      picture={
        isFile ? (
          <View>
            {picture}
            <View style={styles.over}>{_renderControl()}</View>
          </View>
        ) : (
          <Touchable
            isLarge
            role="link"
            opacity={0.8}
            accessibilityLabel={`Buka ${title}`}
            onPress={() => NavigateToInternalBrowser({ url })}
          >
            {picture}
            {song.icon ? <Image source={{ uri: song.icon }} size={WP6} style={styles.source} imageStyle={styles.round} /> : null}
          </Touchable>
        )
      }
    >
      <Title>{title}</Title>
      {song.artist_name ? <Line>{`Artist: ${song.artist_name}`}</Line> : null}
      <Line lines={2}>{description || 'No description'}</Line>
    </Row>
  );
}

export function WorkItemVideo({ work, menu }: WorkItemProps) {
  const { title, description, additional_data: video } = work;
  return (
    <Row
      menu={menu}
      picture={
        <View>
          <Image source={{ uri: video.cover_image }} size={WP30} aspectRatio={25 / 14} imageStyle={styles.picture} />
          <View style={styles.over}>
            <PlayButton title={title} onPress={() => NavigateToInternalBrowser({ url: video.url_video })} />
          </View>
        </View>
      }
    >
      {title ? <Title>{title}</Title> : null}
      {description ? <Line lines={2}>{description}</Line> : null}
    </Row>
  );
}

export function WorkItemPicture({ work, menu, navigateTo }: WorkItemProps) {
  const { id_journey: idJourney, attachment_file: uri, title, description } = work;
  return (
    <View style={styles.cell}>
      <Touchable
        isLarge
        opacity={0.8}
        accessibilityLabel={title}
        onPress={() => navigateTo('ProfileShowArtScreen', { idJourney }, 'push')}
        style={styles.artwork}
      >
        <Image source={{ uri }} size={WP30} imageStyle={styles.picture} />
        <Text centered numberOfLines={2} size="mini" weight={500} color={GUN_METAL}>
          {title}
        </Text>
        <Text centered numberOfLines={2} size="xmini" color={SHIP_GREY}>
          {description}
        </Text>
      </Touchable>
      <View style={styles.corner}>{menu}</View>
    </View>
  );
}

export function WorkItemExperience({ work, menu, navigateTo }: WorkItemProps) {
  const { media = [], date_join: months, event_date: date } = work.additional_data;
  const { heading, place, isPerformance } = experienceTexts(work);
  return (
    <Row
      menu={menu}
      onPress={() => navigateTo('DetailExperienceScreen', { data: work })}
      picture={
        media.length > 0 && (
          <Touchable
            isLarge
            opacity={0.8}
            accessibilityLabel={`Foto ${heading}`}
            onPress={() => navigateTo('ImagePreviewScreen', { images: media.map((url) => ({ url })) })}
          >
            <Image source={{ uri: media[0] }} size={WP25} imageStyle={styles.picture} />
          </Touchable>
        )
      }
    >
      <View style={styles.chip}>
        <Text size="tiny" weight={500} color={REDDISH}>
          {isPerformance ? 'Performance Journey' : 'Music Experience'}
        </Text>
      </View>
      <Title lines={2}>{heading}</Title>
      <Line>{`at ${place}`}</Line>
      <Line>{isPerformance ? date : `${months?.start ?? ''} - ${months?.until ?? ''}`}</Line>
    </Row>
  );
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: WP3,
    marginHorizontal: WP4,
    paddingVertical: WP4,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE_TWO,
  },
  texts: { flex: 1, gap: WP1 },
  picture: { borderRadius: WP2, backgroundColor: PALE_GREY },
  over: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, alignItems: 'center', justifyContent: 'center' },
  source: { position: 'absolute', right: WP1, bottom: WP1 },
  round: { borderRadius: WP6 },
  cell: { width: WP50, padding: WP4 },
  artwork: { alignItems: 'center', gap: WP1 },
  corner: { position: 'absolute', top: WP2, right: WP2 },
  chip: {
    alignSelf: 'flex-start',
    paddingVertical: WP05,
    paddingHorizontal: WP2,
    borderRadius: WP2,
    backgroundColor: REDDISH_LIGHT,
  },
});
