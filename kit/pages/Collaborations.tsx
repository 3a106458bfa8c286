import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { ask } from '@/core/api/ask';
import { getAds, getAdsDetail } from '@/core/api/endpoints/listings';
import { isAccepted } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { UserRecord } from '@/core/api/records/userRecord';
import type { RootState } from '@/core/store/rootReducer';
import { WP3, WP4 } from '@/core/util/sizes';
import { Container } from '@/ui/kit/Container';
import { _enhancedNavigation } from '@/ui/kit/enhancedNavigation';
import { HeaderNormal } from '@/ui/kit/HeaderNormal';
import type { EnhancedScreenProps } from '@/ui/kit/screenProps';
import { Touchable } from '@/ui/kit/Touchable';
import { CollaborationCard, CollaborationPlaceholder, ExploreCollaborationItem } from '@/ui/widgets/CollaborationCard';
import { listingComments } from '@/ui/widgets/comments/commentCalls';
import { CommentThread } from '@/ui/widgets/comments/CommentThread';

import type { KitPage } from '../kitPage';

interface Props extends EnhancedScreenProps {
  userData: UserRecord;
}

interface State {
  projects: readonly AdRecord[];
  project?: AdRecord;
}

/** The cards of all projects, over the discussion of the first one. */
class Projects extends Component<Props, State> {
  state: State = { projects: [] };

  async componentDidMount() {
    const answer = await ask(getAds, { category: 'collaboration', status: 'active', start: 0, limit: 5 });
    if (isAccepted(answer)) this.setState({ projects: answer.result }, () => void this._getProject());
  }

  _getProject = async () => {
    const { id_ads = '' } = this.state.projects[0] ?? {};
    const answer = await ask(getAdsDetail, { id_ads, id_user: this.props.userData.id_user });
    if (isAccepted(answer)) this.setState({ project: answer.result });
  };

  _renderHeader = () => <HeaderNormal centered shadow text="Collaborations" iconLeftOnPress={this.props.navigateBack} />;

  render() {
    const { navigateTo, userData } = this.props;
    const { project, projects } = this.state;
    return (
      <Container renderHeader={this._renderHeader}>
        {project && (
          <CommentThread
            calls={listingComments}
            idSubject={project.id_ads}
            comments={project.comment}
            total={project.total_comment}
            onRefresh={this._getProject}
            userData={userData}
            navigateTo={navigateTo}
          >
            <View style={styles.cards}>
              {projects.map((ads) => (
                <Touchable
                  key={ads.id_ads}
                  onPress={() => navigateTo('CollaborationPreview', { id: ads.id_ads })}
                  style={styles.card}
                >
                  <CollaborationCard ads={ads} myId={userData.id_user} navigateTo={navigateTo} />
                </Touchable>
              ))}
              <CollaborationPlaceholder isWhole />
              <ExploreCollaborationItem ads={project} />
              <CollaborationPlaceholder />
            </View>
          </CommentThread>
        )}
      </Container>
    );
  }
}

const ProjectsScreen = connect(({ auth }: RootState) => ({ userData: auth.user }))(_enhancedNavigation<Props>(Projects));

export const collaborationPages: readonly KitPage[] = [
  { title: 'Collaborations', bare: true, render: ({ navigation }) => <ProjectsScreen navigation={navigation} /> },
];

const styles = StyleSheet.create({ cards: { padding: WP4, gap: WP3 }, card: { borderRadius: 12 } });
