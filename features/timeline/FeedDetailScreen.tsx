import { Component } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import { fetchPost } from '@/core/services/fetchPost';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { postsDispatcher } from '@/core/store/posts';
import { sharedSound } from '@/core/store/sharedSound';
import { appStore } from '@/core/store/store';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { HP2 } from '@/core/util/sizes';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { postComments } from '@/ui/widgets/comments/commentApi';
import { CommentThread } from '@/ui/widgets/comments/CommentThread';
import { PostCard } from '@/ui/widgets/post/PostCard';
import { PostPlaceholder } from '@/ui/widgets/post/PostPlaceholder';

interface Params {
  idTimeline: Id;
}

type Props = MemberScreenProps & Params & { navigation: ScreenNavigation };

interface State {
  post: LoadedRecord<TimelinePost>;
}

/** Shows a single post with its comments. */
class FeedDetailScreen extends Component<Props, State> {
  _post = createRecordLoader<TimelinePost>({
    onChange: (post) => this.setState({ post }),
    load: () => fetchPost(this.props.idTimeline, this.props.userData.id_user),
    onRecord: (post) => void appStore.dispatch(postsDispatcher.setPosts([post])),
  });

  state: State = { post: this._post.loaded };

  componentDidMount() {
    void this._post.load();
  }

  componentWillUnmount() {
    sharedSound.stopWhenHidden();
  }

  _title(): string {
    const { id_user: idAuthor, full_name: author } = this.state.post.record ?? {};
    if (!idAuthor) return 'Detail Post';
    return idAuthor === this.props.userData.id_user ? 'My Post' : `${author}'s Post`;
  }

  _renderPost = (feed: TimelinePost) => (
    <PostCard
      isFromDetail
      feed={feed}
      userData={this.props.userData}
      navigateTo={this.props.navigateTo}
      onDelete={this.props.navigateBack}
    />
  );

  _renderFrame = (content: ReactElement) => <View style={this.state.post.failure && styles.failure}>{content}</View>;

  render() {
    const { idTimeline, userData, navigation, navigateTo, navigateBack } = this.props;
    const { post } = this.state;
    const { record, failure } = post;
    return (
      <Container title={this._title()} onBack={navigateBack}>
        {!record && failure && failure.outcome !== 'none' ? (
          // The post was deleted, or this member may not see it. So don't show its comments, either.
          <LoadedView {...post} onRetry={this._post.load}>
            {this._renderPost}
          </LoadedView>
        ) : (
          <CommentThread
            api={postComments}
            idTarget={idTimeline}
            total={record?.total_comment}
            onRefresh={this._post.load}
            userData={userData}
            navigateTo={navigateTo}
            navigation={navigation}
          >
            {/* If there is no response, an error message replaces the post. The comments, and a typed comment, stay. */}
            <LoadedView {...post} onRetry={this._post.load} placeholder={<PostPlaceholder />} renderFrame={this._renderFrame}>
              {this._renderPost}
            </LoadedView>
          </CommentThread>
        )}
      </Container>
    );
  }
}

const mapParams = (getParam: GetParam<'FeedDetailScreen'>) => ({ idTimeline: readId(getParam('idTimeline', '')) });

export default memberScreen<Props, Params>(FeedDetailScreen, mapParams);

const styles = StyleSheet.create({ failure: { paddingBottom: HP2 } });
