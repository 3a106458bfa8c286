import { createRef, PureComponent } from 'react';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, TextInput, View } from 'react-native';
import type { LayoutChangeEvent, ReturnKeyTypeOptions, StyleProp, TextStyle } from 'react-native';

import { GREY, GREY_DISABLE, SILVER, WHITE, WHITE20, WHITE50 } from '@/core/util/colors';
import { FONT_SIZE, WP05, WP1, WP105, WP2, WP3, WP4, WP50 } from '@/core/util/sizes';
import type { FontSize } from '@/core/util/sizes';

import type { FormListChange } from '../forms/Form';
import { BORDER_STYLE } from '../layout/sharedStyles';
import { Icon } from '../pictures/Icon';
import { fontOf } from '../texts/fonts';
import { Text } from '../texts/Text';

import { FIELD_STYLE, PLACEHOLDER_COLOR } from './fieldStyle';
import { InputTextSuggestions } from './InputTextSuggestions';
import type { SuggestionChoice } from './InputTextSuggestions';
import { keepFocusProps } from './keepFocusProps';
import { PasswordToggle } from './PasswordToggle';
import { suggestionQuery } from './suggestionQuery';
import type { Suggestions, SuggestionSource } from './suggestionQuery';

interface MeasuredLayout {
  x: number;
  y: number;
  width: number;
  height: number;
  pageX: number;
  pageY: number;
}

/** With `suggestion`, the member chooses a suggestion, and `onChangeText` gets its value instead of the typed text. */
type ModeProps =
  | { suggestion?: undefined; selection?: false; onChangeText?: (text: string) => void }
  /** `value` is null after the member has deselected a suggestion. */
  | { suggestion: SuggestionSource; selection?: false; onChangeText?: (value: string | null) => void }
  /** The member can choose several suggestions, which are shown as chips. */
  | { suggestion?: SuggestionSource; selection: true; onChangeText?: FormListChange<readonly string[]> };

type InputTextProps = ModeProps & {
  value?: string | null;
  label?: string | null;
  placeholder?: string;
  size?: FontSize;
  isLight?: boolean;
  noBorder?: boolean;
  backgroundColor?: string;
  rounded?: boolean;
  /** Any number makes the field pill-shaped. */
  radius?: number;
  flex1?: boolean;
  multiline?: boolean;
  editable?: boolean;
  secureTextEntry?: boolean;
  toggleSecureTextEntry?: boolean;
  returnKeyType?: ReturnKeyTypeOptions;
  inputStyle?: StyleProp<TextStyle>;
  onLayout?: (layout: MeasuredLayout) => void;
  suggestionKey?: string;
  suggestionPathResult?: string;
  suggestionPathValue?: string;
  suggestionCreateNewOnEmpty?: boolean;
  selectionData?: readonly string[];
  selectionDataBackground?: string;
};

interface State {
  text: string;
  isLoading: boolean;
  isListOpen: boolean;
  suggestions: Suggestions | undefined;
  showValue: boolean;
  width: number | undefined;
}

/**
 * The text field of the older sign-in and registration screens. With `suggestion`, it shows suggestions while the member
 * types.
 */
export class InputText extends PureComponent<InputTextProps, State> {
  state: State = {
    text: this.props.value ?? '',
    isLoading: false,
    isListOpen: false,
    suggestions: undefined,
    showValue: !this.props.secureTextEntry,
    width: undefined,
  };

  readonly _field = createRef<TextInput>();
  readonly _block = createRef<View>();
  /** The last choice. If the member leaves the field without a new choice, the field shows the last one again. */
  _committed: SuggestionChoice = { text: this.state.text, value: this.props.value ?? null };
  _hasPicked = false;
  /** True from the moment the field is focused until the member chooses a suggestion or leaves the field. */
  _isEditing = false;

  readonly _query = suggestionQuery((suggestions) => {
    this.setState({ isLoading: false });
    if (suggestions) this.setState({ suggestions, isListOpen: true });
  });

  componentDidUpdate({ value: before }: InputTextProps): void {
    const { value = null } = this.props;
    // After the member has chosen a suggestion, the parent passes its value back as `value`. Don't show this value, because
    // it may be an id. The field already shows the suggestion's text.
    if (value === (before ?? null) || value === this._committed.value) return;
    this._committed = { text: value ?? '', value };
    this._hasPicked = false;
    this.setState({ text: value ?? '' });
  }

  componentWillUnmount(): void {
    this._query.stop();
  }

  _fetchSuggestions(text: string): void {
    const { suggestion, suggestionKey = '' } = this.props;
    if (!suggestion) return;
    this.setState({ isLoading: true });
    this._query.run({ source: suggestion, key: suggestionKey, text });
  }

  _focus = (): void => {
    if (!this.props.suggestion) return;
    this._isEditing = true;
    this._fetchSuggestions(this.state.text);
  };

  _type = (typed: string): void => {
    const { suggestion, onChangeText } = this.props;
    // Remove spaces at the start. Without this, the app would search for a text of only spaces, and offer to add it as a new
    // entry.
    const text = suggestion ? typed.trimStart() : typed;
    this.setState({ text });
    if (suggestion) this._fetchSuggestions(text);
    else onChangeText?.(text);
  };

  _blur = (): void => {
    const { suggestion, selection, onChangeText } = this.props;
    if (!suggestion) return;
    this._query.stop();
    this.setState({ isListOpen: false, isLoading: false });
    if (!this._isEditing) return;
    this._isEditing = false;
    this.setState({ text: selection ? '' : this._committed.text });
    if (!selection) onChangeText?.(this._committed.value ?? '');
  };

