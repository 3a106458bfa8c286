import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import { PALE_GREY, RED_GOOGLE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { toDateHistory } from '@/core/util/dates';
import { WP1, WP2, WP3, WP4 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Text } from '@/ui/kit/texts/Text';
import { TextName } from '@/ui/widgets/people/TextName';

interface Props {
  id: string;
  imageSrc: string;
  username: string;
  /** 0 if the room has no messages. */
  messageId: number;
  message: string;
  timestamp: string;
  isRead: boolean;
  unReadMessage: number;
  isPremium: boolean;
  isVerified: boolean;
  isGroup: boolean;
  onPress: (id: string) => void;
  onLongPress: (id: string) => void;
}

const MAX_SHOWN_COUNT = 100;
/** Shown in place of the text of a message that has none. */
export const ATTACHMENT = 'Attachment(s)';

export class ChatRoomListItem extends PureComponent<Props> {
  _press = () => this.props.onPress(this.props.id);
  _longPress = () => this.props.onLongPress(this.props.id);

  render() {
    const { imageSrc, username, messageId, message, timestamp, isRead, unReadMessage, isPremium, isVerified, isGroup } =
      this.props;
    return (
      <Touchable isLarge opacity={0.8} onPress={this._press} onLongPress={this._longPress} style={styles.row}>
        <Avatar
          image={imageSrc}
          size="xsmall"
          isGroup={isGroup}
          verifiedStatus={isVerified && !isGroup ? 'verified' : undefined}
        />
        <View style={styles.texts}>
          <TextName centered={false} user={{ full_name: upperFirst(username), account_type: isPremium ? 'premium' : '' }} />
          <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
            {message || (messageId ? ATTACHMENT : '')}
          </Text>
        </View>
        <View style={styles.side}>
          <Text size="tiny" color={isRead ? SHIP_GREY : RED_GOOGLE}>
            {toDateHistory(timestamp, true)}
          </Text>
          {!isRead && (
            <View style={styles.badge}>
              <Text centered size="tiny" weight={500} color={WHITE}>
                {unReadMessage >= MAX_SHOWN_COUNT ? `${unReadMessage}+` : unReadMessage}
              </Text>
            </View>
          )}
        </View>
      </Touchable>
    );
  }
}

const BADGE = 20;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    paddingHorizontal: WP4,
    paddingVertical: WP3,
    borderBottomWidth: 1,
    borderBottomColor: PALE_GREY,
  },
  texts: { flex: 1, gap: WP1 },
  side: { alignSelf: 'flex-start', alignItems: 'flex-end', gap: WP1 },
  badge: {
    minWidth: BADGE,
    height: BADGE,
    paddingHorizontal: WP2,
    justifyContent: 'center',
    borderRadius: BADGE / 2,
    backgroundColor: RED_GOOGLE,
  },
});
