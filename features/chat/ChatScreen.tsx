import { Component, createRef } from 'react';
import { AppState, StyleSheet } from 'react-native';
import { connect } from 'react-redux';

import { getAccountTypeById } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import type { ChatRoom } from '@/core/api/records/chatRecords';
import type { MemberAccount } from '@/core/api/records/memberAccount';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { reloadIfOutdated } from '@/core/platform/updates';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { initQiscus } from '@/core/services/chat/chat';
import { otherParticipants } from '@/core/services/chat/chatRooms';
import { resetUnreadCount } from '@/core/services/chat/unreadMessages';
import type { RouteName } from '@/core/services/routeParams';
import { getChatRoomList, getCommentList } from '@/core/storage/localStorage';
import { messageDispatcher } from '@/core/store/message';
import type { RootState } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import { coalesceCalls } from '@/core/util/coalesceCalls';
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
import { Conversation } from './conversation';
import { onNewMessages } from './liveMessages';
import { onNewDay, today } from './newDay';
import { sortRooms, CommentCacheUpdater, saveRooms, uploadPictures } from './roomList';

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
  isReady: boolean;
  hasFailed: boolean;
  accountTypes: readonly MemberAccount[];
  today: string;
}

const MENU = featureMenu([FEEDBACK_ROW]);
const PLACEHOLDERS = 10;
/** The chat service returns this many rooms per page. */
const ROOMS_PER_PAGE = 50;
const MAX_ACCOUNTS = 200;

/** The list of the member's conversations. */
class ChatScreen extends Component<Props, State> {
  state: State = { isReady: false, hasFailed: false, accountTypes: [], today: today() };

