import { Component, PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAccepted } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { alertDelete } from '@/core/services/alerts/alertWithTwoButton';
import { onOwnChange } from '@/core/services/changes/ownChanges';
import { deleteWork } from '@/core/services/changes/viewerWorks';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { inRows } from '@/core/util/inRows';
import { isFields } from '@/core/util/read';
import { WP1, WP100, WP4, WP6 } from '@/core/util/sizes';
import { titleCase } from '@/core/util/titleCase';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { List } from '@/ui/kit/lists/List';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { TabBarSpacer } from '@/ui/kit/screen/TabBarSpacer';
import { Text } from '@/ui/kit/texts/Text';
import { Player } from '@/ui/widgets/song/Player';
import type { PlayerRenderProps } from '@/ui/widgets/song/Player';

import { WORKSPAGE } from '../workCategories';
import type { GroupedWork } from '../workCategories';

import { WorkItemExperience, WorkItemPicture, WorkItemSong, WorkItemVideo } from './WorkItems';

const mapParams = (getParam: GetParam<'WorkListScreen'>) => {
  const user = getParam('user', undefined);
  return {
    category: getParam('category', undefined),
    owner: isFields(user) ? user : { id_user: user, full_name: '' },
    actionAdd: getParam('actionAdd', undefined),
    actionEdit: getParam('actionEdit', undefined),
    actionDelete: getParam('actionDelete', undefined),
  };
};

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

const TAB_BAR_SPACER = <TabBarSpacer />;

interface SongRowProps {
  work: GroupedWork;
  /** Only set for the song that the player has loaded, so that only the row of this song is re-rendered during playback. */
  player?: PlayerRenderProps;
  play: PlayerRenderProps['changeAndPlay'];
  render: (song: SongRowProps) => ReactNode;
}

class SongRow extends PureComponent<SongRowProps> {
  render() {
    return this.props.render(this.props);
  }
}

/**
 * Lists all works of one kind in a member's portfolio. The previous screen can pass callbacks that add, edit and delete
 * works. If it passes none, this screen opens the forms and deletes the works itself.
 */
class WorkListScreen extends Component<Props, { works: LoadedRecord<readonly GroupedWork[]> }> {
  _works = createRecordLoader<readonly GroupedWork[]>({
    onChange: (works) => this.setState({ works }),
    load: () => WORKSPAGE[this.props.category ?? 'song'].load(this.props.owner.id_user ?? ''),
  });

  state = { works: this._works.loaded };

  componentDidMount() {
    this.props.addCleanups(onOwnChange(this._works.load));
    if (this.props.category) void this._works.load();
  }

  get _isMine() {
    const { owner, userData } = this.props;
    return !!userData.id_user && owner.id_user === userData.id_user;
  }

  _onAdd = () => {
    const { actionAdd, category, navigateBack, navigateTo } = this.props;
    if (actionAdd) {
      navigateBack();
      actionAdd();
    } else if (category === 'song') navigateTo('ProfileAddSongScreen', { navigateBackOnDone: true });
    else if (category === 'video') navigateTo('ProfileAddVideoScreen');
    else if (category === 'picture') navigateTo('ProfileAddArtScreen');
    else navigateTo('CreateExperience');
  };

  _onEdit(work: GroupedWork) {
    const { actionEdit, category, navigateBack, navigateTo } = this.props;
    const [first] = work;
    const { id_journey, title, description, additional_data: data } = first;
    if (actionEdit) {
      navigateBack();
      actionEdit(category === 'picture' ? work : first);
    } else if (category === 'picture') navigateTo('ProfileAddArtScreen', { initialValues: work });
    else if (category === 'video') navigateTo('ProfileAddVideoScreen', { initialValues: { ...first, videoUrl: data.url_video } });
    else if (category === 'journey') navigateTo('EditExperienceMusic', { experience: first });
    else if (category === 'performance') navigateTo('CreateExperiencePerformance', { experience: first });
    else if (data.in_app_player) navigateTo('SongFileForm', { id: id_journey });
    else {
      const song = { id_journey, title, description, songUrl: data.url_song ?? '' };
      navigateTo('SongLinkForm', { initialValues: song });
    }
  }

  _onDelete([work]: GroupedWork, player: PlayerRenderProps | undefined) {
    const { actionDelete, navigateBack } = this.props;
    if (!actionDelete) return alertDelete(() => void this._delete(work, player));
    navigateBack();
    actionDelete(work.id_journey);
  }

