import { Component, createRef } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import type { TextInputProps } from 'react-native';

import { GREY } from '@/core/util/colors';
import { FONT_SIZE } from '@/core/util/sizes';

import { fontOf } from '../texts/fonts';

import { FIELD_STYLE, PLACEHOLDER_COLOR } from './fieldStyle';

interface AutoGrowTextInputProps extends TextInputProps {
  /** The minimum height, which is also the height of an empty field. */
  defaultHeight: number;
}

/** A multi-line text field that grows with its text. */
export class AutoGrowTextInput extends Component<AutoGrowTextInputProps> {
  readonly _field = createRef<TextInput>();

  resetInputText = (): void => this._field.current?.clear();

  focus = (): void => this._field.current?.focus();

  render(): ReactNode {
    const { defaultHeight, style, ...rest } = this.props;
    return (
      <TextInput
        placeholderTextColor={PLACEHOLDER_COLOR}
        accessibilityLabel={rest.placeholder}
        {...rest}
        ref={this._field}
        multiline
        // By default, Android centres the text vertically.
        textAlignVertical="top"
        style={[FIELD_STYLE.multiLine, styles.text, style, { height: undefined, minHeight: defaultHeight }]}
      />
    );
  }
}

const styles = StyleSheet.create({
  text: { color: GREY, fontSize: FONT_SIZE.small, fontFamily: fontOf('Circular', 300) },
});
