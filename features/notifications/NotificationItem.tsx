import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { NotificationEntry } from '@/core/api/records/notificationEntry';
import { openLink } from '@/core/services/opening/openLink';
import { GREEN_DARK, GUN_METAL, PALE_BLUE, PALE_BLUE_TWO, PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP2, WP3, WP4, WP5 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';
import { HtmlText } from '@/ui/widgets/texts/HtmlText';

import { elapsedTime } from './elapsedTime';

interface Props {
  notification: NotificationEntry;
  /** True if the notification is about a listing that the member joined or created. */
  isActivity: boolean;
  onPress: (notification: NotificationEntry) => void;
  /** Marks the notification as read. Called when the member taps a link in its text. */
  onRead: (notification: NotificationEntry) => void;
}

/**
 * The statuses that are shown in green: "Terdaftar" (registered, for example for an audition), "Terpilih" (selected) and
 * "Aktif" (active).
 */
const POSITIVE_STATUSES: readonly string[] = ['Terdaftar', 'Terpilih', 'Aktif'];

const pictureOf = ({ profilePicture: picture }: NotificationEntry) =>
  !picture || picture.includes('logo') ? require('@/assets/icons/informationCircleGray.png') : picture;

/** A row for one notification. It isn't re-rendered when a new notification appears above it. */
export class NotificationItem extends PureComponent<Props> {
  _onPress = () => this.props.onPress(this.props.notification);

  _onLinkPress = (url: string) => {
    this.props.onRead(this.props.notification);
    openLink(url);
  };

  _renderUpdate() {
    const { notification } = this.props;
    return (
      <>
        <Avatar image={pictureOf(notification)} newItem={notification.status === 'unread'} />
        <View style={styles.texts}>
          <HtmlText
            html={notification.content}
            size="xmini"
            color={GUN_METAL}
            lineHeight={WP5}
            selectable={false}
            onLinkPress={this._onLinkPress}
          />
          {this._renderTime()}
        </View>
      </>
    );
  }

  _renderActivity() {
    const { content, ads: { image = '', title = '', label_status: status = '' } = {} } = this.props.notification;
    const isPositive = POSITIVE_STATUSES.includes(status);
    return (
      <>
        <Image centered={false} source={{ uri: image }} size="massive" imageStyle={styles.picture} />
        <View style={styles.texts}>
          <Text size="tiny" color={SHIP_GREY}>
            {content}
          </Text>
          <Text numberOfLines={2} size="mini" weight={500} color={GUN_METAL}>
            {upperFirst(title)}
          </Text>
          <View style={[styles.status, isPositive && styles.positive]}>
            <Text size="tiny" weight={400} color={isPositive ? GREEN_DARK : SHIP_GREY}>
              {status}
            </Text>
          </View>
          {this._renderTime()}
        </View>
      </>
    );
  }

  _renderTime = () => (
    <Text size="tiny" color={SHIP_GREY}>
      {elapsedTime(this.props.notification.timestamp)}
    </Text>
  );

  render() {
    const { isActivity, notification } = this.props;
    return (
      <Touchable
        isLarge
        testID={`notification-${notification.id_notif}`}
        onPress={this._onPress}
        style={[styles.row, isActivity && styles.activity]}
      >
        {isActivity ? this._renderActivity() : this._renderUpdate()}
      </Touchable>
    );
  }
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    paddingHorizontal: WP4,
    paddingVertical: WP3,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE,
  },
  activity: { alignItems: 'flex-start' },
  texts: { flex: 1, gap: WP1 },
  picture: { borderRadius: 6, borderWidth: 1, borderColor: PALE_BLUE_TWO },
  status: {
    alignSelf: 'flex-start',
    minHeight: WP5,
    paddingHorizontal: WP2,
    paddingVertical: WP1,
    borderRadius: 4,
    backgroundColor: PALE_GREY,
  },
  positive: { backgroundColor: 'rgb(237, 248, 235)' },
});
