import { createRef, PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import { GUN_METAL, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP3, WP4, WP5 } from '@/core/util/sizes';
import { Divider } from '@/ui/kit/layout/Divider';
import { List } from '@/ui/kit/lists/List';
import { onScreenRefocus } from '@/ui/kit/screen/onScreenRefocus';
import type { NavigateTo, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { PersonPlaceholder } from '@/ui/kit/states/PersonPlaceholder';
import { Text } from '@/ui/kit/texts/Text';

import { CommentComposer } from './CommentComposer';
import { CommentRow } from './CommentRow';
import { ReplySheet } from './ReplySheet';
import { commentKey, NEXT_PAGE_SIZE, ThreadComments } from './ThreadComments';
import type { CommentedContent, LoadedComments } from './ThreadComments';
import { ThreadScroller } from './ThreadScroller';

interface Props extends CommentedContent {
  /** The post or listing itself. It is shown above the comments and scrolls with them. */
  children?: ReactNode;
  navigateTo: NavigateTo;
  /**
   * Only set if the screen doesn't load its data again by itself when the viewer comes back to it. This component then loads the
   * data and the comments again.
   */
  navigation?: ScreenNavigation;
}

interface State {
  loaded: LoadedComments;
  /** The number of comments that are hidden at the start of the list. */
  hiddenCount: number;
}

/**
 * After the viewer has added a comment, the list scrolls to its end, and renders all rows in between. With hundreds of comments,
 * this would take many seconds. So the list then only contains this number of comments. When the viewer has scrolled back to the
 * text field above the comments, the list contains all of them again.
 */
const MAX_SHOWN_AFTER_COMMENT = 50;

/** The comments on a post or listing, below the post or listing itself. Fills the whole screen below the header. */
export class CommentThread extends PureComponent<Props, State> {
  _comments = new ThreadComments(
    () => this.props,
    (loaded) => this.setState({ loaded }),
  );

  state: State = { loaded: this._comments.loaded, hiddenCount: 0 };

  _scroller = new ThreadScroller();
  _composer = createRef<CommentComposer>();
  _replySheet = createRef<ReplySheet>();

  _unsubscribeScroller?: () => void;
  _unsubscribeRefocus?: () => void;

  componentDidMount() {
    this._unsubscribeScroller = this._scroller.watch();
    const { navigation } = this.props;
    if (navigation) this._unsubscribeRefocus = onScreenRefocus(navigation, () => this._comments.reload());
    void this._comments.load();
  }

  componentDidUpdate({ comments }: Props) {
    if (comments !== this.props.comments) void this._comments.load();
  }

  componentWillUnmount() {
    this._unsubscribeScroller?.();
    this._unsubscribeRefocus?.();
  }

  /**
   * Called when the viewer pulls the list down. If this resolves with false, the list shows an alert. `loadNewComment` never
   * resolves with false, because a text above the list already reports its failure.
   */
  _onPull = () => (this.state.loaded.isNewCommentMissing ? this._comments.loadNewComment() : this._comments.reload());

  _onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this._composer.current?.onScroll();
    if (this.state.hiddenCount && this._scroller.isFieldReached(nativeEvent.contentOffset.y)) this.setState({ hiddenCount: 0 });
  };

  _onContentSizeChange = (width: number, height: number) => {
    // While the list scrolls to the new comment, the viewer may begin to write another one. The field must then stay in view.
    if (this._scroller.target === 'end' && this._composer.current?.hasText()) this._scroller.stop();
    this._scroller.onContentSizeChange(width, height);
  };

  _onReply = (comment: FeedComment, idParent: Id) => this._replySheet.current?.open(comment, idParent);

  _postComment = async (comment: string): Promise<ApiResult> => {
    const response = await this._comments.write(comment);
    if (isAccepted(response)) {
      // Don't scroll to the text field any more, because the list now scrolls to the new comment.
      this._scroller.stop();
      void this._comments.loadNewComment().then(this._showEnd);
    }
    return response;
  };

  _showEnd = () => {
    // While the new comment was loading, the viewer may have begun to write another one.
    if (this._scroller.target === 'field' || this._composer.current?.hasText()) return;
    this.setState(
      ({ loaded: { page } }) => ({ hiddenCount: Math.max(0, (page.rows?.length ?? 0) - MAX_SHOWN_AFTER_COMMENT) }),
      this._scroller.showEnd,
    );
  };

  _postReply = async (comment: string, idParent: Id): Promise<ApiResult> => {
    const response = await this._comments.write(comment, idParent);
    if (isAccepted(response)) void this._comments.loadNewComment();
    // The author may have deleted the comment in the meantime. So remove it from the list.
    else if (outcomeOf(response) === 'refused') void this._comments.reload();
    return response;
  };

  _renderComment = (comment: FeedComment) => (
    <View style={styles.comment}>
      <CommentRow
        comment={comment}
        hasLinks={this.props.api.hasLinks}
        idViewer={this.props.userData.id_user}
        navigateTo={this.props.navigateTo}
        onLike={this._comments.like}
        onReply={this._onReply}
        onDelete={this._comments.delete}
      />
    </View>
  );

  _renderHeader() {
    const { api, children, total = 0, userData, navigateTo } = this.props;
    return (
      <View>
        {children}
        <Divider />
        <View onLayout={this._scroller.onFieldLayout}>
          <Text role="heading" size="mini" weight={500} color={GUN_METAL} style={styles.heading}>
            {`Komentar (${total})`}
          </Text>
          <CommentComposer
            ref={this._composer}
            userData={userData}
            navigateTo={navigateTo}
            onPost={this._postComment}
            maxLength={api.maxLength}
            frame={this._scroller.frame}
            onFocus={this._scroller.showField}
          />
        </View>
        {this.state.loaded.page.rows?.length ? (
          <View style={styles.line}>
            <Divider />
          </View>
        ) : null}
      </View>
    );
  }

  render() {
    const { api, userData, navigateTo } = this.props;
    const {
      loaded: { page, isNewCommentMissing },
      hiddenCount,
    } = this.state;
    return (
      <>
        {isNewCommentMissing && (
          <LoadFailed
            small
            text="Komentarmu sudah terkirim, tapi belum muncul di sini."
            onRetry={this._comments.loadNewComment}
          />
        )}
        <View
          ref={this._scroller.frame}
          // Phones only send touch events. With a mouse, browsers only send pointer events.
          onTouchStart={this._scroller.stop}
          onPointerDown={this._scroller.stop}
          style={styles.list}
        >
          <List
            {...page}
            rows={hiddenCount ? page.rows?.slice(hiddenCount) : page.rows}
            hasFailed={page.hasFailed && !(page.rows && isNewCommentMissing)}
            // A short list of comments is usually complete. So don't show a spinner below it.
            isLoadingMore={page.isLoadingMore && (page.rows?.length ?? 0) >= NEXT_PAGE_SIZE}
            ref={this._scroller.list}
            onContentSizeChange={this._onContentSizeChange}
            onScrollBeginDrag={this._scroller.stop}
            onScroll={this._onScroll}
            // With more than 16 ms, Android may drop the last scroll event, which is needed to show the hidden comments again.
            scrollEventThrottle={16}
            header={this._renderHeader()}
            keyExtractor={commentKey}
            renderRow={this._renderComment}
            onRefresh={this._onPull}
            hasContentAbove
            onEndReached={this._comments.loadMore}
            placeholder={PLACEHOLDER}
            placeholderCount={2}
            empty={null}
            style={styles.list}
            contentContainerStyle={styles.content}
          />
          <ReplySheet
            ref={this._replySheet}
            userData={userData}
            navigateTo={navigateTo}
            onPost={this._postReply}
            maxLength={api.maxLength}
          />
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: WHITE },
  content: { paddingBottom: WP5 },
  heading: { paddingHorizontal: WP4, paddingTop: WP4 },
  line: { paddingBottom: WP3 },
  comment: { paddingHorizontal: WP4 },
});

const PLACEHOLDER = <PersonPlaceholder />;
