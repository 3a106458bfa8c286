import { StyleSheet, View } from 'react-native';

import type { ChatRoom } from '@/core/api/records/chatRecords';
import type { MemberAccount } from '@/core/api/records/memberAccount';
import { SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { HeaderShadow } from '@/ui/kit/headers/HeaderShadow';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Icon } from '@/ui/kit/pictures/Icon';
import { TextName } from '@/ui/widgets/people/TextName';

interface Props {
  room: ChatRoom;
  /** The account of the other member. `undefined` in a group. */
  accountType?: Partial<MemberAccount>;
  onBack: () => void;
  /** Opens the profile of the other member, or the details of the group. */
  onPress: () => void;
}

export const ChatRoomHeader = ({ room, accountType, onBack, onPress }: Props) => (
  <View>
    <View style={styles.row}>
      <Touchable accessibilityLabel="Kembali" onPress={onBack} style={styles.back}>
        <Icon centered name="chevron-left" type="Entypo" size="large" color={SHIP_GREY_CALM} />
      </Touchable>
      <Touchable opacity={0.8} onPress={onPress} style={styles.title}>
        <Avatar image={room.avatar} size="small" verifiedStatus={accountType?.verified_status} />
        <TextName
          centered={false}
          role="heading"
          size="small"
          user={{ full_name: room.name, account_type: accountType?.account_type }}
        />
      </Touchable>
    </View>
    <HeaderShadow />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', backgroundColor: WHITE },
  back: { paddingVertical: WP3, paddingLeft: WP4, paddingRight: WP3 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: WP3, paddingVertical: WP2, paddingRight: WP4 },
});
