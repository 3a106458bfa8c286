import { PureComponent } from 'react';
import { StyleSheet } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import { sendFollow } from '@/core/services/viewerChanges';
import type { Id } from '@/core/util/read';
import { WP5 } from '@/core/util/sizes';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import type { OnFollow } from './FollowButton';
import { FollowItem } from './FollowItem';

export interface FollowRowProps {
  /**
   * In a list of followers, `followed_by` contains the id of the member to show. In all other lists, `id_user` contains it.
   */
  type?: 'followers' | 'following';
  idViewer: Id | undefined;
  navigateTo: NavigateTo;
  onFollow?: OnFollow;
  /** If true, the button of a followed member says "Send Messages", and `onFollow` must open a chat. See `FollowButton`. */
  isMessage?: boolean;
  /** The screen that a press on the member opens. The default is the profile without the tab bar. */
  profile?: 'ProfileScreen' | 'ProfileScreenNoTab';
}

/** Returns the id of the member that a row shows. */
export const idOfRow = ({ id_user: idUser, followed_by: idFollower }: FollowEntry, type: FollowRowProps['type']): Id =>
  (type === 'followers' && idFollower) || idUser;

/** A member with a follow button. A press on the member opens their profile. */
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
