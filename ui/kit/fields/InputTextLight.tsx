import { PureComponent } from 'react';
import type { ReactNode, Ref } from 'react';
import { TextInput } from 'react-native';
import type { KeyboardTypeOptions, ReturnKeyTypeOptions, StyleProp, TextInputProps, TextStyle } from 'react-native';

import { dismissKeyboard } from '@/core/platform/keyboard';
import { GREY, GREY_WARM } from '@/core/util/colors';
import { FONT_SIZE, WP1, WP2 } from '@/core/util/sizes';

import { fontOf } from '../texts/fonts';

import { FieldFrame } from './FieldFrame';
import type { FieldFrameProps } from './FieldFrame';
import { FIELD_STYLE, PLACEHOLDER_COLOR } from './fieldStyle';
import { PasswordToggle } from './PasswordToggle';
import { safeMaxLength } from './safeMaxLength';

export interface InputTextLightProps extends FieldFrameProps {
  onChangeText: (text: string) => void;
  /** Has no effect: the label is shown whenever `label` is set. */
  withLabel?: boolean;
  placeholder?: string;
  placeholderTextColor?: string;
  weight?: number;
  valueColor?: string;
  disabled?: boolean;
  editable?: boolean;
  /** Despite its name, this is the style of the text input, not of a container around it. */
  containerStyle?: StyleProp<TextStyle>;
  multiline?: boolean;
  /**
   * For long texts without line breaks, such as a title. The text can wrap, but the return key closes the keyboard instead of
   * adding a line break.
   */
  noLineBreaks?: boolean;
  /**
   * Minimum height of a multi-line field, in lines. React Native's own `numberOfLines` isn't used, because on phones it
   * would also limit the maximum height.
   */
  lineHeight?: number;
  /** Maximum height of a multi-line field, in lines. */
  maxLine?: number;
  /** Overrides `lineHeight`. */
  numberOfLines?: number;
  textAlignVertical?: TextStyle['textAlignVertical'];
  secureTextEntry?: boolean;
  toggleSecureTextEntry?: boolean;
  keyboardType?: KeyboardTypeOptions;
  autoComplete?: TextInputProps['autoComplete'];
  /** Use "words" for names and "characters" for codes. The keyboard then doesn't replace them with similar words. */
  autoCapitalize?: TextInputProps['autoCapitalize'];
  /** Set this to false for account names, which look like misspelt words to the keyboard. */
  autoCorrect?: false;
  autoFocus?: boolean;
  returnKeyType?: ReturnKeyTypeOptions;
  onSubmit?: () => void;
  innerRef?: Ref<TextInput>;
  onBlur?: () => void;
}

/** The default style of form fields, also used by `InputDate`. */
export const propsDefault = {
  size: 'small',
  type: 'Circular',
  weight: 300,
  valueColor: GREY,
  placeholderTextColor: PLACEHOLDER_COLOR,
} as const;

interface State {
  isEditing: boolean;
  showValue: boolean;
}

/** The text field with a label that forms use. It is a controlled component: its parent keeps the value. */
export class InputTextLight extends PureComponent<InputTextLightProps, State> {
  state: State = { isEditing: false, showValue: !this.props.secureTextEntry };

  _focus = (): void => this.setState({ isEditing: true });

  _blur = (): void => {
    this.setState({ isEditing: false });
    this.props.onBlur?.();
  };

  /** Pasted text may still contain line breaks. Replace them with spaces. */
  _changeLine = (text: string): void => this.props.onChangeText(text.replace(/[\r\n]+/g, ' '));

  _toggle = (): void => this.setState(({ showValue }) => ({ showValue: !showValue }));

  _heights(): TextStyle | undefined {
    const { size = propsDefault.size, bordered, multiline, numberOfLines, lineHeight = 5, maxLine } = this.props;
    if (!multiline) return undefined;
    const lines = numberOfLines ?? lineHeight;
    const line = FONT_SIZE[size];
    const edge = bordered ? WP2 : WP1;
    const space = 2 * edge;
    return {
      // The padding extends the touch area to the edge of the frame, and the negative margin keeps the layout the same.
      paddingVertical: edge,
      marginVertical: -edge,
      minHeight: space + line * lines + (lines === 1 ? 0 : space),
      maxHeight: maxLine ? space + line * maxLine + space : undefined,
    };
  }

  render(): ReactNode {
    const {
      value,
      onChangeText,
      placeholder,
      placeholderTextColor = propsDefault.placeholderTextColor,
      size = propsDefault.size,
      type = propsDefault.type,
      weight = propsDefault.weight,
      color,
      valueColor = propsDefault.valueColor,
      disabled = false,
      editable = true,
      containerStyle,
      multiline = false,
      noLineBreaks = false,
      textAlignVertical = 'top',
      toggleSecureTextEntry = false,
      keyboardType = 'default',
      autoComplete,
      autoCapitalize = 'none',
      autoCorrect,
      autoFocus,
      returnKeyType = 'done',
      onSubmit,
      innerRef,
      maxLength,
      iconRightCustom,
      label,
      labelv2,
    } = this.props;
    const { isEditing, showValue } = this.state;
    const textColor = color ?? (disabled ? GREY_WARM : valueColor);
    const textWeight = value ? weight : 200;

    return (
      <FieldFrame
        {...this.props}
        isFocused={isEditing}
        textColor={textColor}
        textWeight={textWeight}
        iconRightCustom={
          <>
            {toggleSecureTextEntry ? <PasswordToggle isHidden={!showValue} color={color ?? GREY} onPress={this._toggle} /> : null}
            {iconRightCustom}
          </>
        }
      >
        <TextInput
          ref={innerRef}
          value={value ?? ''}
          onChangeText={noLineBreaks ? this._changeLine : onChangeText}
          placeholder={placeholder}
          placeholderTextColor={placeholderTextColor}
          aria-label={label || labelv2 || placeholder}
          editable={editable}
          multiline={multiline}
          textAlignVertical={multiline ? textAlignVertical : undefined}
          maxLength={maxLength && safeMaxLength(maxLength, value ?? '')}
          secureTextEntry={!showValue}
          // With auto-correction, keyboards would change a visible password and add it to their dictionary.
          autoCorrect={this.props.secureTextEntry || ['words', 'characters'].includes(autoCapitalize) ? false : autoCorrect}
          keyboardType={keyboardType}
          autoComplete={autoComplete}
          autoCapitalize={autoCapitalize}
          autoFocus={autoFocus}
          returnKeyType={multiline && !noLineBreaks ? undefined : returnKeyType}
          submitBehavior={onSubmit && !multiline ? 'submit' : undefined}
          // Browsers ignore `submitBehavior`. To prevent a line break there when the return key is pressed, both
          // `blurOnSubmit` and `onSubmitEditing` must be set.
          blurOnSubmit={noLineBreaks || undefined}
          onSubmitEditing={onSubmit ?? (noLineBreaks ? dismissKeyboard : undefined)}
          onFocus={this._focus}
          onBlur={this._blur}
          style={[
            multiline ? FIELD_STYLE.multiLine : FIELD_STYLE.singleLine,
            { color: textColor, fontSize: FONT_SIZE[size], fontFamily: fontOf(type, textWeight) },
            this._heights(),
            containerStyle,
          ]}
        />
      </FieldFrame>
    );
  }
}
