import { PureComponent } from 'react';
import { StyleSheet } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import { sendFollow } from '@/core/services/changes/viewerChanges';
import type { Id } from '@/core/util/read';
import { WP5 } from '@/core/util/sizes';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import type { OnFollow } from './FollowButton';
import { FollowItem } from './FollowItem';

export interface FollowRowProps {
  idViewer: Id | undefined;
  navigateTo: NavigateTo;
  onFollow?: OnFollow;
  /** If true, the button of a followed member says "Send Messages", and `onFollow` must open a chat. See `FollowButton`. */
  isMessage?: boolean;
  /** The screen that a press on the member opens. The default is the profile without the tab bar. */
  profile?: 'ProfileScreen' | 'ProfileScreenNoTab';
}

/** A member with a follow button. A press on the member opens their profile. */
export class FollowRow extends PureComponent<FollowRowProps & { person: FollowEntry }> {
  _open = () => {
    const { person, idViewer, navigateTo, profile = 'ProfileScreenNoTab' } = this.props;
    const idUser = person.id_user;
    navigateTo(profile, { idUser }, idUser === idViewer ? 'navigate' : 'push');
  };

  render() {
    const { person, idViewer, onFollow = sendFollow, isMessage } = this.props;
    const isViewer = person.id_user === idViewer;
    return (
      <FollowItem
        user={person}
        onPressItem={this._open}
        onFollow={isViewer || !idViewer ? undefined : onFollow}
        isMessage={isMessage}
        style={styles.person}
      />
    );
  }
}

const styles = StyleSheet.create({ person: { marginHorizontal: WP5 } });
