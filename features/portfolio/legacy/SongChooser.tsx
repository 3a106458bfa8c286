import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GUN_METAL, PALE_BLUE_TWO, REDDISH, REDDISH_LIGHT, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { WP05, WP100, WP12, WP3, WP4, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

/** Reads the route parameters that `ProfileAddSongScreen` and `Song` have in common. */
export const mapChooserParams = (getParam: GetParam<'ProfileAddSongScreen'>) => ({
  navigateBackOnDone: getParam('navigateBackOnDone', false),
});

export type ChooserParams = ReturnType<typeof mapChooserParams>;

interface Props extends EnhancedScreenProps, ChooserParams {
  /** Called when the member presses "Add Songs from Storage". By default, this row opens `SongFileForm`. */
  onStorage?: () => void;
}

const PICTURE: PictureSource = require('@/assets/images/ex_music.png');

interface RowProps {
  icon: string;
  title: string;
  text: string;
  onPress: () => void;
}

const Row = ({ icon, title, text, onPress }: RowProps) => (
  <Touchable isLarge opacity={0.8} onPress={onPress} style={styles.row}>
    <View style={styles.icon}>
      <Icon centered type="MaterialCommunityIcons" name={icon} color={REDDISH} />
    </View>
    <View style={styles.texts}>
      <Text size="mini" weight={500} color={GUN_METAL}>
        {title}
      </Text>
      <Text size="xmini" color={SHIP_GREY}>
        {text}
      </Text>
    </View>
    <Icon centered type="Entypo" name="chevron-right" color={SHIP_GREY_CALM} />
  </Touchable>
);

/** Lets the member choose between a link and a file for a new song. */
export function SongChooser({ navigateTo, navigateBack, navigateBackOnDone, onStorage }: Props) {
  const open = (form: 'SongLinkForm' | 'SongFileForm') =>
    navigateTo(form, undefined, navigateBackOnDone ? 'replace' : 'navigate');
  return (
    <Container
      scrollable
      hasBottomNavbar
      title="Add Song"
      onBack={navigateBack}
      outsideScrollContentTop={() => <MessageBar />}
      scrollContentContainerStyle={styles.page}
    >
      <Image source={PICTURE} size={WP100 - 2 * WP5} fit="contain" style={styles.picture} />
      <Row
        icon="link-variant"
        title="Add songs from link"
        text="Spotify, Joox, Soundcloud, etc"
        onPress={() => open('SongLinkForm')}
      />
      <Row
        icon="folder-music"
        title="Add Songs from Storage"
        text="Internal phone storage"
        onPress={onStorage ?? (() => open('SongFileForm'))}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { gap: WP3, padding: WP5 },
  picture: { marginBottom: WP3 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    padding: WP4,
    borderWidth: 1,
    borderColor: PALE_BLUE_TWO,
    borderRadius: 12,
  },
  icon: { width: WP12, height: WP12, justifyContent: 'center', borderRadius: WP12, backgroundColor: REDDISH_LIGHT },
  texts: { flex: 1, gap: WP05 },
});
