import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { ask } from '@/core/api/ask';
import {
  deleteFeedComment, getFeedComments, getFeedDetail, postFeedComment, postFeedCommentLike,
} from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import { createLastWish } from '@/core/store/lastWish';
import { postsDispatcher } from '@/core/store/posts';
import { sharedSound } from '@/core/store/sharedSound';
import { appStore } from '@/core/store/store';
import { alertMessage } from '@/core/util/alertMessage';
import { GUN_METAL, WHITE } from '@/core/util/colors';
import { loading } from '@/core/util/loading';
import type { LoadedRecord } from '@/core/util/loading';
import { paging } from '@/core/util/paging';
import type { PagedRows } from '@/core/util/paging';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { WP4, WP5 } from '@/core/util/sizes';
import { Container } from '@/ui/kit/Container';
import { Divider } from '@/ui/kit/Divider';
import { List } from '@/ui/kit/List';
import { ListEnd } from '@/ui/kit/ListEnd';
import { LoadedView } from '@/ui/kit/LoadedView';
import { memberScreen } from '@/ui/kit/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/memberScreen';
import type { GetParam } from '@/ui/kit/screenProps';
import { Text } from '@/ui/kit/Text';
import { CommentComposer } from '@/ui/widgets/comments/CommentComposer';
import { CommentRow } from '@/ui/widgets/comments/CommentRow';
import { ReplySheet } from '@/ui/widgets/comments/ReplySheet';
import { withLike } from '@/ui/widgets/comments/withLike';
import { PostCard } from '@/ui/widgets/post/PostCard';
import { PostPlaceholder } from '@/ui/widgets/post/PostPlaceholder';
import { sendDeletion } from '@/ui/widgets/post/sendDeletion';

interface Params {
  idTimeline: Id;
}

type Props = MemberScreenProps & Params;

interface State {
  post: LoadedRecord<TimelinePost>;
  page: PagedRows<FeedComment>;
}

const FIRST_PAGE = 50;
const NEXT_PAGE = 10;
/** After the viewer's own changes everything comes again, so that the new comment is among it. */
const ALL = 100;
const LONGEST_COMMENT = 150;

const keyOf = ({ id_comment: id }: FeedComment) => id;
const like = createLastWish();

/** One post, whole, and what members say about it. */
class FeedDetailScreen extends Component<Props, State> {
  _post = loading<TimelinePost>({
    onChange: (post) => this.setState({ post }),
    load: () => {
      const { idTimeline, userData } = this.props;
      return ask(getFeedDetail, { id_timeline: idTimeline, id_user: userData.id_user });
    },
    // The cards of the lists behind this screen show the new counts too.
    onRecord: (post, askedAt) => {
      appStore.dispatch(postsDispatcher.refreshPosts([post], askedAt));
      appStore.dispatch(postsDispatcher.changePost(post.id_timeline, { totalComment: post.total_comment }));
    },
  });

  _comments = paging<FeedComment>({
    keyOf,
    limit: FIRST_PAGE,
    nextLimit: NEXT_PAGE,
    onChange: (page) => this.setState({ page }),
    load: async ({ start, limit }) => {
      const { dispatch, idTimeline, userData } = this.props;
      const shown = this.state.page.rows?.length;
      const answer = await dispatch(
        getFeedComments,
        {
          id_timeline: idTimeline,
          id_user: userData.id_user,
          start,
          limit: start || shown === undefined ? limit : Math.max(ALL, shown + 1),
        },
        undefined,
        true,
        false,
      );
      return isAccepted(answer) ? answer.result : undefined;
    },
  });

  state: State = { post: this._post.loaded, page: this._comments.page };

  _end = new ListEnd<FeedComment>();
  _replySheet = createRef<ReplySheet>();
  _isLeft = false;

  componentDidMount() {
    this._isLeft = false;
    void this._refresh();
  }

  componentWillUnmount() {
    this._isLeft = true;
    this._end.stop();
    if (appStore.getState().song.playback.isLoaded) sharedSound.pause().catch(() => undefined);
  }

  _refresh = async (): Promise<boolean> => {
    const loaded = await Promise.all([this._post.load(), this._comments.reload()]);
    return loaded.every(Boolean);
  };

  _onUpdateFeed = (feed: TimelinePost) => this._post.update(() => feed);

  _onDeletePost = async () => {
    const feed = this.state.post.record;
    const { setLoading, navigateBack } = this.props;
    if (!feed) return;
    setLoading(true);
    const isDeleted = await sendDeletion(feed);
    if (this._isLeft) return;
    setLoading(false);
    if (isDeleted) navigateBack();
  };

