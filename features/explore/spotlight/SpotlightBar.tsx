import { StyleSheet, View } from 'react-native';

import type { UserRecord } from '@/core/api/records/userRecord';
import { SHIP_GREY_CALM, SHIP_GREY } from '@/core/util/colors';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP1, WP2, WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { HeaderIcon } from '@/ui/kit/headers/HeaderIcon';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Tinted } from '@/ui/kit/pictures/Tinted';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { ArtistSpotlightMenus } from './artistSpotlightMenus';

interface Props {
  userData: UserRecord;
  navigateTo: NavigateTo;
  onBack: () => void;
}

/** The header above the spotlight's picture, with a back button, a search field and a menu. */
export const SpotlightBar = ({ userData, navigateTo, onBack }: Props) => (
  <View style={styles.row}>
    <HeaderIcon name="chevron-left" accessibilityLabel="Kembali" onPress={onBack} />
    <Touchable
      accessibilityLabel="Coba cari Artist"
      onPress={restrictedAction({ action: () => navigateTo('ArtistSpotlightSearchScreen'), userData, navigateTo })}
      style={styles.field}
    >
      <View style={styles.background} />
      <Tinted color={SHIP_GREY_CALM}>
        {(color) => <Icon centered name="magnify" type="MaterialCommunityIcons" size="large" color={color} />}
      </Tinted>
      <Tinted color={SHIP_GREY}>
        {(color) => (
          <Text size="mini" color={color}>
            Coba cari Artist
          </Text>
        )}
      </Tinted>
    </Touchable>
    <MenuButton menu={ArtistSpotlightMenus} userData={userData} navigateTo={navigateTo} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: WP1 },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP2,
    height: 36,
    paddingHorizontal: WP3,
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, .16)',
    overflow: 'hidden',
  },
  // Makes the search field light grey. This is only visible after scrolling, when the header has become white.
  background: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: 'rgba(145, 158, 171, .1)' },
});
