import { StyleSheet, View } from 'react-native';

import { PALE_BLUE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP2, WP3, WP4, WP6, WP8 } from '@/core/util/sizes';
import { SearchLink } from '@/ui/kit/headers/SearchLink';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { ChatButton } from '@/ui/widgets/ChatButton';

interface Props {
  idUser: Id;
  newMessageCount: number;
  navigateTo: NavigateTo;
}

export const ExploreHeader = ({ idUser, newMessageCount, navigateTo }: Props) => (
  <View style={styles.row}>
    <Image source={require('@/assets/images/VLSimple.png')} size={WP8} />
    <SearchLink
      text="Cari di Velumo"
      onPress={restrictedAction({ action: () => navigateTo('SearchScreen'), userData: { id_user: idUser }, navigateTo })}
    />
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
});
