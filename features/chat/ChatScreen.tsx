import { Component, createRef } from 'react';
import { AppState, StyleSheet } from 'react-native';
import { connect } from 'react-redux';

import type { ChatRoom } from '@/core/api/records/chatRecords';
import type { MemberAccount } from '@/core/api/records/memberAccount';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { otherParticipants } from '@/core/services/chat/chatRooms';
import { resetUnreadCount } from '@/core/services/chat/unreadMessages';
import type { RouteName } from '@/core/services/routeParams';
import { getCommentList } from '@/core/storage/localStorage';
import type { RootState } from '@/core/store/rootReducer';
import { REDDISH, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { HP2, WP15, WP20, WP5, WP60 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { List } from '@/ui/kit/lists/List';
import { featureMenu, FEEDBACK_ROW } from '@/ui/kit/menus/featureMenu';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { MenuRow } from '@/ui/kit/menus/MenuRow';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { Modal } from '@/ui/kit/sheets/Modal';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';

import { ChatRoomListItem } from './ChatRoomListItem';
import { CHAT_PLACEHOLDER } from './chatSkeletonLayout';
import { onNewMessages } from './liveMessages';
import { onNewDay, today } from './newDay';
import { RoomListLoader } from './roomListLoader';
import type { RoomListState } from './roomListLoader';

const mapParams = (getParam: GetParam<'ChatScreen'>): { fromScreen: RouteName } => ({
  fromScreen: getParam('fromScreen', 'ExploreScreen'),
});

interface StoreProps {
  rooms: readonly ChatRoom[];
  newMessageCount: number;
}

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params & StoreProps & { navigation: ScreenNavigation };

interface State {
  list: RoomListState;
  today: string;
}

const MENU = featureMenu([FEEDBACK_ROW]);
const PLACEHOLDERS = 10;

/** The list of the member's conversations. */
class ChatScreen extends Component<Props, State> {
  _list = new RoomListLoader(
    () => this.props.userData,
    (list) => this.setState({ list }),
  );

  state: State = { list: this._list.state, today: today() };

  _sheet = createRef<Modal<{ id: Id }>>();
  _isOpening = false;
  /** True while a room is open that was opened from this list. When it closes, it reloads the list itself. */
  _hasOpenedRoom = false;

  componentDidMount() {
    const { navigation, isInFront, onRefocus, userData, addCleanups } = this.props;
    void resetUnreadCount();
    addCleanups(
      onNewMessages(userData.id_user, this._onNewMessages),
      onNewDay(() => this.setState({ today: today() })),
      // If a notification closes the chat list while another screen covers it, the member hasn't seen the latest messages. So
      // don't reset the number of unread messages.
      navigation.addListener('beforeRemove', () => {
        if (isInFront()) void resetUnreadCount();
      }),
      this._list.stop,
    );
    onRefocus(() => {
      void resetUnreadCount();
      if (!this._hasOpenedRoom) void this._list.load();
      this._hasOpenedRoom = false;
    });
    void this._list.start();
  }

  componentDidUpdate() {
    const { isInFront, newMessageCount } = this.props;
    // The member sees new messages in the list. So don't count them as unread, even if the system ends the app before the list
    // is closed.
    if (newMessageCount && isInFront() && AppState.currentState === 'active') void resetUnreadCount();
  }

  /**
   * Loads the list, but only while the member can see it. Loading also stores the list, and `hasUnlistedMessages` would then
   * treat the new messages as already shown. The list is loaded when the member returns.
   */
  _onNewMessages = () => (this.props.isInFront() && AppState.currentState !== 'background' ? this._list.load() : undefined);

  /**
   * Chat rooms call this after each message that the member has sent, and when they are closed. While another screen covers the
   * list, it isn't loaded, because it is loaded again anyway when the member comes back.
   */
  _loadIfVisible = () => {
    if (this.props.isInFront()) void this._list.load();
  };

  _roomOf = (id: Id) => this.props.rooms.find((room) => room.id === id);

  _accountOf(room: ChatRoom): MemberAccount | undefined {
    const idOther = room.room_type === 'single' && otherParticipants(room, this.props.userData)[0]?.email;
    return this.state.list.accounts.find(({ id_user }) => id_user === idOther);
  }

  _openRoom = async (id: Id) => {
    const { isInFront, navigateTo, userData } = this.props;
    const room = this._roomOf(id);
    if (!room || this._isOpening) return;
    this._isOpening = true;
    const comments = await getCommentList(id);
    this._isOpening = false;
    if (!isInFront()) return;
    this._hasOpenedRoom = true;
    navigateTo('ChatRoomScreen', {
      comments,
      room,
      receiver: otherParticipants(room, userData)[0],
      accountType: this._accountOf(room),
      onUpdateRoom: this._list.updateRoom,
      onRefresh: this._loadIfVisible,
    });
  };

  _openContacts = () =>
    this.props.navigateTo('ContactScreen', { fromScreen: this.props.fromScreen, onRefresh: this._loadIfVisible });

  _openSheet = (id: Id) => this._sheet.current?.open({ id });

  _deleteRoom = async (room: ChatRoom) => {
    try {
      await this._list.delete(room);
    } catch (failure) {
      ErrorReporter.notify(failure);
      alertMessage();
    }
  };

  _keyExtractor = ({ id }: ChatRoom) => id;

  _renderRoom = (room: ChatRoom) => {
    const account = this._accountOf(room);
    return (
      <ChatRoomListItem
        id={room.id}
        imageSrc={room.avatar}
        username={room.name}
        messageId={room.last_comment_id}
        message={room.last_comment_message}
        timestamp={room.last_comment_message_created_at}
        today={this.state.today}
        isRead={room.count_notif === 0}
        unReadMessage={room.count_notif}
        isPremium={account?.account_type === 'premium'}
        isVerified={account?.verified_status === 'verified'}
        isGroup={room.room_type === 'group'}
        onPress={this._openRoom}
        onLongPress={this._openSheet}
      />
    );
  };

  _renderEmpty = () => (
    <EmptyV3
      icon={<Icon centered name="message-text" type="MaterialCommunityIcons" size={WP20} color={REDDISH} />}
      title="Belum ada percakapan"
      message={'Ayo mulai percakapan dengan\nteman-temanmu sekarang'}
      actions={<MainButton text="Mulai percakapan" onPress={this._openContacts} style={styles.start} />}
    />
  );

  render() {
    const { rooms, userData, navigateTo, navigateBack } = this.props;
    const { isReady, hasFailed } = this.state.list;
    const isEmpty = isReady && !rooms.length;
    return (
      <Container
        title="Message"
        right={<MenuButton menu={MENU} userData={userData} navigateTo={navigateTo} />}
        onBack={navigateBack}
        onBackOnline={this._loadIfVisible}
      >
        <List
          rows={isReady ? rooms : undefined}
          keyExtractor={this._keyExtractor}
          renderRow={this._renderRoom}
          extraData={this.state}
          hasFailed={hasFailed && isEmpty}
          disablePullToRefresh
          onRefresh={this._list.load}
          onEndReached={this._list.loadMore}
          placeholder={CHAT_PLACEHOLDER}
          placeholderCount={PLACEHOLDERS}
          empty={this._renderEmpty()}
          contentContainerStyle={!isEmpty && styles.list}
        />
        <Touchable accessibilityLabel="Percakapan baru" onPress={this._openContacts} style={styles.add}>
          <Icon centered name="message-plus" type="MaterialCommunityIcons" size="huge" color={WHITE} />
        </Touchable>
        <Modal<{ id: Id }>
          ref={this._sheet}
          renderModalContent={({ payload: { id = '' }, toggleModal }) => (
            <MenuRow
              title="Hapus Percakapan"
              iconName="delete-outline"
              onPress={() => {
                const room = this._roomOf(id);
                toggleModal();
                if (room) void this._deleteRoom(room);
              }}
            />
          )}
        >
          {(_trigger, modal) => modal}
        </Modal>
      </Container>
    );
  }
}

const mapState = ({ message: { message: rooms, newMessageCount } }: RootState): StoreProps => ({ rooms, newMessageCount });

export default connect(mapState)(memberOnlyScreen<Props, Params>(ChatScreen, mapParams));

const styles = StyleSheet.create({
  /** Space at the end of the list, so that the floating button doesn't cover the last row. */
  list: { paddingBottom: WP15 + 2 * WP5 },
  start: { width: WP60, marginTop: HP2 },
  add: {
    position: 'absolute',
    right: WP5,
    bottom: WP5,
    width: WP15,
    height: WP15,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: WP15 / 2,
    backgroundColor: REDDISH,
    ...SHADOW_STYLE.shadow,
  },
});
