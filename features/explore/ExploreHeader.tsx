import { StyleSheet, View } from 'react-native';

import { PALE_BLUE, PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP2, WP3, WP4, WP6, WP8 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/Icon';
import { Image } from '@/ui/kit/Image';
import type { NavigateTo } from '@/ui/kit/screenProps';
import { Text } from '@/ui/kit/Text';
import { Touchable } from '@/ui/kit/Touchable';
import { ChatButton } from '@/ui/widgets/ChatButton';

interface Props {
  idUser: Id;
  newMessageCount: number;
  navigateTo: NavigateTo;
}

export const ExploreHeader = ({ idUser, newMessageCount, navigateTo }: Props) => (
  <View style={styles.row}>
    <Image source={require('@/assets/images/VLSimple.png')} size={WP8} />
    <Touchable
      onPress={restrictedAction({ action: () => navigateTo('SearchScreen'), userData: { id_user: idUser }, navigateTo })}
      style={styles.search}
    >
      <Icon centered name="magnify" type="MaterialCommunityIcons" size="large" color={SHIP_GREY} />
      <Text numberOfLines={1} size="mini" color={SHIP_GREY}>
        Cari di Velumo
      </Text>
    </Touchable>
    <ChatButton newMessageCount={newMessageCount} size={WP6} fromScreen="ExploreScreen" navigateTo={navigateTo} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    paddingHorizontal: WP4,
    paddingVertical: WP2,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE,
  },
  search: {
    flex: 1,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP2,
    paddingHorizontal: WP3,
    borderRadius: 8,
    backgroundColor: PALE_GREY,
  },
});
