import { Component } from 'react';
import { connect } from 'react-redux';

import { getFeedDetail } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { UserRecord } from '@/core/api/records/userRecord';
import { postsDispatcher } from '@/core/store/posts';
import type { RootState } from '@/core/store/rootReducer';
import { sharedSound } from '@/core/store/sharedSound';
import { appStore } from '@/core/store/store';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { Container } from '@/ui/kit/Container';
import { _enhancedNavigation } from '@/ui/kit/enhancedNavigation';
import { HeaderNormal } from '@/ui/kit/HeaderNormal';
import { LoadFailed } from '@/ui/kit/LoadFailed';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screenProps';
import { postComments } from '@/ui/widgets/comments/commentCalls';
import { CommentThread } from '@/ui/widgets/comments/CommentThread';
import { PostCard } from '@/ui/widgets/post/PostCard';
import { PostPlaceholder } from '@/ui/widgets/post/PostPlaceholder';
import { sendDeletion } from '@/ui/widgets/post/sendDeletion';

interface Props extends EnhancedScreenProps {
  idTimeline: Id;
  userData: UserRecord;
}

interface State {
  feed?: TimelinePost;
  /** What the service said when it refused the post; empty when it said nothing. */
  refusal?: string;
}

/** One post, whole, and what members say about it. */
class FeedDetailScreen extends Component<Props, State> {
  state: State = {};

  _loads = 0;
  _isLeft = false;

  componentDidMount() {
    this._isLeft = false;
    void this._getFeed();
  }

  componentWillUnmount() {
    this._isLeft = true;
    if (appStore.getState().song.playback.isLoaded) sharedSound.pause().catch(() => undefined);
  }

  _getFeed = async (): Promise<boolean> => {
    const { dispatch, idTimeline, userData } = this.props;
    this._loads += 1;
    const load = this._loads;
    const askedAt = Date.now();
    this.setState({ refusal: undefined });
    const parameters = { id_timeline: idTimeline, id_user: userData.id_user };
    const answer = await dispatch(getFeedDetail, parameters, undefined, true, false);
    if (load !== this._loads) return true;
    if (!isAccepted(answer)) {
      this.setState({ refusal: answer.message ?? '' });
      return false;
    }
    const feed = { ...answer.result, id_timeline: idTimeline };
    this.setState({ feed });
    // The cards of the lists behind this screen show the new count too.
    appStore.dispatch(postsDispatcher.refreshPosts([feed], askedAt));
    appStore.dispatch(postsDispatcher.changePost(idTimeline, { totalComment: feed.total_comment }));
    return true;
  };

  _onUpdateFeed = (feed: TimelinePost) => this.setState({ feed });

  _onDeletePost = async () => {
    const { feed } = this.state;
    const { setLoading, navigateBack } = this.props;
    if (!feed) return;
    setLoading(true);
    const isDeleted = await sendDeletion(feed);
    if (this._isLeft) return;
    setLoading(false);
    if (isDeleted) navigateBack();
  };

  _renderHeader = () => {
    const { userData, navigateBack } = this.props;
    const { id_user: idAuthor, full_name: author } = this.state.feed ?? {};
    const title = idAuthor === userData.id_user ? 'My Post' : `${author}'s Post`;
    return <HeaderNormal centered shadow text={idAuthor ? title : 'Detail Post'} iconLeftOnPress={navigateBack} />;
  };

  render() {
    const { idTimeline, userData, navigateTo, isLoading } = this.props;
    const { feed, refusal } = this.state;
    return (
      <Container renderHeader={this._renderHeader} isLoading={isLoading}>
        {!feed && refusal !== undefined ? (
          <LoadFailed message={refusal} onRetry={this._getFeed} />
        ) : (
          <CommentThread
            calls={postComments}
            idSubject={idTimeline}
            total={feed?.total_comment}
            onRefresh={this._getFeed}
            userData={userData}
            navigateTo={navigateTo}
          >
            {feed ? (
              <PostCard
                isFromDetail
                feed={feed}
                userData={userData}
                navigateTo={navigateTo}
                onUpdateFeed={this._onUpdateFeed}
                onDeleteFeed={this._onDeletePost}
              />
            ) : (
              <PostPlaceholder />
            )}
          </CommentThread>
        )}
      </Container>
    );
  }
}

const mapParams = (getParam: GetParam) => ({ idTimeline: readId(getParam('idTimeline', '')) });

export default connect(({ auth }: RootState) => ({ userData: auth.user }))(
  _enhancedNavigation<Props, { idTimeline: Id }>(FeedDetailScreen, mapParams),
);
