import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { TextInput } from 'react-native';

import { GREY_DARK90, WHITE } from '@/core/util/colors';
import { WP3, WP4 } from '@/core/util/sizes';
import type { SuggestionItem } from '@/ui/kit/fields/suggestionQuery';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { CreateNew, NothingFound } from '@/ui/widgets/pickers/CreateNew';
import { FullSheet, fullPanel } from '@/ui/widgets/pickers/FullSheet';
import { ListHeading } from '@/ui/widgets/pickers/ListHeading';
import { SearchField } from '@/ui/widgets/pickers/SearchField';
import { SuggestionList } from '@/ui/widgets/pickers/SuggestionList';
import { SuggestionPicker } from '@/ui/widgets/pickers/SuggestionPicker';
import type { PickerProps } from '@/ui/widgets/pickers/SuggestionPicker';
import { SuggestionRows } from '@/ui/widgets/pickers/SuggestionRows';
import type { RowIcon } from '@/ui/widgets/pickers/SuggestionRows';

type SelectModalProps = PickerProps &
  RowIcon & {
    createNewText?: string;
    /** Shown before the member has typed anything. */
    recentSearch?: readonly SuggestionItem[];
  };

const DEBOUNCE_MS = 500;
const FOCUS_DELAY_MS = 1000;

/** A full-screen picker. While the member is typing, it waits for a pause of `DEBOUNCE_MS` before it requests suggestions. */
export const SelectModal = (props: SelectModalProps) => {
  const {
    header,
    createNew = true,
    createNewText,
    recentSearch = [],
    iconName = 'search1',
    iconType = 'AntDesign',
    iconSize = 'small',
  } = props;
  const icon = { iconName, iconType, iconSize };
  const field = useRef<TextInput>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const _onShown = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => field.current?.focus(), FOCUS_DELAY_MS);
  };
  return (
    <SuggestionPicker
      preload
      clearsList
      delay={DEBOUNCE_MS}
      options={props}
      panelStyle={fullPanel}
      onShow={_onShown}
      renderSheet={(sheet) => {
        const { keyword, suggestions, isFetching, close } = sheet;
        return (
          <FullSheet backgroundColor={WHITE}>
            <HeaderNormal centered text={header} iconLeftOnPress={close} />
            <SearchField variant="raised" sheet={sheet} innerRef={field} style={styles.search} />
            <SuggestionList sheet={sheet} showsLoadError={keyword !== ''}>
              {!keyword && recentSearch.length ? <ListHeading>Recent</ListHeading> : null}
              <SuggestionRows variant="plain" sheet={sheet} items={keyword ? suggestions : recentSearch} {...icon} />
              {keyword && !suggestions.length && !createNew ? <NothingFound sheet={sheet} /> : null}
              {keyword && !suggestions.length && createNew && !isFetching ? (
                <CreateNew rounded sheet={sheet} color={GREY_DARK90} label={createNewText} />
              ) : null}
            </SuggestionList>
          </FullSheet>
        );
      }}
    />
  );
};

const styles = StyleSheet.create({ search: { marginVertical: WP3, marginHorizontal: WP4 } });