  _pick = (pick: SuggestionChoice): void => {
    const { suggestion, selection, onChangeText } = this.props;
    if (selection) {
      this.setState({ text: '' });
      this._fetchSuggestions('');
      // Only TypeScript needs this check. `value` is null if a tap has deselected a suggestion in the list, and this isn't
      // possible with `selection`.
      if (pick.value !== null) onChangeText?.(pick.value);
      return;
    }
    this._committed = pick;
    this._hasPicked = pick.value !== null;
    this._isEditing = false;
    this.setState({ text: pick.text });
    if (suggestion) onChangeText?.(pick.value);
    this._field.current?.blur();
  };

  _remove = (index: number): void => {
    const { selection, selectionData = [], onChangeText } = this.props;
    if (selection)
      onChangeText?.(
        selectionData.filter((_value, at) => at !== index),
        true,
      );
  };

  _toggle = (): void => this.setState(({ showValue }) => ({ showValue: !showValue }));

  _measure = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    this.setState({ width: layout.width });
    const { onLayout } = this.props;
    if (!onLayout) return;
    this._block.current?.measure((x, y, width, height, pageX, pageY) => onLayout({ x, y, width, height, pageX, pageY }));
  };

  _renderList(): ReactNode {
    const {
      suggestionPathResult = '',
      suggestionPathValue,
      suggestionCreateNewOnEmpty,
      selection,
      selectionData = [],
    } = this.props;
    const { suggestions, isListOpen, width, text } = this.state;
    if (!isListOpen || !suggestions) return null;
    return (
      <InputTextSuggestions
        suggestions={suggestions.suggestions}
        typed={text}
        width={width}
        pathResult={suggestionPathResult}
        pathValue={suggestionPathValue}
        canCreate={suggestionCreateNewOnEmpty}
        isSelected={(value) => (selection ? selectionData.includes(value) : this._hasPicked && value === this._committed.value)}
        canUndo={!selection}
        onSelect={this._pick}
      />
    );
  }

  _renderChips(): ReactNode {
    const { selection, selectionData = [], selectionDataBackground = WHITE50, isLight } = this.props;
    if (!selection || !selectionData.length) return null;
    const color = isLight ? GREY : WHITE;
    return (
      <View {...keepFocusProps} style={styles.chips}>
        {selectionData.map((value, index) => (
          <View key={`${value}-${index}`} style={[styles.chip, { backgroundColor: selectionDataBackground }]}>
            <Text size="mini" color={color}>
              {value}
            </Text>
            <Icon
              centered
              name="close"
              size="tiny"
              color={color}
              accessibilityLabel={`Hapus ${value}`}
              style={styles.chipIcon}
              onPress={() => this._remove(index)}
            />
          </View>
        ))}
      </View>
    );
  }

  render(): ReactNode {
    const {
      label = 'Your Input',
      placeholder,
      size = 'small',
      isLight = false,
      noBorder = false,
      backgroundColor = WHITE20,
      rounded,
      radius,
      flex1 = false,
      multiline = false,
      editable = true,
      toggleSecureTextEntry = false,
      returnKeyType,
      inputStyle,
      selection = false,
    } = this.props;
    const { text, isLoading, showValue } = this.state;
    const color = isLight ? GREY : WHITE;
    const isPill = rounded || radius !== undefined;

    return (
      <View style={flex1 ? styles.flex : styles.full}>
        <View ref={this._block} onLayout={this._measure}>
          {label ? (
            <Text size={isLight ? 'xmini' : 'mini'} weight={isLight ? 300 : 400} color={isLight ? GREY_DISABLE : WHITE}>
              {label}
            </Text>
          ) : null}
          <View
            style={[
              styles.box,
              isLight
                ? [styles.light, noBorder ? null : BORDER_STYLE.bottom]
                : [styles.dark, { backgroundColor, borderRadius: isPill ? WP50 : WP105 }],
            ]}
          >
            {selection ? <Icon centered name="search1" color={color} style={styles.before} /> : null}
            <TextInput
              ref={this._field}
              value={text}
              onChangeText={this._type}
              onFocus={this._focus}
              onBlur={this._blur}
              placeholder={placeholder}
              placeholderTextColor={isLight ? PLACEHOLDER_COLOR : SILVER}
              aria-label={label || placeholder}
              editable={editable}
              multiline={multiline}
              secureTextEntry={!showValue}
              // With auto-correction, keyboards would change a visible password and add it to their dictionary.
              autoCorrect={this.props.secureTextEntry ? false : undefined}
              autoCapitalize="none"
              returnKeyType={returnKeyType}
              style={[
                multiline ? FIELD_STYLE.multiLine : FIELD_STYLE.singleLine,
                { color, fontSize: FONT_SIZE[size], fontFamily: fontOf('Circular', 300) },
                inputStyle,
              ]}
            />
            {isLoading ? <ActivityIndicator size="small" color={isLight ? GREY : WHITE} /> : null}
            {toggleSecureTextEntry ? <PasswordToggle isHidden={!showValue} color={color} onPress={this._toggle} /> : null}
          </View>
        </View>
        {this._renderList()}
        {this._renderChips()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  flex: { flex: 1 },
  full: { width: '100%' },
  box: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  dark: { marginVertical: WP105, paddingHorizontal: WP4, paddingVertical: WP2 },
  light: { paddingVertical: WP1 },
  before: { marginRight: WP2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginTop: WP1 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    marginRight: WP2,
    marginBottom: WP2,
    paddingHorizontal: WP3,
    paddingVertical: WP105,
    borderRadius: WP50,
  },
  chipIcon: { marginLeft: WP1 + WP05 },
});
