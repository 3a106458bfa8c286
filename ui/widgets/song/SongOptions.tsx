import { PureComponent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import type { Journey } from '@/core/api/records/journey';
import type { UserRecord } from '@/core/api/records/userRecord';
import { followMember } from '@/core/services/changes/viewerChanges';
import { likeSong } from '@/core/services/changes/viewerWorks';
import { openMembership } from '@/core/services/openMembership';
import type { RootState } from '@/core/store/rootReducer';
import { mergeWorkStats } from '@/core/store/works';
import { GUN_METAL, ORANGE_BRIGHT, PALE_BLUE_TWO, REDDISH, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { hexToRGB } from '@/core/util/hexToRGB';
import { WP12, WP2, WP3, WP5 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import type { MenuOptionItem } from '@/ui/kit/menus/MenuOptions';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { WorkDeletion } from '../portfolio/WorkDeletion';

import { songCover } from './songCover';

interface Props {
  song: Journey;
  isMine?: boolean;
  isProfileScreen?: boolean;
  navigateTo: NavigateTo;
  /** Loads the list of songs again. Called after the viewer has followed or unfollowed the song's artist. */
  refreshData?: () => unknown;
}

interface StoreProps {
  userData: UserRecord;
  isFollowed: boolean;
  isLiked: boolean;
}

interface State {
  refreshOnClose: boolean;
  deleteModalVisible: boolean;
}

/**
 * `MenuOptions` normally renders the button that opens it. Here it renders none, because the three dots in `SongOptions` are
 * this button. The dots stay mounted when the menu is removed, so that they can get the focus back.
 */
const noTrigger = () => null;

class Options extends PureComponent<Props & StoreProps, State> {
  state: State = { refreshOnClose: false, deleteModalVisible: false };
  _following: Promise<unknown> | undefined;

  _onLike = () => void likeSong(this.props.song);

  _onFollow = () => {
    const { isFollowed, song } = this.props;
    this.setState({ refreshOnClose: true });
    this._following = followMember(song.id_user, !isFollowed);
  };

  _onClose = async () => {
    if (!this.state.refreshOnClose) return;
    this.setState({ refreshOnClose: false });
    await this._following;
    await this.props.refreshData?.();
  };

  _confirmDelete = () => this.setState({ deleteModalVisible: true });

  _closeDelete = () => this.setState({ deleteModalVisible: false });

  _onUpgrade = () => openMembership(this.props.navigateTo, 'Song Popup');

  _options(): MenuOptionItem[] {
    const { isFollowed, isLiked, isMine = false, isProfileScreen = false, navigateTo, song, userData } = this.props;
    const id = song.id_journey;
    return [
      {
        title: 'Like',
        iconName: isLiked ? 'heart' : 'heart-outline',
        iconColor: isLiked ? REDDISH : undefined,
        selected: isLiked,
        onPress: this._onLike,
        not_close: true,
      },
      {
        title: 'Go to Artist Profile',
        iconName: 'account',
        validation: !isProfileScreen,
        onPress: () => navigateTo('ProfileScreenNoTab', { idUser: song.id_user }),
      },
      {
        title: 'Edit',
        iconName: 'pencil',
        validation: isProfileScreen && isMine && !!song.additional_data.in_app_player,
        onPress: () => navigateTo('SongFileForm', { id }),
      },
      {
        title: 'Hapus',
        iconName: 'delete',
        validation: isProfileScreen && isMine,
        opensDialog: true,
        onPress: this._confirmDelete,
      },
      {
        title: isFollowed ? 'Following' : 'Follow This Artist',
        titleColor: isFollowed ? REDDISH : undefined,
        iconName: isFollowed ? 'check-bold' : 'account-plus',
        iconColor: isFollowed ? REDDISH : undefined,
        iconBackground: isFollowed ? hexToRGB(REDDISH, 0.2) : undefined,
        iconSize: isFollowed ? 'mini' : undefined,
        validation: !isMine,
        onPress: this._onFollow,
        not_close: true,
      },
      {
        title: 'Share',
        iconName: 'share-variant',
        onPress: () => navigateTo('ShareScreen', { id, type: 'song', title: 'Bagikan Lagu' }),
      },
      {
        title: 'Upgrade Premium',
        titleWeight: 500,
        titleColor: ORANGE_BRIGHT,
        image: require('@/assets/icons/badgePremium.png'),
        isPremiumMenu: true,
        validation: userData.account_type !== 'premium',
        onPress: this._onUpgrade,
      },
    ];
  }

  _renderHeader() {
    const { additional_data: data, title } = this.props.song;
    return (
      <View style={styles.header}>
        <Image source={songCover(data)} size={WP12} imageStyle={styles.cover} />
        <View style={styles.texts}>
          <Text numberOfLines={1} weight={500} color={GUN_METAL}>
            {upperFirst(title)}
          </Text>
          <Text numberOfLines={1} size="mini" color={SHIP_GREY_CALM}>
            {data.artist_name}
          </Text>
        </View>
      </View>
    );
  }

  render() {
    return (
      <>
        <MenuOptions
          isVisible
          triggerComponent={noTrigger}
          customHeader={this._renderHeader()}
          options={this._options()}
          closableAction={() => void this._onClose()}
        />
        <WorkDeletion
          idJourney={this.state.deleteModalVisible ? this.props.song.id_journey : undefined}
          title="Hapus Lagu"
          question="Apakah kamu yakin ingin menghapus lagu yang telah kamu upload ini?"
          onClose={this._closeDelete}
        />
      </>
    );
  }
}

const OpenedOptions = connect(({ auth, follows, works }: RootState, { song }: Props) => ({
  userData: auth.user,
  isFollowed: follows[song.id_user] ?? song.is_followed_by_viewer,
  isLiked: mergeWorkStats(song, works[song.id_journey]).isLiked,
}))(Options);

/**
 * The three dots at the end of a song's row, which open a menu. A long list has hundreds of rows, so a menu is only mounted
 * when the dots are pressed. Each press mounts a new menu, because a closed `MenuOptions` can't be opened from outside.
 */
export function SongOptions(props: Props) {
  const [openings, setOpenings] = useState(0);
  return (
    <>
      <Icon
        centered
        type="Entypo"
        name="dots-three-horizontal"
        size="mini"
        color={WHITE}
        background="dark-circle"
        accessibilityLabel={`Opsi ${props.song.title}`}
        onPress={() => setOpenings(openings + 1)}
      />
      {openings > 0 && <OpenedOptions key={openings} {...props} />}
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    paddingHorizontal: WP5,
    paddingVertical: WP3,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE_TWO,
  },
  cover: { borderRadius: WP2 },
  texts: { flex: 1 },
});
