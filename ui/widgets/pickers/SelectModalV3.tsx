import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ApiResponse } from '@/core/api/endpoint';
import { BABY_BLUE, CLEAR_BLUE, GUN_METAL, PALE_BLUE_TWO, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { HP50, WP15, WP2, WP3, WP4 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

import { CreateNew, NothingFound } from './CreateNew';
import { ListHeading } from './ListHeading';
import { PickerChip } from './PickerChip';
import { entryText, isOffered, textOf } from './picks';
import { SearchField } from './SearchField';
import { SuggestionList } from './SuggestionList';
import { emitChoice, SuggestionPicker } from './SuggestionPicker';
import type { PickerProps, PickerSheet } from './SuggestionPicker';
import { SuggestionRows } from './SuggestionRows';
import type { RowIcon } from './SuggestionRows';

/** An endpoint that needs no parameters and returns a list. */
type QuickSearch = (parameters: Record<string, never>) => Promise<ApiResponse<unknown>>;

type SelectModalV3Props = PickerProps &
  RowIcon & {
    /** The current selection. If it is an array, the member can select several values before pressing "Done". */
    selection?: string | readonly unknown[];
    /** The name of the field that contains a selected value's text. Only needed if the selected values are objects. */
    selectionKey?: string;
    /** Shown after the number of selected values, for example "Genre Terpilih" (selected genres). */
    selectionWording?: string;
    showSelection?: boolean;
    onRemoveSelection?: (index?: number) => void;
    quickSearchTitle?: string;
    /**
     * The initial quick searches: values that the member can select without typing. Later changes of this prop are ignored.
     */
    quickSearchList?: readonly unknown[];
    quickSearchKey?: string;
    /** Loads quick searches that replace `quickSearchList`. */
    quickSearch?: QuickSearch;
    /**
     * By default, the quick searches are hidden while the search field contains text or a value is selected. If this is true,
     * they are always shown.
     */
    forceShowQuickSearch?: boolean;
    /** If true, a press on a quick search closes the sheet. */
    closesWithQuickSearch?: boolean;
    /** If true, the suggestions are shown as buttons next to each other, not as rows. */
    renderAsButtons?: boolean;
    /** Called after the member has selected a value or pressed "Done", when the sheet has closed completely. */
    actionNext?: () => void;
  };

/**
 * The time between the closing of the sheet and `actionNext`, which may focus a text field. Without this delay, browsers move
 * the focus back to the element that opened the sheet, and phones don't open the keyboard, because the sheet's window is
 * still closing.
 */
const ACTION_DELAY_MS = 320;

/** The picker of the newer forms: a sheet with a search field, quick searches and the current selection. */
export class SelectModalV3 extends PureComponent<SelectModalV3Props, { quickSearchList: readonly unknown[] }> {
  state = { quickSearchList: this.props.quickSearchList ?? [] };

  _actionTimer?: ReturnType<typeof setTimeout>;

  async componentDidMount() {
    const { quickSearch } = this.props;
    if (!quickSearch) return;
    try {
      const {
        data: { result },
      } = await quickSearch({});
      this.setState({ quickSearchList: Array.isArray(result) ? result : [] });
    } catch {
      // The request has failed. Keep showing the quick searches from `quickSearchList`.
    }
  }

  componentWillUnmount() {
    clearTimeout(this._actionTimer);
  }

  _next = () => {
    clearTimeout(this._actionTimer);
    this._actionTimer = setTimeout(() => this.props.actionNext?.(), ACTION_DELAY_MS);
  };

  _chosen(): readonly unknown[] {
    const { selection } = this.props;
    return typeof selection === 'string' ? [selection].filter(Boolean) : (selection ?? []);
  }

  _renderSuggestions(sheet: PickerSheet): ReactNode {
    const { iconName, iconType, iconSize, renderAsButtons } = this.props;
    if (!renderAsButtons) {
      return (
        <SuggestionRows
          variant="accent"
          sheet={sheet}
          items={sheet.suggestions}
          iconName={iconName}
          iconType={iconType}
          iconSize={iconSize}
        />
      );
    }
    return (
      <View style={styles.chips}>
        {sheet.suggestions.map((item, index) => (
          <ButtonV2 key={index} style={styles.button} text={textOf(item, this.props)} onPress={() => sheet.pick(item)} />
        ))}
      </View>
    );
  }

  _renderCreateNew(sheet: PickerSheet): ReactNode {
    const { createNew = true, suggestionKey } = this.props;
    const { keyword, suggestions, isFetching } = sheet;
    if (!createNew) return suggestions.length ? null : <NothingFound sheet={sheet} />;
    return isFetching || isOffered(keyword, suggestions, suggestionKey) ? null : <CreateNew sheet={sheet} color={CLEAR_BLUE} />;
  }

  _renderQuickSearch({ keyword, close }: PickerSheet): ReactNode {
    const { quickSearchTitle, quickSearchKey, forceShowQuickSearch, closesWithQuickSearch } = this.props;
    const { quickSearchList } = this.state;
    const isIdle = !keyword && !this._chosen().length;
    if (!quickSearchList.length || (!isIdle && !forceShowQuickSearch)) return null;
    return (
      <View style={styles.block}>
        <Text size="xmini" color={SHIP_GREY} style={styles.title}>
          {quickSearchTitle}
        </Text>
        <View style={styles.chips}>
          {quickSearchList.map((entry, index) => {
            const text = entryText(entry, quickSearchKey);
            const _pick = () => {
              emitChoice(this.props, text);
              if (closesWithQuickSearch) close();
            };
            return <PickerChip key={`${text}-${index}`} title={text} onPress={_pick} />;
          })}
        </View>
      </View>
    );
  }

  _renderSelection(close: () => void): ReactNode {
    const { selection, selectionKey, showSelection, onRemoveSelection } = this.props;
    const chosen = this._chosen();
    if (!showSelection || !chosen.length) return null;
    return (
      <View style={[styles.block, styles.chips]}>
        {chosen.map((entry, index) => {
          const text = entryText(entry, selectionKey);
          const _remove = () => {
            close();
            if (typeof selection === 'string') onRemoveSelection?.();
            else onRemoveSelection?.(index);
          };
          return <PickerChip key={`${text}-${index}`} isRemovable title={text} onPress={_remove} />;
        })}
      </View>
    );
  }

  _renderFooter({ keyword, closeThen }: PickerSheet): ReactNode {
    const { selection, selectionWording = '' } = this.props;
    if (!Array.isArray(selection)) return <View style={styles.footer} />;
    return (
      <View style={styles.footer}>
        <Text size="xmini" color={SHIP_GREY} style={styles.count}>
          {selection.length ? `${selection.length} ${selectionWording}` : ' '}
        </Text>
        {keyword ? null : (
          <ButtonV2
            text="Done"
            textColor="white"
            color={selection.length ? CLEAR_BLUE : BABY_BLUE}
            disabled={!selection.length}
            onPress={() => closeThen(this._next)}
          />
        )}
      </View>
    );
  }

  _renderSheet = (sheet: PickerSheet): ReactNode => {
    const { keyword, recent, close } = sheet;
    const { header, extraResult } = this.props;
    return (
      <View style={styles.sheet}>
        <View style={styles.top}>
          <Text role="heading" numberOfLines={1} weight={500} color={GUN_METAL} style={styles.header}>
            {header}
          </Text>
          <Icon centered name="close" size="large" color={SHIP_GREY_CALM} onPress={close} />
        </View>
        <SearchField variant="box" sheet={sheet} style={styles.search} onFocus={sheet.focus} />
        <SuggestionList sheet={sheet} showsLoadError={keyword !== ''}>
          {extraResult && !keyword && recent.length ? (
            <>
              <ListHeading>Pencarian Terakhir</ListHeading>
              <SuggestionRows variant="accent" sheet={sheet} items={recent} />
            </>
          ) : null}
          {extraResult && !keyword ? <ListHeading>Paling banyak dicari</ListHeading> : null}
          {keyword ? this._renderSuggestions(sheet) : null}
          {keyword ? this._renderCreateNew(sheet) : null}
          {this._renderQuickSearch(sheet)}
          {this._renderSelection(close)}
        </SuggestionList>
        {this._renderFooter(sheet)}
      </View>
    );
  };

  render() {
    return (
      <SuggestionPicker
        preload
        options={this.props}
        staysOpen={Array.isArray(this.props.selection)}
        renderSheet={this._renderSheet}
        onClosedAfterPick={this._next}
      />
    );
  }
}

const styles = StyleSheet.create({
  sheet: { height: HP50 },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: WP4,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE_TWO,
  },
  header: { flex: 1, marginRight: WP3 },
  search: { marginTop: WP3, marginBottom: WP2, marginHorizontal: WP4 },
  block: { paddingTop: WP3, paddingHorizontal: WP4 },
  title: { marginBottom: WP3 },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  button: { marginRight: WP2, marginBottom: WP2, borderRadius: 100 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    height: WP15,
    paddingHorizontal: WP4,
    borderTopWidth: 1,
    borderTopColor: PALE_BLUE_TWO,
  },
  count: { flex: 1 },
});
