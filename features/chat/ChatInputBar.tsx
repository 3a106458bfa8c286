import { createRef, PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextInputKeyPressEvent } from 'react-native';

import { dismissKeyboard, hasPhysicalKeyboard, isSendKey } from '@/core/platform/keyboard';
import { GUN_METAL, PALE_BLUE, PALE_GREY, REDDISH, REDDISH_DISABLED, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { FONT_SIZE, WP2, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { AutoGrowTextInput } from '@/ui/kit/fields/AutoGrowTextInput';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { PopupMenu } from '@/ui/kit/menus/PopupMenu';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';

import { chatRoomOption } from './chatRoomOption';
import type { ChatRoomOptionProps } from './chatRoomOption';
import { deleteUnsentText, getUnsentText, onTextsRestored, setUnsentText } from './unsentTexts';

interface Message {
  comment: string;
}

interface Props extends ChatRoomOptionProps {
  idRoom: Id;
  /** The text that is in the field when the screen opens, unless the chat has an unsent text. */
  template?: string;
  onSubmit?: (message: Message) => void;
}

/** The text field for a message, with buttons to add a photo and to send. */
export class ChatInputBar extends PureComponent<Props> {
  _initial: Message = { comment: getUnsentText(this.props.idRoom) || (this.props.template ?? '') };

  _form = createRef<Form<Message, void>>();
  _field = createRef<AutoGrowTextInput>();
  _isWriting = false;
  _isSending = false;

  componentDidMount() {
    onTextsRestored(this.showUnsentText);
  }

  /** Call this when the screen is focused again. The member may have changed or sent the text in another screen of this chat. */
  showUnsentText = () => {
    const { idRoom, template } = this.props;
    const form = this._form.current;
    const text = getUnsentText(idRoom);
    if (text || form?.state.formData.comment !== template) form?.change('comment')(text);
  };

  _submit = ({ formData }: { formData: Message }) => {
    if (!formData.comment) return;
    // Clearing the text field usually deletes the text, too, but not if the screen has just been closed.
    deleteUnsentText(this.props.idRoom);
    this.props.onSubmit?.(formData);
  };

  _send(form: Form<Message, void> | null) {
    form?.submit();
    form?.change('comment')('');
    // On devices with a physical keyboard, focus the text field again, so that the member can type the next message at once.
    if (hasPhysicalKeyboard()) this._field.current?.focus();
  }

  /**
   * iOS may correct the last word while the keyboard closes. So close the keyboard first, and send the corrected text in
   * `_blur`.
   */
  _press = () => {
    if (!this._isWriting) return this._send(this._form.current);
    this._isSending = true;
    dismissKeyboard();
  };

  _key = (event: TextInputKeyPressEvent) => {
    if (!isSendKey(event)) return;
    event.preventDefault();
    this._send(this._form.current);
  };

  _focus = () => {
    this._isWriting = true;
  };

  _blur = () => {
    const form = this._form.current;
    if (this._isSending) setTimeout(() => this._send(form));
    this._isWriting = false;
    this._isSending = false;
  };

  _renderBar = ({ formData: { comment }, onChange }: FormRenderProps<Message, void>) => (
    <View style={styles.bar}>
      <Modal
        renderModalContent={({ toggleModal }) => <PopupMenu {...this.props} menuOptions={chatRoomOption} onClose={toggleModal} />}
      >
        {withTrigger((open) => (
          <Touchable accessibilityLabel="Kirim foto" onPress={open} style={styles.button}>
            <Icon centered name="plus" type="MaterialCommunityIcons" size="massive" color={REDDISH} />
          </Touchable>
        ))}
      </Modal>
      <AutoGrowTextInput
        ref={this._field}
        value={comment}
        onChangeText={onChange('comment')}
        onKeyPress={hasPhysicalKeyboard() ? this._key : undefined}
        onFocus={this._focus}
        onBlur={this._blur}
        placeholder="Type a message"
        defaultHeight={BUTTON}
        style={styles.field}
      />
      <Touchable
        accessibilityLabel="Kirim"
        onPress={comment ? this._press : undefined}
        style={[styles.button, styles.send, { backgroundColor: comment ? REDDISH : REDDISH_DISABLED }]}
      >
        <Icon centered name="send" type="MaterialCommunityIcons" color={WHITE} />
      </Touchable>
    </View>
  );

  render() {
    return (
      <Form<Message, void>
        ref={this._form}
        initialValue={this._initial}
        onSubmit={this._submit}
        onChangeInterceptor={({ state }) => setUnsentText(this.props.idRoom, state.comment)}
      >
        {this._renderBar}
      </Form>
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
