import { Component, createRef } from 'react';
import type { ReactNode } from 'react';
import { TextInput } from 'react-native';
import type { TextInputProps } from 'react-native';

import { FIELD_STYLE } from './fieldStyle';

interface AutoGrowTextInputProps extends TextInputProps {
  /** The smallest height, and the one it goes back to. */
  defaultHeight: number;
}

/** A text field of many lines that is as high as what is in it. */
export class AutoGrowTextInput extends Component<AutoGrowTextInputProps> {
  private readonly field = createRef<TextInput>();

  resetInputText = (): void => this.field.current?.clear();

  focus = (): void => this.field.current?.focus();

  render(): ReactNode {
    const { defaultHeight, style, ...rest } = this.props;
    return (
      <TextInput
        {...rest}
        ref={this.field}
        multiline
        style={[FIELD_STYLE.lines, style, { height: undefined, minHeight: defaultHeight }]}
      />
    );
  }
}
