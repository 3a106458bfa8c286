import { Component, createRef } from 'react';
import { AppState, StyleSheet, View } from 'react-native';

import { getAccountTypeById } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import type { MemberAccount } from '@/core/api/records/memberAccount';
import { sendRequest } from '@/core/api/sendRequest';
import type { PickedPhoto } from '@/core/platform/photos';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { initQiscus } from '@/core/services/chat/chat';
import { isOwn, isUnconfirmed } from '@/core/services/chat/chatComments';
import { otherParticipants } from '@/core/services/chat/chatRooms';
import { checkUnreadMessages } from '@/core/services/chat/unreadMessages';
import { SHIP_GREY, WHITE } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import { WP3, WP4 } from '@/core/util/sizes';
import { List } from '@/ui/kit/lists/List';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { KeyboardAvoider } from '@/ui/kit/screen/KeyboardAvoider';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { Text } from '@/ui/kit/texts/Text';

import { ChatBubble } from './ChatBubble';
import { ChatInputBar } from './ChatInputBar';
import { ChatRoomHeader } from './ChatRoomHeader';
import { ChatRow } from './ChatRow';
import { Conversation } from './conversation';
import type { ConversationState } from './conversation';
import { onNewMessages } from './liveMessages';
import { participantColor } from './participantColor';
import { withReadComment } from './roomList';

const doNothing = () => undefined;

/**
 * New messages are also loaded at this interval, because live events can get lost. In a group, they reach only one of the other
 * members.
 */
const LOAD_INTERVAL_MS = 15_000;

