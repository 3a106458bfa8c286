import { PureComponent } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { dismissKeyboard } from '@/core/platform/keyboard';
import { GREY_DISABLE, GUN_METAL, PALE_BLUE, REDDISH, REDDISH_DISABLED, WHITE } from '@/core/util/colors';
import { FONT_SIZE, WP2, WP3 } from '@/core/util/sizes';
import { fontOf } from '@/ui/kit/fonts';
import { Form } from '@/ui/kit/Form';
import type { FormRenderProps } from '@/ui/kit/Form';
import { Icon } from '@/ui/kit/Icon';
import { Modal, opensBy } from '@/ui/kit/Modal';
import { PopupMenu } from '@/ui/kit/PopupMenu';
import { Touchable } from '@/ui/kit/Touchable';

import { chatRoomOption } from './chatRoomOption';
import type { ChatRoomOptionProps } from './chatRoomOption';

interface Message {
  comment: string;
}

interface Props extends ChatRoomOptionProps {
  /** Stands in the field already. */
  template?: string;
  onSubmit?: (message: Message) => void;
}

/** Where a message is written, and a photo added. */
export class ChatInputBar extends PureComponent<Props> {
  _initial: Message = { comment: this.props.template ?? '' };

  _submit = ({ formData }: { formData: Message }) => this.props.onSubmit?.(formData);

  _renderBar = ({ formData: { comment }, onChange, onSubmit }: FormRenderProps<Message, void>) => {
    const send = () => {
      if (!comment) return;
      dismissKeyboard();
      onSubmit();
      onChange('comment')('');
    };
    return (
      <View style={styles.bar}>
        <Modal renderModalContent={({ toggleModal }) => <PopupMenu {...this.props} menuOptions={chatRoomOption} onClose={() => toggleModal()} />}>
          {opensBy((open) => (
            <Touchable accessibilityLabel="Kirim foto" onPress={open} style={styles.button}>
              <Icon centered name="plus" type="MaterialCommunityIcons" size="massive" color={REDDISH} />
            </Touchable>
          ))}
        </Modal>
        <TextInput
          multiline
          value={comment}
          onChangeText={onChange('comment')}
          placeholder="Type a message"
          placeholderTextColor={GREY_DISABLE}
          aria-label="Type a message"
          style={styles.field}
        />
        <Touchable
          accessibilityLabel="Kirim"
          onPress={send}
          style={[styles.button, styles.send, { backgroundColor: comment ? REDDISH : REDDISH_DISABLED }]}
        >
          <Icon centered name="send" type="MaterialCommunityIcons" color={WHITE} />
        </Touchable>
      </View>
    );
  };

  render() {
    return (
      <Form<Message, void> initialValue={this._initial} onSubmit={this._submit}>
        {this._renderBar}
      </Form>
    );
  }
}

const BUTTON = 36;
const PADDING = (BUTTON - 1.4 * FONT_SIZE.mini) / 2;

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
    flex: 1,
    minHeight: BUTTON,
    maxHeight: 4 * FONT_SIZE.mini + 2 * PADDING,
    paddingHorizontal: WP3,
    paddingVertical: PADDING,
    fontSize: FONT_SIZE.mini,
    lineHeight: 1.4 * FONT_SIZE.mini,
    fontFamily: fontOf('Circular', 300),
    color: GUN_METAL,
  },
});
