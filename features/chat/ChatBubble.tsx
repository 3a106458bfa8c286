import { createRef, PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ChatCustomPayload } from '@/core/api/records/chatRecords';
import { copyText } from '@/core/platform/clipboard';
import { CHAT_EVENT } from '@/core/services/chat/chatConfig';
import { BLUE_CHAT, GUN_METAL, PALE_GREY_THREE, RED_GOOGLE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import { firstLink } from '@/core/util/findLinks';
import { WP1, WP2, WP3, WP30, WP4, WP75 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { MenuRow } from '@/ui/kit/menus/MenuRow';
import { AutoHeightImage } from '@/ui/kit/pictures/AutoHeightImage';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Modal } from '@/ui/kit/sheets/Modal';
import { Loader } from '@/ui/kit/states/Loader';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';
import { Text } from '@/ui/kit/texts/Text';
import { LinkedText } from '@/ui/widgets/texts/LinkedText';
import { LinkPreview } from '@/ui/widgets/texts/LinkPreview';

import { ChatEventNote } from './ChatEventNote';

interface Props {
  message?: string;
  username?: string;
  timeStamp?: string;
  ownComment?: boolean;
  payload?: ChatCustomPayload;
  isGroup?: boolean;
  /** The colour of the sender's name. */
  color?: string;
  /** True if the message couldn't be sent. A tap on the error text below the bubble calls `onRetry`. */
  isNotSent?: boolean;
  onRetry?: () => void;
  onDelete?: () => void;
  navigateTo: NavigateTo;
  /** Shows a spinner in place of a photo that is being sent. */
  isSendingFile?: boolean;
}

const doNothing = () => undefined;

/** A message, or a notice about a change in a group. */
export class ChatBubble extends PureComponent<Props, { hasMenu: boolean }> {
  /** The menu is only mounted when it is first opened, because a conversation can have hundreds of bubbles. */
  state = { hasMenu: false };
  _menu = createRef<Modal>();

  _openMenu = () => {
    if (this._menu.current) this._menu.current.open();
    else this.setState({ hasMenu: true });
  };

  _openPhoto = () => {
    const { ownComment, payload, navigateTo } = this.props;
    const images = [{ url: payload?.content.url ?? '' }];
    navigateTo('ImagePreviewScreen', ownComment ? { images, withIndicator: false } : { images });
  };

  _renderMenu() {
    const { message = '', onDelete = doNothing } = this.props;
    const rows = [
      ...(message ? [{ title: 'Copy', iconName: 'content-copy', run: () => void copyText(message) }] : []),
      { title: 'Delete', iconName: 'delete-outline', run: onDelete },
    ];
    return (
      <Modal
        ref={this._menu}
        isVisible
        renderModalContent={({ toggleModal }) =>
          rows.map(({ run, ...textProps }) => (
            <MenuRow
              key={textProps.title}
              {...textProps}
              onPress={() => {
                toggleModal();
                run();
              }}
            />
          ))
        }
      >
        {(_trigger, modal) => modal}
      </Modal>
    );
  }

  _renderPhoto() {
    const { payload } = this.props;
    const url = payload?.type === 'image' ? payload.content.url : undefined;
    if (!url) return null;
    return (
      <Touchable isLarge accessibilityLabel="Foto" onPress={this._openPhoto}>
        <AutoHeightImage source={{ uri: url }} width={WP30} borderRadius={WP3} style={chatBubbleStyle.photo} />
      </Touchable>
    );
  }

  _renderText() {
    const { message, ownComment } = this.props;
    if (!message) return null;
    if (ownComment) {
      return (
        <Touchable
          isLarge
          opacity={0.8}
          role="none"
          onLongPress={this._openMenu}
          style={[chatBubbleStyle.bubble, chatBubbleStyle.own]}
        >
          <LinkedText isUnderlined text={message} size="mini" color={WHITE} linkColor={WHITE} style={chatBubbleStyle.ownText} />
        </Touchable>
      );
    }
    return (
      <View style={[chatBubbleStyle.bubble, chatBubbleStyle.other]}>
        {this._renderSender()}
        <LinkedText isUnderlined text={message} size="mini" color={GUN_METAL} />
      </View>
    );
  }

  _renderSender() {
    const { username, ownComment, isGroup, color } = this.props;
    if (ownComment || !isGroup) return null;
    return (
      <Text numberOfLines={1} size="xmini" weight={500} color={color}>
        {username}
      </Text>
    );
  }

  render() {
    const { message = '', username, timeStamp, ownComment, payload, isGroup, isNotSent, isSendingFile, onRetry } = this.props;
    if (isSendingFile) {
      return (
        <View style={[chatBubbleStyle.row, chatBubbleStyle.ownRow]}>
          <View style={[chatBubbleStyle.bubble, chatBubbleStyle.sending]}>
            <Loader isLoading size="mini" />
          </View>
        </View>
      );
    }
    // Notices, for example that a member has created the group, are only sent in groups. In a chat between two members, the
    // other member could send a notice that looks like a message from the app. So show it there as a normal message.
    const event = isGroup ? payload?.type : undefined;
    if (event === CHAT_EVENT.VL_STATIC_GROUP_EVENT) return <ChatEventNote text={message} />;
    const sender = ownComment ? 'Kamu' : username;
    if (event === CHAT_EVENT.VL_GROUP_EVENT) return <ChatEventNote text={`${sender} ${message}`} />;
    const time = formatDate(timeStamp || new Date(), 'HH:mm');
    return (
      <View testID="bubble">
        <View style={[chatBubbleStyle.row, ownComment && chatBubbleStyle.ownRow]}>
          <View style={[chatBubbleStyle.content, ownComment && chatBubbleStyle.ownContent]}>
            {/* A photo has no bubble that could contain the sender's name. So the name is shown above the photo. */}
            {!message && this._renderSender()}
            {this._renderPhoto()}
            {this._renderText()}
          </View>
          <Text
            size="tiny"
            color={SHIP_GREY}
            // With a screen reader, members can't see on which side a message is. So the sender's name is read together with
            // the time, unless it is already above the message.
            aria-label={isGroup && !ownComment ? undefined : `${sender}, ${time}`}
            style={chatBubbleStyle.time}
          >
            {time}
          </Text>
        </View>
        {isNotSent && (
          <LiveRegion style={chatBubbleStyle.notSent}>
            <Touchable onPress={onRetry} onLongPress={this._openMenu}>
              <Text size="tiny" color={RED_GOOGLE}>
                Gagal terkirim. Ketuk untuk mencoba lagi
              </Text>
            </Touchable>
          </LiveRegion>
        )}
        {firstLink(message) && (
          <View style={[chatBubbleStyle.preview, ownComment && chatBubbleStyle.ownPreview]}>
            <LinkPreview text={message} />
          </View>
        )}
        {this.state.hasMenu && this._renderMenu()}
      </View>
    );
  }
}

export const chatBubbleStyle = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: WP2, marginVertical: WP1 },
  ownRow: { flexDirection: 'row-reverse' },
  content: { flexShrink: 1, maxWidth: WP75, alignItems: 'flex-start', gap: WP1 },
  ownContent: { alignItems: 'flex-end' },
  bubble: { maxWidth: '100%', paddingHorizontal: WP4, paddingVertical: WP2, borderRadius: WP4 },
  own: { borderTopRightRadius: 0, backgroundColor: BLUE_CHAT },
  ownText: { textAlign: 'right' },
  other: { borderTopLeftRadius: 0, backgroundColor: PALE_GREY_THREE },
  sending: { borderTopRightRadius: 0, backgroundColor: WHITE },
  photo: { backgroundColor: PALE_GREY_THREE },
  time: { flexShrink: 0, marginBottom: WP1 },
  notSent: { alignSelf: 'flex-end', paddingVertical: WP2 },
  preview: { width: WP75, marginVertical: WP1 },
  ownPreview: { alignSelf: 'flex-end' },
});
