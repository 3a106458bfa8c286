import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { connect } from 'react-redux';

import type { RootState } from '@/core/store/rootReducer';
import type { Id } from '@/core/util/read';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { suggestionQuery } from '@/ui/kit/fields/suggestionQuery';
import type { SuggestionItem, SuggestionSource } from '@/ui/kit/fields/suggestionQuery';
import { Modal } from '@/ui/kit/sheets/Modal';

import { recentOf, settlePick, suggestionOf, textOf } from './picks';
import type { ItemFields, PickRules } from './picks';

interface PickerOptions extends ItemFields, Omit<PickRules, 'asObject'> {
  /** Opens the picker; it receives no touches itself. */
  triggerComponent?: ReactNode;
  header?: string;
  placeholder?: string;
  /** An endpoint of the pick lists. */
  suggestion?: SuggestionSource;
  /** The name under which the typed text is sent. */
  suggestionKey?: string;
  /** Shows what the member searched for lately, too. */
  extraResult?: boolean;
  /** Offers the typed text itself. */
  createNew?: boolean;
  /** An element is drawn as it is; a text in the rows' own style. */
  renderItem?: (text: string) => ReactNode;
  disabled?: boolean;
}

/**
 * With `asObject` a pick comes back whole, and as an empty record when it was cleared; text that the member made up
 * always comes as text.
 */
export type PickerProps = PickerOptions &
  (
    | { asObject?: false; onChange?: (text: string) => void }
    | { asObject: true; onChange?: (pick: SuggestionItem | string) => void }
  );

interface PickerState {
  keyword: string;
  suggestions: readonly SuggestionItem[];
  recent: readonly SuggestionItem[];
  /** From the first answer or the first focus on. */
  isListShown: boolean;
  /** An answer for what is typed is still to come. */
  isFetching: boolean;
  /** None came. */
  hasFailed: boolean;
}

/** What the sheet of a picker shows and does. */
export interface PickerSheet extends PickerState {
  options: PickerProps;
  setKeyword: (text: string) => void;
  /** Shows the list and asks for it anew. */
  focus: () => void;
  clear: () => void;
  pick: (item: SuggestionItem) => void;
  /** Hands back the typed text. */
  create: () => void;
  close: () => void;
  /** Goes on once the sheet is gone. */
  closeThen: (next: () => void) => void;
}

interface OwnProps {
  options: PickerProps;
  renderSheet: (sheet: PickerSheet) => ReactNode;
  panelStyle?: StyleProp<ViewStyle>;
  /** Asks before the sheet is first opened, so that the list is there by then. */
  preload?: boolean;
  /** Waits for a pause in typing. */
  delay?: number;
  /** Emptying the search field empties the list, and nothing is asked. */
  clearsList?: boolean;
  /** Several picks, one after the other. */
  staysOpen?: boolean;
  /** The sheet has closed with a pick, and is gone. */
  onPicked?: () => void;
  onShow?: () => void;
}

interface Props extends OwnProps {
  idUser: Id | undefined;
}

export function handBack(options: PickerProps, value: SuggestionItem | string): void {
  if (options.asObject) options.onChange?.(value);
  else if (typeof value === 'string') options.onChange?.(value);
}

/** Asks for suggestions, keeps them and hands back what is picked: all that the pickers have in common but their looks. */
class Picker extends PureComponent<Props, PickerState> {
  state: PickerState = {
    keyword: '', suggestions: [], recent: [], isListShown: false, isFetching: false, hasFailed: false,
  };

  private readonly query = suggestionQuery((response) => {
    if (!response) {
      this.setState({ isFetching: false, hasFailed: true });
      return;
    }
    const { options } = this.props;
    this.setState({
      suggestions: response.suggestions.map((item) => suggestionOf(item, options)),
      recent: options.extraResult ? response.recent.map((item) => recentOf(item, options)) : [],
      isListShown: true,
      isFetching: false,
      hasFailed: false,
    });
  }, this.props.delay);

  componentDidMount() {
    if (this.props.preload) this._fetch();
  }

  componentWillUnmount() {
    this.query.stop();
  }

  _fetch = () => {
    const { options: { suggestion, suggestionKey = '' }, idUser } = this.props;
    if (!suggestion) return;
    this.setState({ isFetching: true });
    this.query.run({ source: suggestion, key: suggestionKey, text: this.state.keyword, idUser });
  };

  _focus = () => this.setState({ isListShown: true }, this._fetch);

  /** Blanks alone are nothing that could be looked for or made up. */
  _type = (text: string) => this.setState({ keyword: text.trimStart() }, this._fetch);

  _clear = () => {
    if (!this.props.clearsList) {
      this.setState({ keyword: '' }, this._focus);
      return;
    }
    this.query.stop();
    this.setState({ keyword: '', suggestions: [], isFetching: false, hasFailed: false });
  };

  _sheet({ close, closeThen }: Pick<PickerSheet, 'close' | 'closeThen'>): PickerSheet {
    const { options, staysOpen, onPicked } = this.props;
    return {
      ...this.state,
      options,
      setKeyword: this._type,
      focus: this._focus,
      clear: this._clear,
      pick: (item) => {
        const { value, keyword } = settlePick(item, textOf(item, options), this.state.keyword, options);
        this.setState({ keyword }, staysOpen ? this._fetch : undefined);
        handBack(options, value);
        if (!staysOpen) closeThen(() => onPicked?.());
      },
      create: () => {
        handBack(options, this.state.keyword.trim());
        close();
      },
      close,
      closeThen,
    };
  }

  render() {
    const { options: { triggerComponent, disabled }, renderSheet, panelStyle, onShow } = this.props;
    return (
      <Modal
        style={panelStyle}
        onShow={onShow}
        renderModalContent={({ toggleModal, closeThen }) => renderSheet(this._sheet({ close: () => toggleModal(), closeThen }))}
      >
        {({ toggleModal, isVisible }, modal) => {
          const _press = () => {
            if (!isVisible) this._fetch();
            toggleModal();
          };
          return (
            <>
              <Touchable opacity={disabled ? 1 : 0.8} disabled={disabled} style={styles.trigger} onPress={_press}>
                <View style={styles.untouched}>{triggerComponent}</View>
              </Touchable>
              {modal}
            </>
          );
        }}
      </Modal>
    );
  }
}

const styles = StyleSheet.create({
  trigger: { width: '100%', flexShrink: 1 },
  untouched: { pointerEvents: 'none' },
});

export const SuggestionPicker = connect((state: RootState) => ({ idUser: state.auth.user.id_user }))(Picker);
