import { StyleSheet, View } from 'react-native';

import { PALE_BLUE_TWO, PALE_GREY_TWO, REDDISH, SHIP_GREY_CALM, TOMATO, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { SafeAreaFooter } from '@/ui/kit/screen/BottomInset';
import { Text } from '@/ui/kit/texts/Text';

import { CreateNew, NothingFound } from './CreateNew';
import { FullSheet, fullPanel } from './FullSheet';
import { ListHeading } from './ListHeading';
import { SearchField } from './SearchField';
import { SuggestionList } from './SuggestionList';
import { SuggestionPicker } from './SuggestionPicker';
import type { PickerProps } from './SuggestionPicker';
import { SuggestionRows } from './SuggestionRows';
import type { RowIcon } from './SuggestionRows';

/** A full-screen picker that shows suggestions before anything is typed. */
export const SelectModalV2 = (props: PickerProps & RowIcon) => {
  const { extraResult, createNew = true, iconName, iconType, iconSize } = props;
  const icon = { iconName, iconType, iconSize };
  return (
    <SuggestionPicker
      preload
      options={props}
      panelStyle={fullPanel}
      renderSheet={(sheet) => {
        const { keyword, recent, suggestions, close } = sheet;
        return (
          <FullSheet backgroundColor={WHITE}>
            <View style={styles.top}>
              <Icon centered type="Entypo" name="chevron-left" size="huge" color={SHIP_GREY_CALM} onPress={close} />
              <SearchField variant="box" sheet={sheet} style={styles.search} onFocus={sheet.focus} />
              {keyword ? (
                <Text size="mini" weight={400} color={REDDISH} style={styles.cancel} onPress={close}>
                  Cancel
                </Text>
              ) : null}
            </View>
            <SafeAreaFooter style={styles.page}>
              <SuggestionList showsLoadError sheet={sheet}>
                {extraResult && !keyword && recent.length ? (
                  <>
                    <ListHeading>Pencarian Terakhir</ListHeading>
                    <SuggestionRows variant="accent" sheet={sheet} items={recent} {...icon} />
                  </>
                ) : null}
                {extraResult && !keyword ? <ListHeading>Paling banyak dicari</ListHeading> : null}
                <SuggestionRows variant="accent" sheet={sheet} items={suggestions} {...icon} />
                {keyword && !suggestions.length && !createNew ? <NothingFound sheet={sheet} /> : null}
                {keyword && !suggestions.length && createNew && !sheet.isFetching ? (
                  <CreateNew rounded sheet={sheet} color={TOMATO} />
                ) : null}
              </SuggestionList>
            </SafeAreaFooter>
          </FullSheet>
        );
      }}
    />
  );
};

const styles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: WP2,
    paddingHorizontal: WP4,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE_TWO,
  },
  search: { flex: 1, marginLeft: WP3 },
  cancel: { paddingVertical: WP3, paddingLeft: WP3 },
  page: { flex: 1, backgroundColor: PALE_GREY_TWO },
});