  /** Guests are led to the sign-in flow. */
  _isGuest(): boolean {
    const { userData, navigateTo } = this.props;
    if (userData.id_user) return false;
    navigateTo('AuthNavigator');
    return true;
  }

  _postFeedCommentLike = async ({ id_comment: id, is_liked: isLiked }: FeedComment, idParent: Id) => {
    if (this._isGuest()) return;
    const { id_user } = this.props.userData;
    const isDone = await like(id, {
      isOn: isLiked,
      wanted: !isLiked,
      show: (isOn) => this._comments.update(idParent, (comment) => withLike(comment, id, isOn)),
      send: async () =>
        isAccepted(await ask(postFeedCommentLike, { related_to: 'id_comment', id_related_to: Number(id), id_user })),
    });
    if (isDone) void this._comments.reload();
  };

  _onDeleteComment = async (idComment: Id) => {
    const answer = await ask(deleteFeedComment, { id_comment: idComment });
    if (isAccepted(answer)) void this._refresh();
    else alertMessage(null, answer.message);
  };

  _onReplyComment = (comment: FeedComment, idParent: Id) => {
    if (!this._isGuest()) this._replySheet.current?.open(comment, idParent);
  };

  _postComment = async (comment: string) => {
    const { idTimeline, userData } = this.props;
    const place = { related_to: 'id_timeline', id_related_to: idTimeline } as const;
    const answer = await ask(postFeedComment, { ...place, id_user: userData.id_user, comment });
    // The newest comment is the last one.
    if (isAccepted(answer)) void this._refresh().then(this._end.show);
    return answer;
  };

  _postReply = async (comment: string, idParent: Id) => {
    const place = { related_to: 'id_comment', id_related_to: idParent } as const;
    const answer = await ask(postFeedComment, { ...place, id_user: this.props.userData.id_user, comment });
    if (isAccepted(answer)) void this._refresh();
    return answer;
  };

  _title(): string {
    const { id_user: idAuthor, full_name: author } = this.state.post.record ?? {};
    if (!idAuthor) return 'Detail Post';
    return idAuthor === this.props.userData.id_user ? 'My Post' : `${author}'s Post`;
  }

  _renderComment = (comment: FeedComment) => (
    <View style={styles.comment}>
      <CommentRow
        comment={comment}
        idViewer={this.props.userData.id_user}
        navigateTo={this.props.navigateTo}
        onLike={this._postFeedCommentLike}
        onReply={this._onReplyComment}
        onDelete={this._onDeleteComment}
      />
    </View>
  );

  _renderPost(feed: TimelinePost | undefined) {
    const { userData, navigateTo } = this.props;
    return (
      <View>
        <View style={styles.post}>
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
        </View>
        <Divider />
        <Text role="heading" size="mini" weight={500} color={GUN_METAL} style={styles.heading}>
          {`Komentar (${feed?.total_comment ?? 0})`}
        </Text>
        <CommentComposer
          userData={userData}
          navigateTo={navigateTo}
          onPost={this._postComment}
          maxLength={LONGEST_COMMENT}
        />
        {this.state.page.rows?.length ? <Divider /> : null}
      </View>
    );
  }

  _renderPage = (feed?: TimelinePost) => (
    <List
      {...this.state.page}
      ref={this._end.list}
      onContentSizeChange={this._end.onContentSizeChange}
      header={this._renderPost(feed)}
      keyOf={keyOf}
      renderRow={this._renderComment}
      onRefresh={this._refresh}
      onEnd={this._comments.loadMore}
      placeholders={2}
      empty={null}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );

  render() {
    const { userData, navigateTo, navigateBack, isLoading } = this.props;
    return (
      <Container title={this._title()} onBack={navigateBack} isLoading={isLoading}>
        <LoadedView {...this.state.post} onRetry={this._refresh} placeholder={this._renderPage()}>
          {this._renderPage}
        </LoadedView>
        <ReplySheet
          ref={this._replySheet}
          userData={userData}
          navigateTo={navigateTo}
          onPost={this._postReply}
          maxLength={LONGEST_COMMENT}
        />
      </Container>
    );
  }
}

const mapParams = (getParam: GetParam<'FeedDetailScreen'>) => ({ idTimeline: readId(getParam('idTimeline', '')) });

export default memberScreen<Props, Params>(FeedDetailScreen, mapParams);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: WHITE },
  content: { paddingBottom: WP5 },
  // The suggestions of the comment field open over it.
  post: { minHeight: 200 },
  heading: { paddingHorizontal: WP4, paddingTop: WP4 },
  comment: { paddingHorizontal: WP4 },
});
