import { PureComponent } from 'react';
import { StyleSheet } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import type { Id } from '@/core/util/read';
import { HP2, WP15, WP5 } from '@/core/util/sizes';
import { EmptyV3 } from '@/ui/kit/EmptyV3';
import { List } from '@/ui/kit/List';
import type { ListProps } from '@/ui/kit/List';
import type { NavigateTo } from '@/ui/kit/screenProps';

import type { OnFollow } from './FollowButton';
import { FollowItem } from './FollowItem';
import { sendFollow } from './sendFollow';

interface Props extends Omit<ListProps<FollowEntry>, 'rows' | 'keyOf' | 'renderRow' | 'extra'> {
  /** Missing until the first load is over. */
  dataSource: readonly FollowEntry[] | undefined;
  /** In a list of followers, `followed_by` is the person to show. */
  type?: 'followers' | 'following';
  idViewer: Id | undefined;
  navigateTo: NavigateTo;
  onFollow?: OnFollow;
  emptyMessage?: string;
}

/** People to follow, each with the way to their profile. */
export class FollowList extends PureComponent<Props> {
  _idOf = ({ id_user: idUser, followed_by: idFollower }: FollowEntry): Id =>
    (this.props.type === 'followers' && idFollower) || idUser;

  _renderPerson = (person: FollowEntry) => {
    const { type, idViewer, navigateTo, onFollow = sendFollow } = this.props;
    const idUser = this._idOf(person);
    const isViewer = idUser === idViewer;
    return (
      <FollowItem
        user={person}
        type={type === 'followers' ? type : undefined}
        onPressItem={() => navigateTo('ProfileScreenNoTab', { idUser }, isViewer ? 'navigate' : 'push')}
        onFollow={isViewer || !idViewer ? undefined : onFollow}
        style={styles.person}
      />
    );
  };

  render() {
    const {
      dataSource, emptyMessage = 'Untuk saat ini saran pertemanan belum ada.', ...list
    } = this.props;
    return (
      <List
        empty={
          <EmptyV3
            full={false}
            image={require('@/assets/icons/icBgGroupAdd.png')}
            imageWidth={WP15}
            aspectRatio={1}
            title="Data Tidak Tersedia"
            message={emptyMessage}
            style={styles.empty}
          />
        }
        {...list}
        rows={dataSource}
        keyOf={this._idOf}
        renderRow={this._renderPerson}
      />
    );
  }
}

const styles = StyleSheet.create({
  person: { marginHorizontal: WP5 },
  empty: { paddingVertical: HP2 * 2 },
});
