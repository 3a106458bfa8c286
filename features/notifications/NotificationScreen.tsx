import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { postReadNotification } from '@/core/api/endpoints/notifications';
import { getVoucherUser } from '@/core/api/endpoints/vouchers';
import { isAccepted } from '@/core/api/envelope';
import type { NotificationEntry } from '@/core/api/records/notificationEntry';
import { sendRequest } from '@/core/api/sendRequest';
import { onPushReceived } from '@/core/platform/push';
import { getNotifMappingAction } from '@/core/services/linking/routeMapping';
import { setNotificationFlag } from '@/core/services/notificationFlag';
import { onAppReturn } from '@/core/services/onAppReturn';
import { scheduleReviewPrompt } from '@/core/services/reviewHelper';
import { notificationDispatcher } from '@/core/store/notification';
import type { NotificationState } from '@/core/store/notification';
import type { RootState } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { SHIP_GREY, WHITE } from '@/core/util/colors';
import { readFields } from '@/core/util/read';
import { WP1, WP25, WP3, WP4, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { List } from '@/ui/kit/lists/List';
import { Image } from '@/ui/kit/pictures/Image';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import type { ScreenNavigation, ScreenRoute } from '@/ui/kit/screen/screenProps';
import { TabBarSpacer } from '@/ui/kit/screen/TabBarSpacer';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { PersonPlaceholder } from '@/ui/kit/states/PersonPlaceholder';
import { Tabs } from '@/ui/kit/tabs/Tabs';
import { Text } from '@/ui/kit/texts/Text';
import { PictureRowPlaceholder } from '@/ui/widgets/cards/PictureRowPlaceholder';

import { ActivityFilters } from './ActivityFilters';
import { loadNotifications } from './loadNotifications';
import type { ActivityChoice } from './loadNotifications';
import { NotificationItem } from './NotificationItem';

const UPDATES = 0;
const ACTIVITIES = 1;

const tabOf = ({ params }: ScreenRoute) => (readFields(params).defaultTab === 'activities' ? ACTIVITIES : UPDATES);

interface Props extends MemberOnlyScreenProps {
  updates: NotificationState['updates_notifications'];
  activities: NotificationState['activities_notifications'];
  navigation: ScreenNavigation;
  route: ScreenRoute;
}

interface State extends ActivityChoice {
  index: number;
  refreshing: boolean;
  hasVouchers: boolean;
  haveUpdatesFailed: boolean;
  haveActivitiesFailed: boolean;
}

const DEFAULT_FILTER: ActivityChoice = { category: 'All', sort_by: 'new' };
/** With at least this many activities, the filters scroll with the list. With fewer, they stay above it. */
const MIN_ROWS_TO_SCROLL_FILTER = 3;

const keyExtractor = ({ id_notif: id, timestamp }: NotificationEntry) => id || timestamp;

const titleOf = (title: string, entries: readonly NotificationEntry[] | null) => {
  const count = entries?.filter(({ status }) => status === 'unread').length;
  return { title: count ? `${title} (${count})` : title };
};

/** Shows two tabs: the member's notifications, and the status of the listings that the member has joined or created. */
class NotificationScreen extends Component<Props, State> {
  state: State = {
    index: tabOf(this.props.route),
    ...DEFAULT_FILTER,
    refreshing: false,
    hasVouchers: false,
    haveUpdatesFailed: false,
    haveActivitiesFailed: false,
  };

  componentDidMount() {
    const { isInFront, onRefocus, addCleanups } = this.props;
    // If this screen opens below another one, `onRefocus` calls `_onFocus` as soon as the member sees it.
    if (isInFront()) this._onFocus();
    onRefocus(this._onFocus);
    // Live notifications are lost while the app is in the background. Some notifications are only sent as push notifications.
    addCleanups(onAppReturn(this._loadIfVisible), onPushReceived(this._loadIfVisible));
    this._takeParams();
  }

  /**
   * If a form opens this screen again, the screen is still mounted, and only the parameters of its route change. So this
   * function switches to the tab that `defaultTab` names.
   */
  componentDidUpdate({ route: previous }: Props) {
    const { route } = this.props;
    if (route.params === previous.params || !readFields(route.params).defaultTab) return;
    const index = tabOf(route);
    this._takeParams();
    this._onTabPress(index);
    // Reset the filters, because they might hide the record that the member has just created with a form.
    if (index === ACTIVITIES && (this.state.category !== 'All' || this.state.sort_by !== 'new')) this._onChoose(DEFAULT_FILTER);
  }

  /**
   * Handles the parameters of the route, and then removes them. Without the removal, this screen wouldn't notice when the
   * next form opens it with the same parameters.
   */
  _takeParams() {
    const { navigation, route } = this.props;
    const { defaultTab, review } = readFields(route.params);
    if (review === true) scheduleReviewPrompt(this.props);
    if (defaultTab || review) navigation.replaceParams({});
  }

  _onFocus = () => {
    setNotificationFlag(false);
    if (this.props.updates?.length) this.setState({ refreshing: true });
    void this._load();
    void this._getVouchers();
  };

  /**
   * Loads the lists of both tabs again. Does nothing while the member is on another screen, because `_onFocus` loads the
   * lists when the member comes back.
   */
  _loadIfVisible = async () => {
    if (!this.props.isInFront()) return;
    setNotificationFlag(false);
    await this._load();
  };

  _onBack = () => {
    const { navigation, navigateBack, navigateTo } = this.props;
    // A form may have opened this screen on top of another screen in the current tab. Close it in this case. Otherwise, the
    // member would see it again when they return to this tab.
    if (navigation.getState().index > 0) navigateBack();
    else navigateTo('ExploreStack', { screen: 'ExploreScreen', pop: true });
  };

  _load = async (): Promise<boolean> => {
    const { category, sort_by } = this.state;
    this.setState({ haveUpdatesFailed: false, haveActivitiesFailed: false });
    const loaded = await loadNotifications(this.props.userData.id_user, { category, sort_by });
    // `loaded` is undefined if a later request has replaced this one or another member has signed in. Neither is a failure.
    if (!loaded) return true;
    this.setState({ refreshing: false, haveUpdatesFailed: !loaded.updates, haveActivitiesFailed: !loaded.activities });
    return loaded.updates && loaded.activities;
  };

  async _getVouchers() {
    const response = await sendRequest(getVoucherUser, { id_user: this.props.userData.id_user });
    if (isAccepted(response) && response.result.length) this.setState({ hasVouchers: true });
  }

  _onChoose = (change: Partial<ActivityChoice>) => {
    // Remove the shown activities, because they belong to the previous filters.
    appStore.dispatch(notificationDispatcher.setActivityNotifications(null));
    this.setState((state) => ({ ...state, ...change }), this._load);
  };

  _onTabPress = (index: number) => this.setState({ index });

  _onRead = ({ id_notif }: NotificationEntry) => void postReadNotification({ id_notif }).catch(() => undefined);

  _onPressRow = async (notification: NotificationEntry) => {
    const { action, url } = notification;
    this._onRead(notification);
    if (action === 'notification_activity') {
      this._onTabPress(ACTIVITIES);
      return;
    }
    const target = await getNotifMappingAction({ url_mobile: action, url: url || action });
    if (target?.to) this.props.navigateTo(target.to, target.payload);
    else target?.direct();
  };

  _openVouchers = () => this.props.navigateTo('VoucherListScreen');

  _renderHeader = () => (
    <HeaderNormal
      text="Notification"
      iconLeft=""
      rightComponent={
        <Touchable onPress={this._openVouchers} style={styles.vouchers}>
          <Image
            size={WP8}
            source={
              this.state.hasVouchers
                ? require('@/assets/images/voucherExists.png')
                : require('@/assets/images/voucherDoesntExists.png')
            }
          />
          <Text size="xmini" weight={500} color={SHIP_GREY}>
            My Voucher
          </Text>
        </Touchable>
      }
    />
  );

  _renderUpdate = (notification: NotificationEntry) => (
    <NotificationItem isActivity={false} notification={notification} onPress={this._onPressRow} onRead={this._onRead} />
  );

  _renderActivity = (notification: NotificationEntry) => (
    <NotificationItem isActivity notification={notification} onPress={this._onPressRow} onRead={this._onRead} />
  );

  _renderUpdates() {
    const { updates } = this.props;
    return (
      <List
        rows={updates ?? undefined}
        hasFailed={!updates && this.state.haveUpdatesFailed}
        keyExtractor={keyExtractor}
        renderRow={this._renderUpdate}
        onRefresh={this._load}
        isRefreshing={this.state.refreshing}
        placeholder={PERSON}
        empty={NO_UPDATES}
        footer={END}
      />
    );
  }

  _renderActivities() {
    const { activities } = this.props;
    const { category, sort_by, haveActivitiesFailed, refreshing } = this.state;
    const filters = <ActivityFilters category={category} sort_by={sort_by} onChange={this._onChoose} />;
    const hasMany = !!activities && activities.length >= MIN_ROWS_TO_SCROLL_FILTER;
    const hasFilters = !activities || activities.length > 0 || category !== 'All';
    return (
      <View style={styles.page}>
        {hasFilters && !hasMany && filters}
        <List
          rows={activities ?? undefined}
          hasFailed={!activities && haveActivitiesFailed}
          keyExtractor={keyExtractor}
          renderRow={this._renderActivity}
          onRefresh={this._load}
          isRefreshing={refreshing}
          header={hasMany ? filters : undefined}
          placeholder={PLACEHOLDER}
          empty={NO_ACTIVITIES}
          footer={END}
        />
      </View>
    );
  }

  render() {
    const { updates, activities } = this.props;
    return (
      <Container headerBackground={WHITE} renderHeader={this._renderHeader} onBackOnline={this._loadIfVisible}>
        <BackGuard isSwipeEnabled onBack={this._onBack} />
        <Tabs
          noSwipe
          tabs={[titleOf('UPDATES', updates), titleOf('ACTIVITIES', activities)]}
          index={this.state.index}
          onIndexChange={this._onTabPress}
          renderPage={(page) => (page === UPDATES ? this._renderUpdates() : this._renderActivities())}
        >
          <View style={styles.message}>
            <MessageBar />
          </View>
        </Tabs>
      </Container>
    );
  }
}

const mapState = ({ notification }: RootState) => ({
  updates: notification.updates_notifications,
  activities: notification.activities_notifications,
});

export default memberOnlyScreen<Omit<Props, 'updates' | 'activities'>>(connect(mapState)(NotificationScreen));

const styles = StyleSheet.create({
  vouchers: { flexDirection: 'row', alignItems: 'center', gap: WP1, minHeight: 44, paddingHorizontal: WP4 },
  message: { zIndex: 1 },
  page: { flex: 1 },
});

const NO_UPDATES = (
  <EmptyV3
    image={require('@/assets/images/emptyBell.png')}
    title="Belum ada pemberitahuan"
    message="Belum ada update & penawaran saat ini"
  />
);

const PERSON = <PersonPlaceholder />;
const PLACEHOLDER = <PictureRowPlaceholder width={WP25} padding={WP3} />;

const NO_ACTIVITIES = (
  <EmptyV3
    image={require('@/assets/images/emptyActivity.png')}
    title="Belum ada aktivitas"
    message="Temukan berbagai aktivitas yang dapat kamu ikuti di Velumo"
  />
);

const END = <TabBarSpacer />;
