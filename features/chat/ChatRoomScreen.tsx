import { Component, createRef } from 'react';
import { AppState, StyleSheet, View } from 'react-native';

import { getAccountTypeById } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import type { MemberAccount } from '@/core/api/records/memberAccount';
import { sendRequest } from '@/core/api/sendRequest';
import type { PickedPhoto } from '@/core/platform/photos';
import { alertMessage } from '@/core/services/alerts/alertMessage';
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
import { onNewDay, today } from './newDay';
import { participantColors } from './participantColors';
import { withReadComment } from './roomList';

const doNothing = () => undefined;

const LOAD_INTERVAL_MS = 15_000;

const mapParams = (getParam: GetParam<'ChatRoomScreen'>) => ({
  room: getParam('room', undefined),
  comments: getParam('comments', undefined),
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
  today: string;
}

const dayOf = ({ timestamp }: ChatComment): string => formatDate(timestamp || new Date(), 'YYYY-MM-DD');

/** A conversation with another member or in a group. */
class ConversationView extends Component<ConversationViewProps, ConversationViewState> {
  state: ConversationViewState = {
    conversation: this.props.conversation.state,
    accountType: this.props.accountType,
    today: today(),
  };

  _list = createRef<List<ChatComment>>();
  /** The room as it was when its messages were last marked as read. */
  _readRoom?: ChatRoom;
  _colors = participantColors(this.state.conversation.room.participants);

  componentDidMount() {
    const { conversation, userData, navigation } = this.props;
    this._markRead();
    const returned = AppState.addEventListener('change', this._markRead);
    const loads = setInterval(this._loadMissed, LOAD_INTERVAL_MS);
    this.props.addCleanups(
      onNewMessages(userData.id_user, conversation.loadNewer),
      conversation.listen(this._showConversation),
      onNewDay(() => this._showConversation(conversation.state)),
      navigation.addListener('focus', this._markRead),
      () => returned.remove(),
      () => clearInterval(loads),
    );
    void conversation.refresh();
    void this._loadAccount();
  }

  componentWillUnmount() {
    const { conversation, onRefresh, onUpdateRoom } = this.props;
    // The chat list may have loaded this room before its messages were marked as read. So update the list once more.
    if (this._readRoom) onUpdateRoom(this._readRoom);
    void conversation.whenRead().then(() => {
      onRefresh();
      void checkUnreadMessages();
    });
  }

  _showConversation = (conversation: ConversationState) => {
    const before = this.state.conversation;
    if (conversation.room.participants !== before.room.participants)
      this._colors = participantColors(conversation.room.participants);
    this.setState({ conversation, today: today() });
    if (conversation.comments !== before.comments) this._markRead();
  };

  _loadMissed = () => {
    const { conversation } = this.props;
    if (!this._isVisible()) return;
    // In a group, the live event reaches only one of the other members, and the push notification only those who have allowed
    // notifications. So look for new messages regularly.
    if (this._isGroup()) void conversation.loadNewer();
    // If a load fails while cached messages are shown, there is no retry button. So load the messages again automatically.
    else conversation.loadMissed();
  };

  _isVisible = () => this.props.isInFront() && AppState.currentState === 'active';

  /** Marks the messages as read. Does nothing while another screen covers them, because the member can't see them then. */
  _markRead = () => {
    const { conversation, onRefresh, onUpdateRoom, room: opened } = this.props;
    if (!this._isVisible()) return;
    conversation.onRecipientsNotified = onRefresh;
    conversation.markRead();
    const { comments, room } = conversation.state;
    const newest = comments.find(({ id }) => id);
    // The chat list may already show a newer message that isn't loaded here yet. Don't replace it with an older one.
    if (!newest?.id || newest.id < opened.last_comment_id) return;
    this._readRoom = withReadComment(room, newest);
    onUpdateRoom(this._readRoom);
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
    void this.props.conversation.sendPhoto(base64);
    this._toNewest();
  };

  _delete = async (comment: ChatComment) => {
    if (!(await this.props.conversation.delete(comment))) alertMessage();
  };

  _renderComment = (comment: ChatComment, index: number) => {
    const { conversation, room, userData, navigateTo } = this.props;
    const { comments, pendingIds } = this.state.conversation;
    const older = comments[index + 1];
    const day = dayOf(comment);
    return (
      <ChatRow
        comment={comment}
        isNewDay={day !== '' && day !== (older ? dayOf(older) : this.state.today)}
        today={this.state.today}
        isOwn={isOwn(comment, userData.id_user)}
        isGroup={this._isGroup()}
        color={this._colors[comment.user_id_str ?? '']}
        isNotSent={isUnconfirmed(comment) && !pendingIds.has(comment.unique_id)}
        isNew={index === 0 && (comment.id ?? 0) > room.last_comment_id}
        onRetry={conversation.retry}
        onDelete={this._delete}
        navigateTo={navigateTo}
      />
    );
  };

  _renderComments() {
    const { refresh, loadOlder, keyExtractor } = this.props.conversation;
    const { comments, firstLoad, pendingPhotoCount: photos, isLoadingMore, hasNextPageFailed } = this.state.conversation;
    const hasFailed = firstLoad === 'failed';
    if (!comments.length && !photos) {
      if (firstLoad === 'running') return <Loader isLoading />;
      if (hasFailed) return <LoadFailed onRetry={refresh} />;
      return (
        <View style={styles.empty}>
          <Text centered size="mini" color={SHIP_GREY}>
            Belum ada pesan
          </Text>
        </View>
      );
    }
    // The member may write messages before the older ones are loaded. The list then shows a spinner or a retry button above them.
    return (
      <List
        ref={this._list}
        inverted
        rows={comments}
        keyExtractor={keyExtractor}
        renderRow={this._renderComment}
        extraData={this.state}
        header={photos ? <ChatBubble isSendingFile navigateTo={this.props.navigateTo} /> : null}
        isLoadingMore={isLoadingMore || firstLoad === 'running'}
        hasNextPageFailed={hasNextPageFailed || hasFailed}
        onEndReached={hasFailed ? refresh : loadOlder}
        contentContainerStyle={styles.content}
        style={styles.list}
      />
    );
  }

  render() {
    const { template, conversation } = this.props;
    const { accountType } = this.state;
    const { room } = this.state.conversation;
    return (
      <KeyboardAvoider style={styles.list}>
        <Container
          onBackOnline={conversation.refresh}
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
          <ChatInputBar idRoom={room.id} template={template} onSubmit={this._send} onPhoto={this._sendPhoto} />
        </Container>
      </KeyboardAvoider>
    );
  }
}

/** Shows the conversation of a room. If the route contains no room, the chat list opens instead. */
class ChatRoomScreen extends Component<Props, { conversation?: Conversation }> {
  state: { conversation?: Conversation } = {};

  componentDidMount() {
    const { room, comments, userData, navigateTo } = this.props;
    if (!room?.id) return navigateTo('ChatScreen', undefined, 'replace');
    // Don't call `getOrCreate` in the constructor or in `render`. It also updates the other open screens of this chat, and React
    // doesn't allow that while it renders.
    this.setState({ conversation: Conversation.getOrCreate(userData, room, comments) });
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
