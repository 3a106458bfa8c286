import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { KEY_RECENT_SEARCH } from '@/core/storage/keys';
import { setRecent } from '@/core/storage/localStorage';
import type { RootState } from '@/core/store/rootReducer';
import { searchActions } from '@/core/store/search';
import { GUN_METAL, SHIP_GREY_CALM } from '@/core/util/colors';
import { WP2, WP4, WP5 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

interface Props {
  recents: readonly string[];
  setRecentSearch: typeof searchActions.setRecentSearch;
  setQuery: typeof searchActions.setQuery;
}

/** The latest searches of the member. A tap repeats a search. */
class Keywords extends PureComponent<Props> {
  _onDelete(keyword: string) {
    const recents = this.props.recents.filter((other) => other !== keyword);
    this.props.setRecentSearch(recents);
    setRecent(KEY_RECENT_SEARCH, recents).catch(() => undefined);
  }

  _renderKeyword = (keyword: string) => (
    <View key={keyword} style={styles.row}>
      <Touchable onPress={() => this.props.setQuery(keyword)} style={styles.keyword}>
        <Text numberOfLines={1} size="mini" color={GUN_METAL}>
          {upperFirst(keyword)}
        </Text>
      </Touchable>
      <Icon
        centered
        name="close"
        size="mini"
        color={SHIP_GREY_CALM}
        accessibilityLabel={`Hapus ${keyword}`}
        onPress={() => this._onDelete(keyword)}
      />
    </View>
  );

  render() {
    const { recents } = this.props;
    if (!recents.length) return null;
    return (
      <View style={styles.block}>
        <SectionHeading title="Pencarian Terakhir" />
        {recents.map(this._renderKeyword)}
      </View>
    );
  }
}

export const Recents = connect(({ search }: RootState) => ({ recents: search.recents }), {
  setRecentSearch: searchActions.setRecentSearch,
  setQuery: searchActions.setQuery,
})(Keywords);

const styles = StyleSheet.create({
  block: { gap: WP2, paddingTop: WP5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP2, paddingHorizontal: WP4 },
  keyword: { flex: 1, minHeight: 44, justifyContent: 'center' },
});
