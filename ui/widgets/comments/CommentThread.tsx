import { createRef, PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { createViewerToggle } from '@/core/services/viewerChanges';
import type { Paging } from '@/core/util/appConstants';
import { coalesceCalls } from '@/core/util/coalesceCalls';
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

import type { CommentApi } from './commentApi';
import { CommentComposer } from './CommentComposer';
import { CommentRow } from './CommentRow';
import { ReplySheet } from './ReplySheet';
import { ThreadScroller } from './ThreadScroller';
import { withLike } from './withLike';

interface Props {
  /** Either `postComments` or `listingComments`. */
  api: CommentApi;
  /** The id of the post or listing to which the comments belong. */
  idTarget: Id;
  /** The post or listing itself. It is shown above the comments and scrolls with them. */
  children?: ReactNode;
  total?: number;
  /** Only set if the comments are part of the listing's record. They are then not requested separately. */
  comments?: readonly FeedComment[];
  /**
   * Loads the post or listing again. Called when the viewer pulls the list down, and after changes that affect the post or
   * listing, for example its number of comments. Resolves with false if loading failed.
   */
  onRefresh: () => Promise<unknown>;
  userData: UserRecord;
  navigateTo: NavigateTo;
  /**
   * Only set if the screen doesn't load its data again by itself when the viewer comes back to it. This component then loads the
   * data and the comments again.
   */
  navigation?: ScreenNavigation;
}

interface State {
  page: PagedRows<FeedComment>;
  /**
   * True if the viewer's new comment was sent, but the comments couldn't be loaded again. So the new comment isn't shown
   * yet.
   */
  isNewCommentMissing: boolean;
  /** The number of comments that are hidden at the start of the list. */
  hiddenCount: number;
}

const FIRST_PAGE_SIZE = 50;
/**
 * After the viewer has added a comment, the list scrolls to its end, and renders all rows in between. With hundreds of comments,
 * this would take many seconds. So the list then only contains this number of comments. When the viewer has scrolled back to the
 * text field above the comments, the list contains all of them again.
 */
const MAX_SHOWN_AFTER_COMMENT = 50;
const NEXT_PAGE_SIZE = 10;
/** The minimum number of comments that a reload requests. If the list already contains more, all of them are loaded again. */
const RELOAD_LIMIT = 100;

const keyExtractor = ({ id_comment: id }: FeedComment) => id;
const like = createViewerToggle();

/** The comments on a post or listing, below the post or listing itself. Fills the whole screen below the header. */
export class CommentThread extends PureComponent<Props, State> {
  _comments = createListLoader<FeedComment>({
    keyExtractor,
    limit: FIRST_PAGE_SIZE,
    nextLimit: NEXT_PAGE_SIZE,
    endsOnEmptyPage: !this.props.comments,
    onChange: (page) => this.setState({ page }),
    load: async (paging) =>
      this.props.comments?.slice(paging.start) ?? (paging.start ? this._load(paging) : this._loadFromStart()),
  });

  state: State = { page: this._comments.page, isNewCommentMissing: false, hiddenCount: 0 };

  /**
   * The number of comments to request so that the response includes the viewer's new comment. 0 until the viewer adds a comment.
   */
  _minLimit = 0;
  _scroller = new ThreadScroller();
  _composer = createRef<CommentComposer>();
  _replySheet = createRef<ReplySheet>();

  _unsubscribeScroller?: () => void;
  _unsubscribeRefocus?: () => void;

  componentDidMount() {
    this._unsubscribeScroller = this._scroller.watch();
    const { navigation } = this.props;
    if (navigation) this._unsubscribeRefocus = onScreenRefocus(navigation, () => this._reload());
    void this._comments.reload();
  }

  componentDidUpdate({ comments }: Props) {
    if (comments !== this.props.comments) void this._comments.reload();
  }

  componentWillUnmount() {
    this._unsubscribeScroller?.();
    this._unsubscribeRefocus?.();
  }

  async _load({ start, limit }: Paging): Promise<readonly FeedComment[] | undefined> {
    const { api, idTarget, userData } = this.props;
    const response = await api.load(idTarget, { id_user: userData.id_user, start, limit });
    return isAccepted(response) ? response.result : undefined;
  }

  /** Loads the first comments, or all comments that the list already shows. Also includes the viewer's new comment. */
  _loadFromStart(): Promise<readonly FeedComment[] | undefined> {
    const shownCount = this.state.page.rows?.length;
    const limit = shownCount === undefined ? FIRST_PAGE_SIZE : Math.max(RELOAD_LIMIT, shownCount + 1);
    return this._load({ start: 0, limit: Math.max(limit, this._minLimit) });
  }

  /**
   * Loads all comments that the list shows. Calls during a running request share the next request, because there may be many
   * of them at once, for example after the connection was lost.
   */
  _loadShown = coalesceCalls(() => this._loadFromStart());

  /**
   * Loads the current state of a comment or reply. Resolves with null if it was deleted, and with undefined if the request
   * failed.
   */
  async _find(id: Id): Promise<FeedComment | null | undefined> {
    const all = await this._loadShown();
    return all && (all.flatMap((one) => [one, ...one.reply_comment]).find((one) => one.id_comment === id) ?? null);
  }

  /**
   * Loads the comments again, and also the post or listing, because its record contains the number of comments. Set
   * `isOnlyLike` after a like, which doesn't change this number. The post or listing is then only loaded if its record also
   * contains the comments themselves.
   */
  _reload = async (isOnlyLike = false): Promise<boolean> => {
    const { comments, onRefresh } = this.props;
    const loaded = await Promise.all([isOnlyLike && !comments ? true : onRefresh(), comments ? true : this._comments.reload()]);
    const isLoaded = !loaded.includes(false);
    if (isLoaded) this.setState({ isNewCommentMissing: false });
    return isLoaded;
  };

  _loadNewComment = async (): Promise<void> => {
    this.setState({ isNewCommentMissing: false });
    if (!(await this._reload())) this.setState({ isNewCommentMissing: true });
  };

  /**
   * Called when the viewer pulls the list down. If this function resolves with false, the list shows an alert. No alert is needed
   * while a text above the list says that the new comment is missing. So `_loadNewComment` never resolves with false.
   */
  _onPull = () => (this.state.isNewCommentMissing ? this._loadNewComment() : this._reload());

  _onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this._composer.current?.onScroll();
    if (this.state.hiddenCount && this._scroller.isFieldReached(nativeEvent.contentOffset.y)) this.setState({ hiddenCount: 0 });
  };

  _onContentSizeChange = (width: number, height: number) => {
    // While the list scrolls to the new comment, the viewer may begin to write another one. The field must then stay in view.
    if (this._scroller.target === 'end' && this._composer.current?.hasText()) this._scroller.stop();
    this._scroller.onContentSizeChange(width, height);
  };

  _onLike = async ({ id_comment: id, is_liked: isLiked }: FeedComment, idParent: Id) => {
    const { api, idTarget, userData } = this.props;
    const isDone = await like(`${idTarget}:${id}`, {
      isOn: isLiked,
      wanted: !isLiked,
      show: (isOn) => this._comments.update(idParent, (comment) => withLike(comment, id, isOn)),
      send: async () => outcomeOf(await api.like(id, { id_user: userData.id_user })),
      fetchState: async () => (await this._find(id))?.is_liked,
    });
    if (isDone) void this._reload(true);
  };

  _onDelete = async (idComment: Id) => {
    const response = await this.props.api.delete(idComment);
    // If an earlier attempt has deleted the comment, but its response was lost, the service refuses this request. So don't
    // show an error if the comment no longer exists.
    if (!isAccepted(response) && (await this._find(idComment)) !== null) return alertMessage(null, response.message);
    this._removeComment(idComment);
    void this._reload();
  };

  /** Removes the comment from the list at once, because loading the list again may fail. */
  _removeComment(id: Id) {
    const without = (comments: readonly FeedComment[]) => comments.filter((one) => one.id_comment !== id);
    const parent = this.state.page.rows?.find(({ reply_comment }) => reply_comment.some((one) => one.id_comment === id));
    if (!parent) return this._comments.remove(id);
    this._comments.update(keyExtractor(parent), (comment) => ({ ...comment, reply_comment: without(comment.reply_comment) }));
  }

  _onReply = (comment: FeedComment, idParent: Id) => this._replySheet.current?.open(comment, idParent);

  /**
   * Returns how many comments to request so that the response includes the newest one, which is the last in the list. This is
   * more than `total`, because other members may have added comments since `total` was loaded.
   */
  _limitToEnd = () => Math.max(RELOAD_LIMIT, (this.props.total ?? 0) + NEXT_PAGE_SIZE);

  _write(comment: string, idParent?: Id): Promise<ApiResult> {
    const {
      api,
      idTarget,
      userData: { id_user },
    } = this.props;
    return sendRequest(api.write, { idTarget, id_user, getLimit: this._limitToEnd, comment, idParent });
  }

  _postComment = async (comment: string): Promise<ApiResult> => {
    const response = await this._write(comment);
    if (isAccepted(response)) {
      // Don't scroll to the text field any more, because the list now scrolls to the new comment.
      this._scroller.stop();
      this._minLimit = this._limitToEnd();
      void this._loadNewComment().then(this._showEnd);
    }
    return response;
  };

  _showEnd = () => {
    // While the new comment was loading, the viewer may have begun to write another one.
    if (this._scroller.target === 'field' || this._composer.current?.hasText()) return;
    this.setState(
      ({ page }) => ({ hiddenCount: Math.max(0, (page.rows?.length ?? 0) - MAX_SHOWN_AFTER_COMMENT) }),
      this._scroller.showEnd,
    );
  };

  _postReply = async (comment: string, idParent: Id): Promise<ApiResult> => {
    const response = await this._write(comment, idParent);
    if (isAccepted(response)) void this._loadNewComment();
    // The author may have deleted the comment in the meantime. So remove it from the list.
    else if (outcomeOf(response) === 'refused') void this._reload();
    return response;
  };

  _renderComment = (comment: FeedComment) => (
    <View style={styles.comment}>
      <CommentRow
        comment={comment}
        hasLinks={this.props.api.hasLinks}
        idViewer={this.props.userData.id_user}
        navigateTo={this.props.navigateTo}
        onLike={this._onLike}
        onReply={this._onReply}
        onDelete={this._onDelete}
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
        {this.state.page.rows?.length ? (
          <View style={styles.line}>
            <Divider />
          </View>
        ) : null}
      </View>
    );
  }

  render() {
    const { api, userData, navigateTo } = this.props;
    const { page, isNewCommentMissing, hiddenCount } = this.state;
    return (
      <>
        {isNewCommentMissing && (
          <LoadFailed small text="Komentarmu sudah terkirim, tapi belum muncul di sini." onRetry={this._loadNewComment} />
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
            keyExtractor={keyExtractor}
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
