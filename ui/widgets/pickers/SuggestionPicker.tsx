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
  /** The element that opens the picker when it is pressed. Controls inside this element don't react to touches. */
  triggerComponent?: ReactNode;
  header?: string;
  placeholder?: string;
  /** The endpoint that returns the suggestions. */
  suggestion?: SuggestionSource;
  /** The name of the request parameter that contains the typed text. */
  suggestionKey?: string;
  /** If true, the picker also shows the member's recent searches. */
  extraResult?: boolean;
  /** Whether the member can also select the typed text itself as a new value. */
  createNew?: boolean;
  /** Renders the text of a row. If it returns a string, the row's default style is used. */
  renderItem?: (text: string) => ReactNode;
  disabled?: boolean;
}

/**
 * With `asObject`, `onChange` receives the whole suggestion, or an empty object if the value was cleared. A new value that
 * the member typed is always passed as a string.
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
  /** False until the first request has ended or the search field has been focused. */
  isListShown: boolean;
  /** True while the suggestions for the typed text are loading. */
  isFetching: boolean;
  /** True if the last request for suggestions failed. */
  hasFailed: boolean;
}

/** The state and the functions that `renderSheet` receives. */
export interface PickerSheet extends PickerState {
  options: PickerProps;
  setKeyword: (text: string) => void;
  /** Shows the list of suggestions and loads it again. */
  focus: () => void;
  clear: () => void;
  pick: (item: SuggestionItem) => void;
  /** Passes the typed text to `onChange` and closes the sheet. */
  create: () => void;
  close: () => void;
  /** Closes the sheet. Calls `next` after the sheet has disappeared. */
  closeThen: (next: () => void) => void;
}

interface OwnProps {
  options: PickerProps;
  renderSheet: (sheet: PickerSheet) => ReactNode;
  panelStyle?: StyleProp<ViewStyle>;
  /** If true, the first suggestions are loaded before the sheet is opened, so that the sheet shows them immediately. */
  preload?: boolean;
  /** How long the member must stop typing before suggestions are requested, in milliseconds. */
  delay?: number;
  /**
   * If true, clearing the search field also clears the list of suggestions. If false, the list then shows the suggestions for
   * an empty text.
   */
  clearsList?: boolean;
  /** If true, the sheet stays open after the member has selected a value, so that they can select several. */
  staysOpen?: boolean;
  /** Called after the member has selected a value, when the sheet has closed completely. */
  onClosedAfterPick?: () => void;
  onShow?: () => void;
}

interface Props extends OwnProps {
  idUser: Id | undefined;
}

export function emitChoice(options: PickerProps, value: SuggestionItem | string): void {
  if (options.asObject) options.onChange?.(value);
  else if (typeof value === 'string') options.onChange?.(value);
}

/**
 * The common logic of all pickers: loads the suggestions and passes the chosen value to `onChange`. `renderSheet` defines
 * the appearance.
 */
class Picker extends PureComponent<Props, PickerState> {
  state: PickerState = {
    keyword: '',
    suggestions: [],
    recent: [],
    isListShown: false,
    isFetching: false,
    hasFailed: false,
  };

  readonly _query = suggestionQuery((response) => {
    if (!response) {
      this.setState({ isListShown: true, isFetching: false, hasFailed: true });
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
    this._query.stop();
  }

  _fetch = () => {
    const {
      options: { suggestion, suggestionKey = '' },
      idUser,
    } = this.props;
    if (!suggestion) return;
    this.setState({ isFetching: true });
    this._query.run({ source: suggestion, key: suggestionKey, text: this.state.keyword, idUser });
  };

  _focus = () => this.setState({ isListShown: true }, this._fetch);

  /** Removes leading spaces, because a text that only consists of spaces can't be searched for or used as a new value. */
  _type = (text: string) => this.setState({ keyword: text.trimStart() }, this._fetch);

  _clear = () => {
    if (!this.props.clearsList) {
      this.setState({ keyword: '' }, this._focus);
      return;
    }
    this._query.stop();
    this.setState({ keyword: '', suggestions: [], isFetching: false, hasFailed: false });
  };

  _sheet({ close, closeThen }: Pick<PickerSheet, 'close' | 'closeThen'>): PickerSheet {
    const { options, staysOpen, onClosedAfterPick } = this.props;
    return {
      ...this.state,
      options,
      setKeyword: this._type,
      focus: this._focus,
      clear: this._clear,
      pick: (item) => {
        const { value, keyword } = settlePick(item, textOf(item, options), this.state.keyword, options);
        this.setState({ keyword }, staysOpen ? this._fetch : undefined);
        emitChoice(options, value);
        if (!staysOpen) closeThen(() => onClosedAfterPick?.());
      },
      create: () => {
        emitChoice(options, this.state.keyword.trim());
        close();
      },
      close,
      closeThen,
    };
  }

  render() {
    const {
      options: { triggerComponent, disabled },
      renderSheet,
      panelStyle,
      onShow,
    } = this.props;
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
