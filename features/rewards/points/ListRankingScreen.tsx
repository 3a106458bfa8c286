import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getLuckyTovoLeaderBoard } from '@/core/api/endpoints/rewards';
import { isAccepted } from '@/core/api/envelope';
import type { LeaderboardEntry, OwnRank } from '@/core/api/records/luckyTovo';
import { sendRequest } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { WP1, WP4, WP5 } from '@/core/util/sizes';
import { List } from '@/ui/kit/lists/List';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { LeaderboardItem } from './LeaderboardItem';
import { LeaderboardRow } from './LeaderboardRow';

interface State {
  page: PagedRows<LeaderboardEntry>;
  /**
   * The viewer's points and rank. `undefined` until the first response. Not shown to guests, because they have no rank.
   */
  own?: OwnRank;
}

const keyExtractor = ({ id_user: id }: LeaderboardEntry) => id;

/** Sorts the rows by rank. Members with the same rank keep their order. */
const byRank = (rows: readonly LeaderboardEntry[]) => [...rows].sort((one, other) => one.position - other.position);

/** Shows the whole ranking and the viewer's own rank. */
class ListRankingScreen extends Component<MemberScreenProps, State> {
  _ranking = createListLoader<LeaderboardEntry>({
    limit: 10,
    endsOnEmptyPage: true,
    keyExtractor,
    onChange: (page) => this.setState({ page: { ...page, rows: page.rows && byRank(page.rows) } }),
    load: async (range) => {
      const response = await sendRequest(getLuckyTovoLeaderBoard, { id_user: this.props.userData.id_user, ...range });
      if (!isAccepted(response)) return undefined;
      if (range.start === 0) this.setState({ own: response.result });
      return response.result.leaderboard;
    },
  });

  state: State = { page: this._ranking.page };

  componentDidMount() {
    void this._ranking.reload();
  }

  _renderLeaderBoardItem = (entry: LeaderboardEntry) => (
    <View style={styles.row}>
      <LeaderboardRow entry={entry} navigateTo={this.props.navigateTo} />
    </View>
  );

  _renderHeader() {
    const { own, page } = this.state;
    if (page.hasFailed && !page.rows) return null;
    return (
      <View style={styles.header}>
        {this.props.userData.id_user && (
          <View style={styles.own}>
            <LeaderboardItem
              loading={!own}
              image={own?.profile_picture}
              name={own?.full_name}
              point={own?.total_point}
              position={own?.leaderboard_position}
            />
          </View>
        )}
        <SectionHeading title="Peringkat Sementara" />
      </View>
    );
  }

  render() {
    return (
      <Container title="Perolehan Poin" onBack={this.props.navigateBack}>
        <List
          {...this.state.page}
          disablePullToRefresh
          keyExtractor={keyExtractor}
          renderRow={this._renderLeaderBoardItem}
          header={this._renderHeader()}
          placeholder={
            <View style={styles.row}>
              <LeaderboardItem loading />
            </View>
          }
          empty={null}
          onRefresh={this._ranking.reload}
          onEndReached={this._ranking.loadMore}
          contentContainerStyle={styles.list}
        />
      </Container>
    );
  }
}

export default memberScreen(ListRankingScreen);

const styles = StyleSheet.create({
  header: { gap: WP4, paddingBottom: WP1 },
  own: { paddingHorizontal: WP4 },
  row: { marginTop: 10, marginHorizontal: WP4 },
  list: { paddingVertical: WP5 },
});
