/*
 * Shows listing components with records from the API. The first page fetches up to five active
 * collaborations, then loads the details of the first one through a record loader; `LoadedView`
 * receives the loader's state and the function that draws the cards and the comment thread. The
 * second page draws one banner for each of four categories.
 */
import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAds, getAdsDetail } from '@/core/api/endpoints/listings';
import { isAccepted } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { WP3, WP4 } from '@/core/util/sizes';
import { AdBanner } from '@/features/listings/AdBanner';
import { _enhancedNavigation, Container } from '@/ui';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { CollaborationCard, CollaborationPlaceholder, ExploreCollaborationItem } from '@/ui/widgets/cards/CollaborationCard';
import { listingComments } from '@/ui/widgets/comments/commentApi';
import { CommentThread } from '@/ui/widgets/comments/CommentThread';

import type { KitPage } from '../kitPage';

interface State {
  projects: readonly AdRecord[];
  /**
   * The detailed record of the first project, replaced each time the loader reports a change. The
   * list above keeps the shorter request's results.
   */
  project: LoadedRecord<AdRecord>;
}

/** The cards of several projects, and below them the comments on the first project. */
class Projects extends Component<MemberScreenProps, State> {
  /**
   * Must be declared before `state`, whose initial value reads `_project.loaded`; class fields are
   * set in the order they are written. The callbacks may use `this.state` because they run later.
   */
  _project = createRecordLoader<AdRecord>({
    onChange: (project) => this.setState({ project }),
    load: () => {
      // The two defaults keep this from failing while the list is empty.
      const { id_ads = '' } = this.state.projects[0] ?? {};
      return sendRequest(getAdsDetail, { id_ads, id_user: this.props.userData.id_user });
    },
  });

  state: State = { projects: [], project: this._project.loaded };

  async componentDidMount() {
    const response = await sendRequest(getAds, { category: 'collaboration', status: 'active', start: 0, limit: 5 });
    // The load starts in the callback of `setState`, because it reads `projects[0]` from the
    // state, which may still be the old empty list right after the call. If the response is not
    // accepted, the details are not requested.
    if (isAccepted(response)) this.setState({ projects: response.result }, () => void this._project.load());
  }

  /**
   * An arrow function in a field, so `this` stays bound when it is passed as a child. The thread
   * and `ExploreCollaborationItem` use the detailed record, while the row of cards uses the list.
   */
  _renderPage = (project: AdRecord) => {
    const { navigateTo, userData } = this.props;
    return (
      <CommentThread
        api={listingComments}
        idTarget={project.id_ads}
        comments={project.comment}
        total={project.total_comment}
        onRefresh={this._project.load}
        userData={userData}
        navigateTo={navigateTo}
      >
        <View style={styles.cards}>
          {this.state.projects.map((ads) => (
            <CollaborationCard key={ads.id_ads} ads={ads} myId={userData.id_user} navigateTo={navigateTo} />
          ))}
          <CollaborationPlaceholder isDetailed />
          <ExploreCollaborationItem ads={project} />
          <CollaborationPlaceholder />
        </View>
      </CommentThread>
    );
  };

  render() {
    return (
      <Container title="Collaborations" onBack={this.props.navigateBack}>
        <LoadedView {...this.state.project} onRetry={this._project.load}>
          {this._renderPage}
        </LoadedView>
      </Container>
    );
  }
}

const ProjectsScreen = memberScreen<MemberScreenProps>(Projects);

const BannersScreen = _enhancedNavigation(({ navigateTo }: EnhancedScreenProps) => (
  <Container>
    {['band', 'collaboration', 'submission', 'venue'].map((category) => (
      <AdBanner key={category} category={category} navigateTo={navigateTo} />
    ))}
  </Container>
));

/**
 * Both pages are bare because their screens render a `Container` themselves.
 */
export const collaborationPages: readonly KitPage[] = [
  { title: 'Collaborations', bare: true, render: ({ navigation }) => <ProjectsScreen navigation={navigation} /> },
  {
    title: 'Banners of listings',
    bare: true,
    render: ({ navigation }) => <BannersScreen navigation={navigation} />,
  },
];

const styles = StyleSheet.create({ cards: { padding: WP4, gap: WP3 } });