  _sheet = createRef<Modal<{ id: Id }>>();
  _cacheUpdater = new CommentCacheUpdater();
  _isOpening = false;
  /** The number of pages that are shown. It grows when the member scrolls to the end. */
  _pageCount = 1;
  _isEnd = this.props.rooms.length < ROOMS_PER_PAGE;
  /** True while a room is open that was opened from this list. When it closes, it reloads the list itself. */
  _hasOpenedRoom = false;
  /** The ids of rooms that the member deleted while the list was being loaded. The response may still contain them. */
  _deletedIds = new Set<Id>();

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
      this._cacheUpdater.stop,
    );
    onRefocus(() => {
      void resetUnreadCount();
      if (!this._hasOpenedRoom) void this._load();
      this._hasOpenedRoom = false;
    });
    void this._start();
  }

  componentDidUpdate() {
    const { isInFront, newMessageCount } = this.props;
    // The member sees new messages in the list. So don't count them as unread, even if the system ends the app before the list
    // is closed.
    if (newMessageCount && isInFront() && AppState.currentState === 'active') void resetUnreadCount();
  }

  async _start() {
    if (this.props.rooms.length) {
      this.setState({ isReady: true });
    } else {
      const cached = await getChatRoomList();
      // Another load may have finished in the meantime. Don't replace its rooms with the cached ones.
      if (!this.props.rooms.length && this._isCurrentMember()) appStore.dispatch(messageDispatcher.setMessage(cached));
    }
    await this._load();
    const { userData } = this.props;
    if (this._isCurrentMember()) {
      await initQiscus(userData)
        .then((client) => uploadPictures(client, appStore.getState().message.message, userData.id_user))
        .catch(() => undefined);
    }
  }

  /**
   * Returns false after the member has signed out or another member has signed in. In that case, don't store any data of the
   * former member.
   */
  _isCurrentMember = () => viewerId() === this.props.userData.id_user;

  /**
   * Loads the list, but only while the member can see it. Loading also stores the list, and `hasUnlistedMessages` would then
   * treat the new messages as already shown. The list is loaded when the member returns.
   */
  _onNewMessages = () => (this.props.isInFront() && AppState.currentState !== 'background' ? this._load() : undefined);

  _load = coalesceCalls(async () => {
    if (!this._isCurrentMember()) return;
    this._deletedIds.clear();
    // Hide the error while loading again.
    if (this.state.hasFailed) this.setState({ isReady: this.props.rooms.length > 0, hasFailed: false });
    try {
      const client = await initQiscus(this.props.userData);
      const numbers = Array.from({ length: this._pageCount }, (_, index) => index + 1);
      const pages = await Promise.all(numbers.map((page) => client.loadRooms({ page })));
      this._isEnd = (pages.at(-1)?.length ?? 0) < ROOMS_PER_PAGE;
      // A new message may have moved a room to another page in the meantime, so two pages may contain it.
      const loaded = [...new Map(pages.flat().map((room) => [room.id, room])).values()];
      if (!this._isCurrentMember()) return;
      const rooms = sortRooms(loaded.filter(({ id }) => !this._deletedIds.has(id)));
      void saveRooms(rooms);
      this.setState({ isReady: true, hasFailed: false });
      void Promise.all(rooms.map((room) => this._cacheUpdater.add(client, room)));
      // Not awaited, because a slow response would delay the next run of `_load`, which shows new messages.
      void this._loadAccounts();
    } catch {
      this.setState({ isReady: true, hasFailed: true });
    }
  });

  /**
   * Chat rooms call this after each message that the member has sent, and when they are closed. While another screen covers the
   * list, it isn't loaded, because it is loaded again anyway when the member comes back.
   */
  _loadIfVisible = () => {
    if (this.props.isInFront()) void this._load();
  };

  _loadMore = () => {
    if (this._isEnd) return;
    this._pageCount += 1;
    void this._load();
  };

  _retry = () => {
    // In a browser, loading also fails if a new release has removed the file with the chat library. Then the page must be
    // reloaded.
    void reloadIfOutdated();
    return this._load();
  };

  /** Loads the other members' accounts, for the badges in the list. If this fails, only the badges are missing. */
  _loadAccounts = coalesceCalls(async () => {
    const ids = appStore
      .getState()
      .message.message.filter(({ room_type }) => room_type === 'single')
      .flatMap((room) => otherParticipants(room, this.props.userData).map(({ email }) => email));
    if (!ids.length) return;
    // Limit the number of ids, because all of them are part of the URL, whose length is limited.
    const response = await sendRequest(getAccountTypeById, { id_user: ids.slice(0, MAX_ACCOUNTS) });
    if (isAccepted(response)) this.setState({ accountTypes: response.result });
  });

  _roomOf = (id: Id) => this.props.rooms.find((room) => room.id === id);

  _accountOf(room: ChatRoom): MemberAccount | undefined {
    const idOther = room.room_type === 'single' && otherParticipants(room, this.props.userData)[0]?.email;
    return this.state.accountTypes.find(({ id_user }) => id_user === idOther);
  }

  /** Updates one room in the list. `ChatRoomScreen` calls this after the room's messages were marked as read. */
  _updateRoom = (changed: ChatRoom) => {
    if (!this._isCurrentMember()) return;
    const { message: rooms } = appStore.getState().message;
    if (rooms.some(({ id }) => id === changed.id))
      void saveRooms(sortRooms(rooms.map((room) => (room.id === changed.id ? changed : room))));
  };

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
      onUpdateRoom: this._updateRoom,
      onRefresh: this._loadIfVisible,
    });
  };

  _openContacts = () =>
    this.props.navigateTo('ContactScreen', { fromScreen: this.props.fromScreen, onRefresh: this._loadIfVisible });

  _openSheet = (id: Id) => this._sheet.current?.open({ id });

  _deleteRoom = async (room: ChatRoom) => {
    try {
      const client = await initQiscus(this.props.userData);
      await client.clearRooms([room.unique_id]).catch(async (failure: unknown) => {
        // The conversation may have been deleted although the request failed. In that case, the room has no last message, and
        // the error is ignored.
        if ((await client.getRoom(room.id)).last_comment_id) throw failure;
      });
    } catch (failure) {
      ErrorReporter.notify(failure);
      alertMessage();
      return;
    }
    if (!this._isCurrentMember()) return;
    this._deletedIds.add(room.id);
    // Also delete the messages that are stored on the phone. They would reappear when somebody writes a new message.
    void Conversation.clearMessages(room.id);
    await saveRooms(appStore.getState().message.message.filter(({ unique_id }) => unique_id !== room.unique_id));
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
    const { isReady, hasFailed } = this.state;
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
          onRefresh={this._retry}
          onEndReached={this._loadMore}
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