  async _delete({ id_journey: id }: Journey, player: PlayerRenderProps | undefined) {
    const response = await sendRequest(deleteWork, id);
    if (!isAccepted(response)) return alertMessage(null, response.message);
    // Stop the song, because the row with its pause button disappears.
    void player?.stop();
  }

  _renderMenu(work: GroupedWork, heading: string, player: PlayerRenderProps | undefined) {
    const [{ id_journey: id, title }] = work;
    return (
      <MenuOptions
        triggerComponent={(open) => (
          <Icon
            centered
            type="MaterialCommunityIcons"
            name="pencil"
            size="mini"
            color={WHITE}
            background="dark-circle"
            accessibilityLabel={`Opsi ${title || heading}`}
            onPress={open}
          />
        )}
        options={[
          {
            title: 'Share',
            iconName: 'share-variant',
            onPress: () => this.props.navigateTo('ShareScreen', { id, type: 'profile', title: `My ${heading}` }),
          },
          { title: 'Edit', iconName: 'pencil', onPress: () => this._onEdit(work) },
          { title: 'Delete', iconName: 'delete', opensDialog: true, onPress: () => this._onDelete(work, player) },
        ]}
      />
    );
  }

  _itemOf(work: GroupedWork, player?: PlayerRenderProps) {
    const { category = 'song', navigateTo } = this.props;
    return { work: work[0], navigateTo, menu: this._isMine ? this._renderMenu(work, WORKSPAGE[category].title, player) : null };
  }

  _renderSong = ({ work, player, play }: SongRowProps) => (
    <WorkItemSong {...this._itemOf(work, player)} player={player} play={play} />
  );

  _renderWork(work: GroupedWork, player: PlayerRenderProps | undefined) {
    const { category } = this.props;
    const [
      {
        id_journey: id,
        additional_data: { url_song: song },
      },
    ] = work;
    if (player) {
      const own = song && song === player.songUrl ? player : undefined;
      return <SongRow key={id} work={work} player={own} play={player.changeAndPlay} render={this._renderSong} />;
    }
    const item = this._itemOf(work);
    if (category === 'video') return <WorkItemVideo key={id} {...item} />;
    if (category === 'picture') return <WorkItemPicture key={id} {...item} />;
    return <WorkItemExperience key={id} {...item} />;
  }

  _renderBanner() {
    const { category, owner } = this.props;
    if (!category) return null;
    return (
      <View>
        <Image source={WORKSPAGE[category].bannerImage} size={WP100} aspectRatio={2} />
        <View style={styles.banner}>
          <Text role="heading" size="massive" weight={500} color={WHITE}>
            {titleCase(category)}
          </Text>
          {owner.full_name ? <Text color={WHITE}>{`of ${owner.full_name}`}</Text> : null}
        </View>
      </View>
    );
  }

  _renderList = (player?: PlayerRenderProps) => {
    const { record, failure } = this.state.works;
    const { category } = this.props;
    const works = category ? record : [];
    return (
      <List
        rows={works && inRows(works, category ? WORKSPAGE[category].numColumns : 1)}
        hasFailed={!!failure}
        keyExtractor={(row) => row.map(([{ id_journey: id }]) => id).join()}
        renderRow={(row) => <View style={styles.row}>{row.map((work) => this._renderWork(work, player))}</View>}
        onRefresh={category && this._works.load}
        header={this._renderBanner()}
        footer={TAB_BAR_SPACER}
        empty={
          <Text centered size="mini" color={SHIP_GREY} style={styles.empty}>
            {'Hey, it`s empty here, '}
            <Text size="mini" weight={500} color={GUN_METAL}>
              {'come back soon  '}
            </Text>
          </Text>
        }
      />
    );
  };

  render() {
    const { category, navigateBack } = this.props;
    const known = category && WORKSPAGE[category];
    return (
      <Container
        title={known?.title ?? ''}
        onBack={navigateBack}
        right={
          known && this._isMine ? (
            <IconTextLink iconRight text={known.addCaption} icon="plus" onPress={this._onAdd} style={styles.add} />
          ) : undefined
        }
      >
        {category === 'song' ? <Player>{(player) => this._renderList(player)}</Player> : this._renderList()}
        <MessageBar />
      </Container>
    );
  }
}

export default memberScreen<Props, Params>(WorkListScreen, mapParams);

const styles = StyleSheet.create({
  banner: { position: 'absolute', left: WP4, right: WP4, bottom: WP4, gap: WP1 },
  row: { flexDirection: 'row' },
  empty: { padding: WP6 },
  add: { alignSelf: 'center', paddingRight: WP4 },
});
