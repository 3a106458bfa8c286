import { Component, createRef } from 'react';
import { StyleSheet } from 'react-native';

import { getAccountTypeById } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import type { ChatRoom } from '@/core/api/records/chatRecords';
import type { MemberAccount } from '@/core/api/records/memberAccount';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { initQiscus } from '@/core/services/chat/chat';
import { otherParticipants } from '@/core/services/chat/chatRooms';
import { resetUnreadCount } from '@/core/services/chat/unreadMessages';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import type { RouteName } from '@/core/services/routeParams';
import { getChatRoomList } from '@/core/storage/localStorage';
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
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { Modal } from '@/ui/kit/sheets/Modal';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';

import { ChatRoomListItem } from './ChatRoomListItem';
import { CHAT_PLACEHOLDER } from './chatSkeletonLayout';
import { Conversation } from './conversation';
import { onNewMessages } from './liveMessages';
import { loadNewMessages, savedRooms, saveRooms, sortRooms, uploadPictures } from './roomList';

const mapParams = (getParam: GetParam<'ChatScreen'>): { fromScreen: RouteName } => ({
  fromScreen: getParam('fromScreen', 'ExploreScreen'),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface State {
  list: PagedRows<ChatRoom>;
  /** The accounts of the other members by their ids, for the badges in the list. */
  accounts: Readonly<Record<Id, MemberAccount | undefined>>;
}

const MENU = featureMenu([FEEDBACK_ROW]);
const PLACEHOLDERS = 10;
const ROOMS_PER_PAGE = 50;

const keyOfRoom = ({ id }: ChatRoom) => id;

/** The list of the member's conversations. */
class ChatScreen extends Component<Props, State> {
  _rooms = createListLoader<ChatRoom>({
    limit: ROOMS_PER_PAGE,
    keyExtractor: keyOfRoom,
    initialRows: savedRooms(),
    load: ({ start }) => this._loadPage(1 + Math.floor(start / ROOMS_PER_PAGE)),
    onChange: (list) => {
      const rows = list.rows && sortRooms(list.rows);
      this.setState({ list: { ...list, rows } }, () => rows && saveRooms(rows));
    },
  });

  state: State = { list: this._rooms.page, accounts: {} };

  _sheet = createRef<Modal<{ id: Id }>>();

  componentDidMount() {
    const { addCleanups, onRefocus, userData } = this.props;
    addCleanups(onNewMessages(userData.id_user, this._reloadIfVisible));
    onRefocus(this._reloadIfVisible);
    void this._reloadIfVisible();
  }

  async _loadPage(page: number): Promise<readonly ChatRoom[] | undefined> {
    const { userData } = this.props;
    try {
      const client = await initQiscus(userData);
      const rooms = await client.loadRooms({ page, limit: ROOMS_PER_PAGE });
      void this._loadAccounts(rooms);
      loadNewMessages(userData, rooms).catch(ErrorReporter.notify);
      uploadPictures(client, rooms, userData.id_user).catch(ErrorReporter.notify);
      return rooms;
    } catch {
      // Offline, show the rooms that the phone has stored.
      const stored = page === 1 ? await getChatRoomList() : [];
      return stored.length ? stored : undefined;
    }
  }

  /** If this fails, only the badges are missing. */
  async _loadAccounts(rooms: readonly ChatRoom[]) {
    const others = rooms
      .filter(({ room_type }) => room_type === 'single')
      .flatMap((room) => otherParticipants(room, this.props.userData));
    if (!others.length) return;
    const response = await sendRequest(getAccountTypeById, { id_user: others.map(({ email }) => email) });
    if (!isAccepted(response)) return;
    const loaded = Object.fromEntries(response.result.map((account) => [account.id_user, account]));
    this.setState(({ accounts }) => ({ accounts: { ...accounts, ...loaded } }));
  }

  /**
   * Does nothing while another screen covers the list. The list is loaded when the member comes back. Until then, its messages
   * count as unread. In a busy group, many messages may arrive during one load.
   */
  _reloadIfVisible = coalesceCalls(async () => {
    if (!this.props.isInFront()) return;
    await this._rooms.reload();
    resetUnreadCount();
  });

  _roomOf = (id: Id) => this.state.list.rows?.find((room) => room.id === id);

  _accountOf(room: ChatRoom): MemberAccount | undefined {
    const [other] = otherParticipants(room, this.props.userData);
    return room.room_type === 'single' && other ? this.state.accounts[other.email] : undefined;
  }

  _openRoom = (id: Id) => {
    const room = this._roomOf(id);
    if (!room) return;
    this.props.navigateTo('ChatRoomScreen', {
      room,
      accountType: this._accountOf(room),
      onUpdateRoom: (changed) => this._rooms.update(id, () => changed),
      onRefresh: this._reloadIfVisible,
    });
  };

  _openContacts = () =>
    this.props.navigateTo('ContactScreen', { fromScreen: this.props.fromScreen, onRefresh: this._reloadIfVisible });

  _openSheet = (id: Id) => this._sheet.current?.open({ id });

  _deleteRoom = async ({ id, unique_id }: ChatRoom) => {
    try {
      const client = await initQiscus(this.props.userData);
      await client.clearRooms([unique_id]);
      await Conversation.clear(id);
    } catch (failure) {
      ErrorReporter.notify(failure);
      alertMessage();
    }
    void this._rooms.reload();
  };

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
    const { userData, navigateTo, navigateBack } = this.props;
    const { list } = this.state;
    return (
      <Container
        title="Message"
        right={<MenuButton menu={MENU} userData={userData} navigateTo={navigateTo} />}
        onBack={navigateBack}
      >
        <List
          {...list}
          keyExtractor={keyOfRoom}
          renderRow={this._renderRoom}
          extraData={this.state.accounts}
          disablePullToRefresh
          onRefresh={this._rooms.reload}
          onEndReached={this._rooms.loadMore}
          placeholder={CHAT_PLACEHOLDER}
          placeholderCount={PLACEHOLDERS}
          empty={this._renderEmpty()}
          contentContainerStyle={!!list.rows?.length && styles.list}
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

export default memberOnlyScreen<Props, Params>(ChatScreen, mapParams);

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
