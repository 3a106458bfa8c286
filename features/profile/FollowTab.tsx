import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import type { PagedRows } from '@/core/services/loading/listLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { GUN_METAL, PALE_GREY_TWO, SHIP_GREY, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP14, WP15, WP3, WP4, WP5, WP6 } from '@/core/util/sizes';
import { InputSearch } from '@/ui/kit/fields/InputSearch';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { TabBarSpacer } from '@/ui/kit/screen/TabBarSpacer';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { Text } from '@/ui/kit/texts/Text';
import type { OnFollow } from '@/ui/widgets/people/FollowButton';
import { FollowList } from '@/ui/widgets/people/FollowList';
import { FollowRow } from '@/ui/widgets/people/FollowRow';

import { SectionButton } from './SectionButton';

interface Props {
  type: 'followers' | 'following';
  people: PagedRows<FollowEntry>;
  /** The members whom the service suggests to the viewer. Only loaded if `isMine` is true. */
  friendSuggestion: LoadedRecord<readonly FollowEntry[]>;
  /** The search text of the list. `undefined` before the first search. */
  searchText: string | undefined;
  /** The total number of followers or followed members, even if a search has filtered the list. */
  count: number;
  isMine: boolean;
  idViewer: Id | undefined;
  navigateTo: NavigateTo;
  onSearch: (name: string) => void;
  onFollow: OnFollow;
  onRefresh: () => Promise<unknown>;
  onEndReached: () => unknown;
}

const GROUP = require('@/assets/icons/icBgGroupAdd.png');

/** Lists the followers of a member, or the members whom this member follows. */
export class FollowTab extends PureComponent<Props> {
  _findFriends = () => this.props.navigateTo('FindFriendScreen', { isMessage: false, fromScreen: 'ProfileScreen' });

  _renderInvitation() {
    return (
      <EmptyV3
        backgroundColor={WHITE}
        image={GROUP}
        imageWidth={WP14}
        aspectRatio={1}
        title="Tambahkan teman"
        message={'Temukan artist dan pengguna lainnya di\nkomunitas Velumo'}
        actions={<SectionButton text="Cari Teman" onPress={this._findFriends} />}
      />
    );
  }

  /** Suggests members to follow. Shown instead of the list of followers if the viewer has no followers yet. */
  _renderSuggestions() {
    const { friendSuggestion, idViewer, navigateTo, onFollow } = this.props;
    return (
      <FollowList
        dataSource={friendSuggestion.record ?? (friendSuggestion.failure && [])}
        idViewer={idViewer}
        navigateTo={navigateTo}
        onFollow={onFollow}
        style={styles.white}
        header={
          <>
            <EmptyV3
              full={false}
              backgroundColor={WHITE}
              image={GROUP}
              imageWidth={WP15}
              aspectRatio={1}
              title="Belum ada pengikut"
              message="Kamu akan melihat akun yang mengikutimu disini"
            />
            <Text role="heading" weight={500} color={GUN_METAL} style={styles.heading}>
              Saran Pertemanan
            </Text>
          </>
        }
        footer={<TabBarSpacer />}
      />
    );
  }

  /** Renders the content below the list of members. If the viewer's own list has only one row, this includes suggestions. */
  _renderMore() {
    const { people, friendSuggestion, isMine, idViewer, navigateTo, onFollow } = this.props;
    const suggested = friendSuggestion.record ?? [];
    const hasSuggestions = isMine && people.rows?.length === 1 && suggested.length > 0;
    return (
      <>
        {hasSuggestions && (
          <View style={styles.more}>
            <Text role="heading" weight={500} color={GUN_METAL} style={styles.heading}>
              Saran pertemanan
            </Text>
            {suggested.map((person) => (
              <FollowRow key={person.id_user} person={person} idViewer={idViewer} navigateTo={navigateTo} onFollow={onFollow} />
            ))}
          </View>
        )}
        <TabBarSpacer />
      </>
    );
  }

  render() {
    const { type, people, searchText, count, isMine, idViewer, navigateTo, onSearch, onFollow, onRefresh, onEndReached } =
      this.props;
    const isEmpty = people.rows?.length === 0;
    if (isMine && isEmpty && !searchText) {
      if (type === 'following') return this._renderInvitation();
      if (count === 0) return this._renderSuggestions();
    }
    return (
      <FollowList
        {...people}
        dataSource={people.rows}
        idViewer={idViewer}
        navigateTo={navigateTo}
        onFollow={onFollow}
        onRefresh={onRefresh}
        onEndReached={onEndReached}
        style={styles.list}
        header={
          <View style={[styles.search, SHADOW_STYLE.shadowThin]}>
            <InputSearch onSearch={onSearch} />
          </View>
        }
        empty={
          searchText === undefined ? null : (
            <Text centered size="mini" color={SHIP_GREY} style={styles.nobody}>
              Pencarian tidak ditemukan
            </Text>
          )
        }
        footer={this._renderMore()}
      />
    );
  }
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: PALE_GREY_TWO },
  white: { flex: 1, backgroundColor: WHITE },
  search: { paddingHorizontal: WP5, paddingVertical: WP3, backgroundColor: WHITE },
  nobody: { padding: WP6 },
  more: { marginTop: WP4, borderTopWidth: 1, borderTopColor: PALE_GREY_TWO },
  heading: { paddingHorizontal: WP5, paddingTop: WP4 },
});
