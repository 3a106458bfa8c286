import { Component } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { getAdsCollab } from '@/core/api/endpoints/collaborations';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { CollabScreenData } from '@/core/api/records/collabScreenData';
import type { FollowEntry } from '@/core/api/records/followEntry';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { setCollabLv1Cache } from '@/core/storage/localStorage';
import { collabDispatcher } from '@/core/store/collab';
import { appStore } from '@/core/store/store';
import { PALE_BLUE, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP1, WP3, WP4, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { HeaderShadow } from '@/ui/kit/headers/HeaderShadow';
import { SearchLink } from '@/ui/kit/headers/SearchLink';
import { List } from '@/ui/kit/lists/List';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { IsolateErrors } from '@/ui/kit/states/IsolateErrors';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { CityRow } from './CityRow';
import { CollaborationOptionMenus } from './CollaborationOptionMenus';
import { CollaboratorCard } from './CollaboratorCard';
import { HomeBanner } from './HomeBanner';
import { openCollaborationForm } from './openCollaborationForm';
import { ProjectPlaceholder, ProjectRow } from './ProjectRow';
import { PublishProgress } from './PublishProgress';

/**
 * `id_ads` is the id of a project that has just been published. If it is set, the screen shows a message about this. No other
 * screen of the app sets `id_ads`, only links do.
 */
const mapParams = (getParam: GetParam<'CollaborationScreen'>) => ({ id_ads: readId(getParam('id_ads', '')) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

interface State {
  content: LoadedRecord<CollabScreenData>;
  /** An empty string means all cities. */
  location: string;
  isPublishing: boolean;
}

const PLACEHOLDERS = [0, 1, 2];

const keyExtractor = ({ id_ads: id }: AdRecord) => id;

const EmptyText = ({ missingContent }: { missingContent: string }) => (
  <Text centered size="mini" color={SHIP_GREY} style={styles.nothing}>
    {`Maaf, untuk saat ini belum ada\n${missingContent} yang tersedia`}
  </Text>
);

/** Returns the content that was loaded last, even if the app was restarted since then. */
function cachedContent(): CollabScreenData | undefined {
  const { collab } = appStore.getState().screen.lv1;
  return collab.about.title ? collab : undefined;
}

/** The start page for collaborations. It shows suggested musicians and the latest projects. */
class CollaborationScreen extends Component<Props, State> {
  _content = createRecordLoader<CollabScreenData>({
    initialRecord: cachedContent(),
    onChange: (content) => this.setState({ content }),
    load: () => {
      const { location } = this.state;
      const { id_user } = this.props.userData;
      return sendRequest(getAdsCollab, { id_user, show: 'all', ...(location && { location_name: location }) });
    },
    onRecord: (content) => {
      // If a city has no projects, the response may not contain the title of the page. Then keep the stored content.
      if (!content.about.title) return;
      appStore.dispatch(collabDispatcher.setCollabData(content));
      setCollabLv1Cache(content).catch(() => undefined);
    },
  });

  state: State = { content: this._content.loaded, location: '', isPublishing: this.props.id_ads !== '' };

  componentDidMount() {
    this.props.onRefocus(this._content.load);
    void this._content.load();
  }

  _onChangeLocation = (location: string) => this.setState({ location }, () => void this._content.reset());

  _createCollab = () => openCollaborationForm(this.props);

  _openProject = () => this.props.navigateTo('CollaborationPreview', { id: this.props.id_ads });

  _onPublished = () => this.setState({ isPublishing: false });

  _headerSearch = () => {
    const { userData, navigateTo, navigateBack } = this.props;
    const search = () => navigateTo('SearchCollaborationScreen');
    return (
      <View style={styles.header}>
        <Icon centered type="Entypo" name="chevron-left" size="large" color={SHIP_GREY_CALM} onPress={navigateBack} />
        <SearchLink text="Coba cari kolaborasimu" onPress={restrictedAction({ action: search, userData, navigateTo })} />
        <MenuButton menu={CollaborationOptionMenus} userData={userData} navigateTo={navigateTo} onCreate={this._createCollab} />
        <HeaderShadow />
      </View>
    );
  };

  _renderCollaborator = (ads: FollowEntry) => {
    const { userData, navigateTo } = this.props;
    const action = () => navigateTo('ProfileScreen', { idUser: ads.id_user });
    return (
      <Touchable isLarge key={ads.id_user} onPress={restrictedAction({ action, userData, navigateTo })}>
        <CollaboratorCard ads={ads} />
      </Touchable>
    );
  };

  _renderProject = (ads: AdRecord) => <ProjectRow ads={ads} navigateTo={this.props.navigateTo} />;

  _renderTop(content?: CollabScreenData) {
    const { navigateTo } = this.props;
    return (
      <View>
        <HomeBanner about={cachedContent()?.about ?? content?.about} onCreate={this._createCollab} />
        <CityRow city={this.state.location} onChange={this._onChangeLocation} />
        <View style={styles.section}>
          <SectionHeading title="Top Collaborators" onSeeAll={() => navigateTo('CollaboratorListScreen')} />
          {content?.collaborator.length === 0 ? (
            <EmptyText missingContent="collaborator" />
          ) : (
            <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.people}>
              <IsolateErrors>
                {content?.collaborator.map(this._renderCollaborator) ??
                  PLACEHOLDERS.map((index) => <CollaboratorCard key={index} />)}
              </IsolateErrors>
            </ScrollView>
          )}
        </View>
        <View style={styles.section}>
          <SectionHeading title="Kolaborasi saat ini" onSeeAll={() => navigateTo('CollaborationListScreen')} />
        </View>
      </View>
    );
  }

  _renderPage = (content?: CollabScreenData) => (
    <List
      rows={content?.collaboration}
      keyExtractor={keyExtractor}
      renderRow={this._renderProject}
      header={this._renderTop(content)}
      onRefresh={this._content.load}
      placeholder={<ProjectPlaceholder />}
      placeholderCount={PLACEHOLDERS.length}
      empty={<EmptyText missingContent="kolaborasi" />}
      scrollEnabled={!this.state.isPublishing}
      contentContainerStyle={styles.content}
    />
  );

  render() {
    const { content, isPublishing } = this.state;
    return (
      <Container renderHeader={this._headerSearch}>
        <LoadedView {...content} onRetry={this._content.load} placeholder={this._renderPage()}>
          {this._renderPage}
        </LoadedView>
        {isPublishing && <PublishProgress onOpen={this._openProject} onEnd={this._onPublished} />}
      </Container>
    );
  }
}

export default memberScreen<Props, Params>(CollaborationScreen, mapParams);

const styles = StyleSheet.create({
  header: { zIndex: 1, flexDirection: 'row', alignItems: 'center', gap: WP3, paddingLeft: WP4, paddingVertical: WP1 },
  section: { gap: WP4, paddingTop: WP5, paddingBottom: WP4, borderTopWidth: 1, borderTopColor: PALE_BLUE },
  people: { gap: WP3, paddingHorizontal: WP4 },
  nothing: { paddingHorizontal: WP4, paddingVertical: WP5 },
  content: { paddingBottom: WP5 },
});
