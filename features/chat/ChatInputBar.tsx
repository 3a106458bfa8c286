import { createRef, PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextInputKeyPressEvent } from 'react-native';

import { dismissKeyboard, hasPhysicalKeyboard, isSendKey } from '@/core/platform/keyboard';
import { KEY_UNSENT_CHAT_TEXT } from '@/core/storage/keys';
import { getLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
import { GUN_METAL, PALE_BLUE, PALE_GREY, REDDISH, REDDISH_DISABLED, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { FONT_SIZE, WP2, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { AutoGrowTextInput } from '@/ui/kit/fields/AutoGrowTextInput';
import { PopupMenu } from '@/ui/kit/menus/PopupMenu';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';

import { chatRoomOption } from './chatRoomOption';
import type { ChatRoomOptionProps } from './chatRoomOption';

interface Props extends ChatRoomOptionProps {
  idRoom: Id;
  /** The text that is in the field when the chat opens, unless the chat has an unsent text. */
  template?: string;
  onSubmit: (text: string) => void;
}

/** The text field for a message, with buttons to add a photo and to send. */
export class ChatInputBar extends PureComponent<Props, { text: string }> {
  state = { text: this.props.template ?? '' };

  _field = createRef<AutoGrowTextInput>();
  _isWriting = false;
  _isSending = false;
  /** The unsent text is stored on the phone, so that the member doesn't lose it if the chat closes. */
  _storageKey = `${KEY_UNSENT_CHAT_TEXT}${this.props.idRoom}`;

  async componentDidMount() {
    const text = await getLocalStorage(this._storageKey).catch(() => null);
    if (text) this.setState({ text });
  }

  _change = (text: string) => {
    this.setState({ text });
    setLocalStorage(this._storageKey, text).catch(() => undefined);
  };

  _send = () => {
    const { text } = this.state;
    if (!text) return;
    this._change('');
    this.props.onSubmit(text);
    // On devices with a physical keyboard, focus the text field again, so that the member can type the next message at once.
    if (hasPhysicalKeyboard()) this._field.current?.focus();
  };

  /**
   * iOS may correct the last word while the keyboard closes. So close the keyboard first, and send the corrected text in
   * `_blur`.
   */
  _press = () => {
    if (!this._isWriting) return this._send();
    this._isSending = true;
    dismissKeyboard();
  };

  _key = (event: TextInputKeyPressEvent) => {
    if (!isSendKey(event)) return;
    event.preventDefault();
    this._send();
  };

  _focus = () => {
    this._isWriting = true;
  };

  _blur = () => {
    if (this._isSending) setTimeout(this._send);
    this._isWriting = false;
    this._isSending = false;
  };

  render() {
    const { text } = this.state;
    return (
      <View style={styles.bar}>
        <Modal
          renderModalContent={({ toggleModal }) => (
            <PopupMenu onPhoto={this.props.onPhoto} menuOptions={chatRoomOption} onClose={toggleModal} />
          )}
        >
          {withTrigger((open) => (
            <Touchable accessibilityLabel="Kirim foto" onPress={open} style={styles.button}>
              <Icon centered name="plus" type="MaterialCommunityIcons" size="massive" color={REDDISH} />
            </Touchable>
          ))}
        </Modal>
        <AutoGrowTextInput
          ref={this._field}
          value={text}
          onChangeText={this._change}
          onKeyPress={hasPhysicalKeyboard() ? this._key : undefined}
          onFocus={this._focus}
          onBlur={this._blur}
          placeholder="Type a message"
          defaultHeight={BUTTON}
          style={styles.field}
        />
        <Touchable
          accessibilityLabel="Kirim"
          onPress={text ? this._press : undefined}
          style={[styles.button, styles.send, { backgroundColor: text ? REDDISH : REDDISH_DISABLED }]}
        >
          <Icon centered name="send" type="MaterialCommunityIcons" color={WHITE} />
        </Touchable>
      </View>
    );
  }
}

const BUTTON = 40;
const LINE = 1.3 * FONT_SIZE.mini;
const PADDING = (BUTTON - LINE) / 2;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: WP2,
    padding: WP2,
    borderTopWidth: 1,
    borderTopColor: PALE_BLUE,
    backgroundColor: WHITE,
  },
  button: { width: BUTTON, height: BUTTON, alignItems: 'center', justifyContent: 'center' },
  send: { borderRadius: BUTTON / 2 },
  field: {
    maxHeight: 4 * FONT_SIZE.mini + 2 * PADDING,
    paddingHorizontal: WP4,
    paddingVertical: PADDING,
    borderRadius: BUTTON / 2,
    fontSize: FONT_SIZE.mini,
    lineHeight: LINE,
    color: GUN_METAL,
    backgroundColor: PALE_GREY,
  },
});
