import { PureComponent } from 'react';
import { StyleSheet } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import type { Id } from '@/core/util/read';
import { WP5 } from '@/core/util/sizes';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import type { OnFollow } from './FollowButton';
import { FollowItem } from './FollowItem';
import { sendFollow } from './sendFollow';

export interface FollowRowProps {
  /** In a list of followers, `followed_by` is the person to show. */
  type?: 'followers' | 'following';
  idViewer: Id | undefined;
  navigateTo: NavigateTo;
  onFollow?: OnFollow;
  /** For people to write to. */
  isMessage?: boolean;
  /** With the tab bar, or as it is usual without. */
  profile?: 'ProfileScreen' | 'ProfileScreenNoTab';
}

/** Whom a row shows. */
export const idOfRow = ({ id_user: idUser, followed_by: idFollower }: FollowEntry, type: FollowRowProps['type']): Id =>
  (type === 'followers' && idFollower) || idUser;

/** One person to follow, with the way to their profile. */
export class FollowRow extends PureComponent<FollowRowProps & { person: FollowEntry }> {
  _open = () => {
    const { person, type, idViewer, navigateTo, profile = 'ProfileScreenNoTab' } = this.props;
    const idUser = idOfRow(person, type);
    navigateTo(profile, { idUser }, idUser === idViewer ? 'navigate' : 'push');
  };

  render() {
    const { person, type, idViewer, onFollow = sendFollow, isMessage } = this.props;
    const isViewer = idOfRow(person, type) === idViewer;
    return (
      <FollowItem
        user={person}
        type={type === 'followers' ? type : undefined}
        onPressItem={this._open}
        onFollow={isViewer || !idViewer ? undefined : onFollow}
        isMessage={isMessage}
        style={styles.person}
      />
    );
  }
}

const styles = StyleSheet.create({ person: { marginHorizontal: WP5 } });
