import { Component } from 'react';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import { getProfileFollowStatus } from '@/core/api/endpoints/profile';
import { isAccepted, mapResult } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { joinCollaboration } from '@/core/services/chat/openConversation';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { listingComments } from '@/ui/widgets/comments/commentApi';
import { CommentThread } from '@/ui/widgets/comments/CommentThread';

import { projectOf } from './collaborationMappers';
import { CollaborationOptionMenus } from './CollaborationOptionMenus';
import { deleteProject } from './deleteProject';
import { FollowAuthor } from './FollowAuthor';
import { ProjectButton } from './ProjectButton';
import { ProjectPage } from './ProjectPage';
import type { Project } from './ProjectPage';

const mapParams = (getParam: GetParam<'CollaborationPreview'>) => ({ id: readId(getParam('id', '')) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface State {
  collaboration: LoadedRecord<Project>;
  /** True if the viewer follows the author of the project. `undefined` until the response arrives. */
  followedByMe?: boolean;
  isDeleteConfirmVisible: boolean;
}

/**
 * The page of one project, with the comments of members. The owner can edit or delete the project. Other members can follow
 * the owner, and send a message to join the project.
 */
class CollaborationPreview extends Component<Props, State> {
  _collaboration = createRecordLoader<Project>({
    onChange: (collaboration) => this.setState({ collaboration }),
    load: async () => {
      const { id, userData } = this.props;
      return mapResult(await sendRequest(getAdsDetail, { id_user: userData.id_user, id_ads: id }), projectOf);
    },
    onRecord: ({ authorId }) => void this._getFollowStatus(authorId),
  });

  state: State = { collaboration: this._collaboration.loaded, isDeleteConfirmVisible: false };

  componentDidMount() {
    const { id, navigateBack, onRefocus } = this.props;
    if (!id) {
      navigateBack();
      return;
    }
    void this._collaboration.load();
    onRefocus(this._collaboration.load);
  }

  async _getFollowStatus(idAuthor: Id) {
    const { id_user: idViewer } = this.props.userData;
    if (idAuthor === idViewer) return;
    const response = await sendRequest(getProfileFollowStatus, { id_user: idAuthor, followed_by: idViewer });
    if (isAccepted(response)) this.setState({ followedByMe: response.result.isFollowed });
  }

  _onShare = () => this.props.navigateTo('ShareScreen', { id: this.props.id, type: 'explore', title: 'Bagikan Collaboration' });

  _onEdit = () => this.props.navigateTo('CollaborationForm', { id: this.props.id });

  _confirmDelete = () => this.setState({ isDeleteConfirmVisible: true });

  _cancelDelete = () => this.setState({ isDeleteConfirmVisible: false });

  _delete = () => {
    const { id, userData, navigateBack } = this.props;
    void deleteProject(id, userData.id_user);
    navigateBack();
  };

  _renderActions({ id, authorId }: Project) {
    const { userData, isLoading } = this.props;
    if (authorId === userData.id_user) {
      return (
        <>
          <ProjectButton icon="trash-can-outline" accessibilityLabel="Hapus" onPress={this._confirmDelete} />
          <ProjectButton text="Edit Project" icon="pencil" onPress={this._onEdit} />
        </>
      );
    }
    return (
      <>
        <FollowAuthor idAuthor={authorId} isFollowed={this.state.followedByMe} onFollowed={this._collaboration.load} />
        <ProjectButton
          text="Send Message"
          icon="send"
          disabled={isLoading}
          onPress={() => joinCollaboration(this.props, { id_ads: id, id_user: authorId })}
        />
      </>
    );
  }

  _renderProject = (project: Project) => {
    const { userData, navigateTo } = this.props;
    return (
      <CommentThread
        api={listingComments}
        idTarget={project.id}
        comments={project.comment}
        total={project.totalComment}
        onRefresh={this._collaboration.load}
        userData={userData}
        navigateTo={navigateTo}
      >
        <ProjectPage
          project={project}
          onOpenAuthor={() => navigateTo('ProfileScreenNoTab', { idUser: project.authorId })}
          actions={this._renderActions(project)}
        />
      </CommentThread>
    );
  };

  render() {
    const { userData, navigateTo, navigateBack } = this.props;
    return (
      <Container
        title="Collaboration Project"
        onBack={navigateBack}
        right={<MenuButton menu={CollaborationOptionMenus} userData={userData} navigateTo={navigateTo} onShare={this._onShare} />}
      >
        <LoadedView {...this.state.collaboration} refusalMeansNotFound onBack={navigateBack} onRetry={this._collaboration.load}>
          {this._renderProject}
        </LoadedView>
        <ModalMessageView
          isVisible={this.state.isDeleteConfirmVisible}
          toggleModal={this._cancelDelete}
          image={null}
          title="Hapus Post"
          subtitle="Apakah kamu yakin untuk menghapus secara permanen post ini?"
          buttonPrimaryText="Batalkan"
          buttonSecondaryText="Hapus"
          buttonSecondaryAction={this._delete}
        />
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(CollaborationPreview, mapParams);
