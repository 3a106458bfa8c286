import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { onKeyboard } from '@/core/platform/keyboard';
import { GREY, GREY_SEMI, PALE_BLUE_TWO } from '@/core/util/colors';
import { HP50, HP90, WP2, WP20, WP3, WP4 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { Text } from '@/ui/kit/texts/Text';

import { NothingFound } from './CreateNew';
import { ListHeading } from './ListHeading';
import { SearchField } from './SearchField';
import { SuggestionList } from './SuggestionList';
import { SuggestionPicker } from './SuggestionPicker';
import type { PickerProps } from './SuggestionPicker';
import { SuggestionRows } from './SuggestionRows';

/** A picker in a sheet. The sheet shrinks while the keyboard is open. */
export const InputModal = (props: PickerProps & { titleCenter?: boolean }) => {
  const { header, titleCenter = true, extraResult, createNew = true } = props;
  const [modalHeight, setModalHeight] = useState(HP90);
  useEffect(() => onKeyboard({ show: () => setModalHeight(HP50), hide: () => setModalHeight(HP90) }), []);
  return (
    <SuggestionPicker
      options={props}
      renderSheet={(sheet) => {
        const { keyword, recent, suggestions } = sheet;
        return (
          <View style={{ height: modalHeight }}>
            <View style={styles.handle} />
            <View style={styles.title}>
              <Text role="heading" type="SansPro" weight={500} centered={titleCenter}>
                {header}
              </Text>
            </View>
            <SearchField variant="pill" sheet={sheet} style={styles.search} onFocus={sheet.focus} />
            <SuggestionList showsLoadError sheet={sheet}>
              {extraResult && !keyword && recent.length ? (
                <>
                  <ListHeading isLined>Recent Searches</ListHeading>
                  <SuggestionRows variant="ticked" sheet={sheet} items={recent} />
                </>
              ) : null}
              {extraResult && !keyword ? <ListHeading isLined>Popular Searches</ListHeading> : null}
              <SuggestionRows variant="ticked" sheet={sheet} items={suggestions} />
              {keyword && createNew ? (
                <View style={styles.create}>
                  <Text size="mini" color={GREY} style={styles.keyword}>
                    {keyword}
                  </Text>
                  <Button
                    velumo
                    rounded
                    marginless
                    compact="center"
                    textSize="tiny"
                    shadow="none"
                    text="Create New"
                    onPress={sheet.create}
                  />
                </View>
              ) : null}
              {keyword && !createNew && !suggestions.length ? <NothingFound sheet={sheet} text="No suggestion found!" /> : null}
            </SuggestionList>
          </View>
        );
      }}
    />
  );
};

const styles = StyleSheet.create({
  handle: { alignSelf: 'center', width: WP20, height: 5, marginTop: 10, borderRadius: 5, backgroundColor: GREY_SEMI },
  title: { padding: WP4, borderBottomWidth: 1, borderBottomColor: PALE_BLUE_TWO },
  search: { marginVertical: WP3, marginHorizontal: WP4 },
  create: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingVertical: WP2, paddingHorizontal: WP4 },
  keyword: { flex: 1, marginRight: WP3 },
});
