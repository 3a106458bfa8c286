import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import { getNews } from '@/core/api/endpoints/explore';
import { isAccepted } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { FEED_LIFETIME_MS, onAppReturn } from '@/core/services/onAppReturn';
import { GUN_METAL, WHITE } from '@/core/util/colors';
import { WP3, WP30, WP40, WP43, WP5, WP6, WP67, WP7, WP90 } from '@/core/util/sizes';
import { List } from '@/ui/kit/lists/List';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { TabBarSpacer } from '@/ui/kit/screen/TabBarSpacer';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import { LatestNews } from './LatestNews';
import { NewsListItem } from './NewsListItem';

interface Props {
  navigateTo: NavigateTo;
}

interface State {
  page: PagedRows<AdRecord>;
  latestNews: readonly AdRecord[];
}

const PAGE_SIZE = 15;

const keyExtractor = ({ id_ads: id }: AdRecord) => id;

const HEAD_SKELETON = [
  { width: WP30, height: WP7, marginBottom: WP3 },
  { width: WP90, height: WP67 },
];
const TILE_SKELETON = [
  { width: WP43, height: WP30, marginBottom: WP3 },
  { width: WP40, height: WP6 },
];

const Title = ({ children }: { children: string }) => (
  <Text role="heading" size="medium" weight={600} color={GUN_METAL}>
    {children}
  </Text>
);

/** The articles that the timeline shows instead of posts if the topic "News" is selected. */
export class NewsFeedTab extends PureComponent<Props, State> {
  _list = createListLoader<AdRecord>({
    keyExtractor,
    limit: PAGE_SIZE,
    endsOnEmptyPage: true,
    onChange: (page) => this.setState({ page }),
    load: async (paging) => {
      const response = await sendRequest(getNews, paging);
      if (!isAccepted(response)) return undefined;
      const { latest_news: latestNews, all_news } = response.result;
      if (paging.start === 0) this.setState({ latestNews });
      return all_news;
    },
  });
  state: State = { page: this._list.page, latestNews: [] };

  _unsubscribe?: () => void;

  componentDidMount() {
    void this._list.reload();
    this._unsubscribe = onAppReturn(this._list.reloadAllPages, FEED_LIFETIME_MS);
  }

  componentWillUnmount() {
    this._unsubscribe?.();
  }

  _renderArticle = (article: AdRecord) => <NewsListItem ads={article} navigateTo={this.props.navigateTo} />;

  _placeholder = (
    <View style={styles.inset}>
      <Skeleton layout={HEAD_SKELETON} />
      <View style={styles.tiles}>
        {[0, 1, 2, 3].map((tile) => (
          <Skeleton key={tile} layout={TILE_SKELETON} />
        ))}
      </View>
    </View>
  );

  render() {
    const { page, latestNews } = this.state;
    const head = page.rows && (
      <View style={styles.inset}>
        <Title>Latest News</Title>
        <LatestNews articles={latestNews} navigateTo={this.props.navigateTo} />
        <View style={styles.allNews}>
          <Title>All News</Title>
        </View>
      </View>
    );
    return (
      <List
        {...page}
        style={styles.list}
        keyExtractor={keyExtractor}
        renderRow={this._renderArticle}
        header={head}
        footer={<TabBarSpacer />}
        empty={null}
        placeholder={this._placeholder}
        placeholderCount={1}
        onRefresh={this._list.reload}
        onEndReached={this._list.loadMore}
      />
    );
  }
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: WHITE },
  inset: { paddingHorizontal: WP5, paddingTop: WP5 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: WP5, marginTop: WP5 },
  allNews: { marginBottom: WP5 },
});
