import { createRef, PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';

import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { GUN_METAL, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP3, WP4, WP5 } from '@/core/util/sizes';
import { Divider } from '@/ui/kit/layout/Divider';
import { List } from '@/ui/kit/lists/List';
import { onScreenRefocus } from '@/ui/kit/screen/onScreenRefocus';
import type { NavigateTo, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { PersonPlaceholder } from '@/ui/kit/states/PersonPlaceholder';
import { Text } from '@/ui/kit/texts/Text';

import { CommentComposer } from './CommentComposer';
import { CommentRow } from './CommentRow';
import { MAX_SUGGESTIONS_HEIGHT } from './MentionSuggestions';
import { ReplySheet } from './ReplySheet';
import { commentKey, NEXT_PAGE_SIZE, ThreadComments } from './ThreadComments';
import type { CommentedContent } from './ThreadComments';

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
  page: PagedRows<FeedComment>;
}

/** A scroll offset that is larger than the height of any list. Scrolling to this offset leads to the end of the list. */
const BELOW_END = 1_000_000;

/** The comments on a post or listing, below the post or listing itself. Fills the whole screen below the header. */
export class CommentThread extends PureComponent<Props, State> {
  _comments = new ThreadComments(
    () => this.props,
    (page) => this.setState({ page }),
  );

  state: State = { page: this._comments.list.page };

  _list = createRef<List<FeedComment>>();
  _composer = createRef<CommentComposer>();
  _replySheet = createRef<ReplySheet>();
  /** The position of the text field in the list. */
  _fieldTop = 0;
  /** True after the viewer has added a comment, until they scroll or begin to write another one. */
  _staysAtEnd = false;

  _unsubscribeRefocus?: () => void;

  componentDidMount() {
    const { navigation } = this.props;
    if (navigation) this._unsubscribeRefocus = onScreenRefocus(navigation, () => this._comments.reload());
    void this._comments.list.reload();
  }

  componentDidUpdate({ comments }: Props) {
    if (comments !== this.props.comments) void this._comments.list.reload();
  }

  componentWillUnmount() {
    this._unsubscribeRefocus?.();
  }

  _onScrollBeginDrag = () => {
    this._staysAtEnd = false;
  };

  /** Scrolls to the text field. Above the field, this leaves space for the suggested names. */
  _onFocus = () => {
    this._staysAtEnd = false;
    // Browsers also scroll to a field that gets the focus, and this would stop an animation.
    const offset = Math.max(0, this._fieldTop - MAX_SUGGESTIONS_HEIGHT);
    this._list.current?.scrollToOffset({ offset, animated: false });
  };

  /** The list renders its rows step by step, so its end moves several times. So call this after each of these changes. */
  _scrollToEnd = () => {
    // Don't scroll if the viewer is already writing another comment. If the field has kept its focus, `_onFocus` wasn't called,
    // and `_staysAtEnd` is still true.
    if (this._staysAtEnd && !this._composer.current?.state.text)
      this._list.current?.scrollToOffset({ offset: BELOW_END, animated: false });
  };

  _onFieldLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    this._fieldTop = nativeEvent.layout.y;
  };

  _onReply = (comment: FeedComment, idParent: Id) => this._replySheet.current?.open(comment, idParent);

  _postComment = async (comment: string): Promise<ApiResult> => {
    const response = await this._comments.write(comment);
    if (isAccepted(response)) void this._showNewComment();
    return response;
  };

  _showNewComment = async () => {
    this._staysAtEnd = await this._comments.reload();
    this._scrollToEnd();
  };

  _postReply = async (comment: string, idParent: Id): Promise<ApiResult> => {
    const response = await this._comments.write(comment, idParent);
    if (isAccepted(response)) void this._comments.reload();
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
        <View onLayout={this._onFieldLayout}>
          <Text role="heading" size="mini" weight={500} color={GUN_METAL} style={styles.heading}>
            {`Komentar (${total})`}
          </Text>
          <CommentComposer
            ref={this._composer}
            userData={userData}
            navigateTo={navigateTo}
            onPost={this._postComment}
            maxLength={api.maxLength}
            onFocus={this._onFocus}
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
    const { page } = this.state;
    return (
      <>
        <List
          {...page}
          // A short list of comments is usually complete. So don't show a spinner below it.
          isLoadingMore={page.isLoadingMore && (page.rows?.length ?? 0) >= NEXT_PAGE_SIZE}
          ref={this._list}
          onContentSizeChange={this._scrollToEnd}
          onScrollBeginDrag={this._onScrollBeginDrag}
          header={this._renderHeader()}
          keyExtractor={commentKey}
          renderRow={this._renderComment}
          onRefresh={this._comments.reload}
          hasContentAbove
          onEndReached={this._comments.list.loadMore}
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
