import { createRef, PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextInputProps, TextInputSelectionChangeEvent, TextStyle, ViewStyle } from 'react-native';

import { GUN_METAL } from '@/core/util/colors';
import { findTypedMention, insertMention } from '@/core/util/mentions';
import type { TypedMention } from '@/core/util/mentions';
import { AutoGrowTextInput } from '@/ui/kit/fields/AutoGrowTextInput';
import { safeMaxLength } from '@/ui/kit/fields/safeMaxLength';
import { Text } from '@/ui/kit/texts/Text';

interface Props extends Pick<TextInputProps, 'accessibilityLabel' | 'editable' | 'onFocus' | 'placeholder'> {
  value: string;
  onChangeText: (text: string) => void;
  /** Called whenever the typed part of a name changes. `keyword` includes the "@". */
  triggerCallback: (keyword: string) => void;
  /** Called when the member is no longer typing a mention, for example because the "@" was deleted. */
  onCloseSuggestionsPanel: () => void;
  /** If set, a counter below the field shows how many characters are used. */
  maxLength?: number;
  textInputMinHeight?: number;
  textInputStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

interface State {
  /** The position to which the cursor must move. Undefined as soon as the cursor has moved there. */
  selection?: { start: number; end: number };
}

const cursorAt = (cursor: number) => ({ start: cursor, end: cursor });

/**
 * Returns the position of the cursor after the member has changed the text from `before` to `after`. The text behind the
 * cursor is still the same, so the cursor is where the common ending of both texts begins.
 */
function cursorAfter(before: string, after: string): number {
  let same = 0;
  while (same < Math.min(before.length, after.length) && before.at(-1 - same) === after.at(-1 - same)) same += 1;
  return after.length - same;
}

/** A text field with several lines, in which members can be mentioned with "@". */
export class MentionInput extends PureComponent<Props, State> {
  /**
   * If the field already contains a text, place the cursor at the end of this text. Browsers would place it at the
   * beginning.
   */
  state: State = this.props.value ? { selection: cursorAt(this.props.value.length) } : {};
  _field = createRef<AutoGrowTextInput>();
  _typed: TypedMention | undefined;

  focus = () => this._field.current?.focus();

  /** Replaces the typed part of a name with the member's full name. */
  choose = (name: string) => {
    if (!this._typed) return;
    const { text, cursor } = insertMention(this.props.value, this._typed, name);
    this._typed = undefined;
    this.props.onChangeText(text);
    this.setState({ selection: cursorAt(cursor) });
    this.focus();
  };

  /**
   * Checks whether the member is typing a mention. Called for every new text and for every new cursor position, because the
   * order of these two events differs between phones.
   */
  _detectMention(text: string, cursor: number) {
    const before = this._typed;
    this._typed = findTypedMention(text, cursor);
    if (!this._typed) {
      if (before) this.props.onCloseSuggestionsPanel();
    } else if (this._typed.keyword !== before?.keyword) {
      this.props.triggerCallback(this._typed.keyword);
    }
  }

  _onChangeText = (text: string) => {
    const cursor = cursorAfter(this.props.value, text);
    this.props.onChangeText(text);
    this._detectMention(text, cursor);
  };

  _onSelectionChange = ({ nativeEvent: { selection } }: TextInputSelectionChangeEvent) => {
    this.setState({ selection: undefined });
    if (selection.start === selection.end) this._detectMention(this.props.value, selection.end);
  };

  render() {
    const { triggerCallback, onCloseSuggestionsPanel, textInputMinHeight = 30, textInputStyle, style, ...field } = this.props;
    return (
      <View style={style}>
        <AutoGrowTextInput
          {...field}
          ref={this._field}
          testID="chat_input_text"
          maxLength={field.maxLength && safeMaxLength(field.maxLength, field.value)}
          defaultHeight={textInputMinHeight}
          selection={this.state.selection}
          onChangeText={this._onChangeText}
          onSelectionChange={this._onSelectionChange}
          style={textInputStyle}
        />
        {field.maxLength ? (
          <Text size="xtiny" color={GUN_METAL} style={styles.counter}>
            {`${field.value.length}/${field.maxLength}`}
          </Text>
        ) : null}
      </View>
    );
  }
}

const styles = StyleSheet.create({ counter: { alignSelf: 'flex-end', marginTop: 2 } });