const mapParams = (getParam: GetParam<'ChatRoomScreen'>) => ({
  room: getParam('room', undefined),
  accountType: getParam('accountType', undefined),
  template: getParam('template', ''),
  onRefresh: getParam('onRefresh', undefined) ?? doNothing,
  onUpdateRoom: getParam('onUpdateRoom', undefined) ?? doNothing,
  navigateBackCallback: getParam('navigateBackCallback', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params & { navigation: ScreenNavigation };

interface ConversationViewProps extends Props {
  /** The room as it was when the screen opened. */
  room: ChatRoom;
  conversation: Conversation;
}

interface ConversationViewState {
  conversation: ConversationState;
  accountType?: MemberAccount;
}

/** A message that is still being sent has no date, so it counts as today's. */
const dayOf = (comment?: ChatComment): string => formatDate(comment?.timestamp || new Date(), 'YYYY-MM-DD');

/**
 * Returns a unique key for a message. This is its `id`, because several older messages may have the same `unique_id`. Only a
 * message without an `id` has its `unique_id` as the key.
 */
const keyOfComment = ({ id, unique_id }: ChatComment): string => (id ? String(id) : unique_id);

/** A conversation with another member or in a group. */
class ConversationView extends Component<ConversationViewProps, ConversationViewState> {
  state: ConversationViewState = { conversation: this.props.conversation.state, accountType: this.props.accountType };

  _list = createRef<List<ChatComment>>();
  /** The id of the newest message that was marked as read. */
  _readId?: number;
  /** The last request that marks messages as read. Until it has finished, the service still counts them as unread. */
  _lastMark: Promise<unknown> = Promise.resolve();

  componentDidMount() {
    const { addCleanups, conversation, navigation, onRefresh, userData } = this.props;
    conversation.onRecipientsNotified = onRefresh;
    const returned = AppState.addEventListener('change', this._markRead);
    const timer = setInterval(() => this._isVisible() && void conversation.refresh(), LOAD_INTERVAL_MS);
    addCleanups(
      conversation.listen((state) => this.setState({ conversation: state }, this._markRead)),
      onNewMessages(userData.id_user, conversation.refresh),
      navigation.addListener('focus', this._markRead),
      () => returned.remove(),
      () => clearInterval(timer),
    );
    this._markRead();
    void conversation.refresh();
    void this._loadAccount();
  }

  componentWillUnmount() {
    void this._lastMark.then(() => {
      this.props.onRefresh();
      void checkUnreadMessages();
    });
  }

  _isVisible = () => this.props.isInFront() && AppState.currentState === 'active';

  /** Marks the messages as read. Does nothing while another screen covers them, because the member can't see them then. */
  _markRead = () => {
    const { room, comments } = this.state.conversation;
    const newest = comments.find(({ id }) => id);
    const idNewest = newest?.id;
    if (!idNewest || idNewest === this._readId || !this._isVisible()) return;
    this._readId = idNewest;
    this._lastMark = initQiscus(this.props.userData)
      .then((client) => client.markRead(room.id, idNewest))
      .catch(() => {
        // Try again after the next load.
        this._readId = undefined;
      });
    this.props.onUpdateRoom(withReadComment(room, newest));
  };

  async _loadAccount() {
    const { room, userData } = this.props;
    const [other] = otherParticipants(room, userData);
    if (room.room_type === 'group' || !other) return;
    const response = await sendRequest(getAccountTypeById, { id_user: [other.email] });
    const [accountType] = isAccepted(response) ? response.result : [];
    if (accountType) this.setState({ accountType });
  }

  _isGroup = () => this.state.conversation.room.room_type === 'group';

  _back = () => (this.props.navigateBackCallback ?? this.props.navigateBack)();

  _openDetails = () => {
    const { conversation, navigateTo, userData } = this.props;
    const { room } = this.state.conversation;
    const idUser = otherParticipants(room, userData)[0]?.email;
    if (this._isGroup()) navigateTo('GroupDetailScreen', { editing: true, room, onUpdate: conversation.refresh });
    else if (idUser) navigateTo('ProfileScreen', { idUser }, 'push');
  };

  _toNewest = () => this._list.current?.scrollToOffset({ offset: 0, animated: false });

  _send = (text: string) => {
    this.props.conversation.send(text);
    this._toNewest();
  };

  _sendPhoto = ({ base64 }: PickedPhoto) => {
    this.props.conversation.sendPhoto(base64);
    this._toNewest();
  };

  _delete = (comment: ChatComment) => {
    this.props.conversation.delete(comment).catch(() => alertMessage());
  };

  _renderComment = (comment: ChatComment, index: number) => {
    const { conversation, room, userData, navigateTo } = this.props;
    const { comments, pendingIds } = this.state.conversation;
    return (
      <ChatRow
        comment={comment}
        isNewDay={dayOf(comment) !== dayOf(comments[index + 1])}
        isOwn={isOwn(comment, userData.id_user)}
        isGroup={this._isGroup()}
        color={participantColor(this.state.conversation.room, comment)}
        isNotSent={isUnconfirmed(comment) && !pendingIds.includes(comment.unique_id)}
        isNew={index === 0 && (comment.id ?? 0) > room.last_comment_id}
        onRetry={conversation.retry}
        onDelete={this._delete}
        navigateTo={navigateTo}
      />
    );
  };

  _renderComments() {
    const { refresh, loadOlder } = this.props.conversation;
    const { comments, load, pendingPhotoCount: photos, isLoadingMore, hasNextPageFailed } = this.state.conversation;
    if (!comments.length && !photos) {
      if (load === 'running') return <Loader isLoading />;
      if (load === 'failed') return <LoadFailed onRetry={refresh} />;
      return (
        <View style={styles.empty}>
          <Text centered size="mini" color={SHIP_GREY}>
            Belum ada pesan
          </Text>
        </View>
      );
    }
    return (
      <List
        ref={this._list}
        inverted
        rows={comments}
        keyExtractor={keyOfComment}
        renderRow={this._renderComment}
        extraData={this.state}
        header={photos ? <ChatBubble isSendingFile navigateTo={this.props.navigateTo} /> : null}
        isLoadingMore={isLoadingMore}
        hasNextPageFailed={hasNextPageFailed}
        onEndReached={loadOlder}
        contentContainerStyle={styles.content}
        style={styles.list}
      />
    );
  }

  render() {
    const { accountType } = this.state;
    const { room } = this.state.conversation;
    return (
      <KeyboardAvoider style={styles.list}>
        <Container
          renderHeader={() => (
            <ChatRoomHeader
              room={room}
              accountType={this._isGroup() ? undefined : accountType}
              onBack={this._back}
              onPress={this._openDetails}
            />
          )}
        >
          <BackGuard onBack={this._back} />
          <View style={styles.list}>{this._renderComments()}</View>
          <ChatInputBar idRoom={room.id} template={this.props.template} onSubmit={this._send} onPhoto={this._sendPhoto} />
        </Container>
      </KeyboardAvoider>
    );
  }
}

/** Shows the conversation of a room. If the route contains no room, the chat list opens instead. */
class ChatRoomScreen extends Component<Props, { conversation?: Conversation }> {
  state: { conversation?: Conversation } = {};

  async componentDidMount() {
    const { room, userData, navigateTo } = this.props;
    if (room?.id) this.setState({ conversation: await Conversation.open(userData, room) });
    else navigateTo('ChatScreen', undefined, 'replace');
  }

  render() {
    const { room } = this.props;
    const { conversation } = this.state;
    if (!room || !conversation) return <Container isReady={false} />;
    return <ConversationView {...this.props} room={room} conversation={conversation} />;
  }
}

export default memberOnlyScreen<Props, Params>(ChatRoomScreen, mapParams);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: WHITE },
  content: { paddingHorizontal: WP4, paddingVertical: WP3 },
  empty: { flex: 1, justifyContent: 'center' },
});
