import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FeedComment } from '@/core/api/records/feedComment';
import { BLUE_LINK, GUN_METAL, PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import { toAge } from '@/core/util/dates';
import type { Id } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP1, WP2, WP3, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { IsolateErrors } from '@/ui/kit/states/IsolateErrors';
import { Text } from '@/ui/kit/texts/Text';

import { DeleteMenu } from '../post/DeleteMenu';

import { CommentText } from './CommentText';

interface Props {
  comment: FeedComment;
  /** Only set for replies: the id of the comment that contains the reply. */
  idParent?: Id;
  hasLinks?: boolean;
  idViewer: Id | undefined;
  navigateTo: NavigateTo;
  /**
   * If `comment` is a reply, `idParent` is the id of the top-level comment that contains it. Otherwise, `idParent` is the id
   * of `comment` itself. A reply to a reply also belongs to the top-level comment.
   *
   * `onLike` and `onReply` are never called for guests. Their buttons open the sign-in instead.
   */
  onLike: (comment: FeedComment, idParent: Id) => void;
  onReply: (comment: FeedComment, idParent: Id) => void;
  onDelete: (idComment: Id) => void;
}

/**
 * The separators between the buttons are rendered in another font, which has a larger line height. A fixed line height
 * keeps all texts in the row aligned.
 */
const SMALL = { size: 'tiny', lineHeight: WP5 } as const;

/** A comment on a post or a listing, with its replies. */
export class CommentRow extends PureComponent<Props> {
  _openAuthor = () => this.props.navigateTo('ProfileScreenNoTab', { idUser: this.props.comment.id_user });

  _callHandler(handler: Props['onLike']) {
    const { comment, idParent, idViewer, navigateTo } = this.props;
    const action = () => handler(comment, idParent ?? comment.id_comment);
    restrictedAction({ action, userData: { id_user: idViewer }, navigateTo })();
  }

  _like = () => this._callHandler(this.props.onLike);

  _reply = () => this._callHandler(this.props.onReply);

  _delete = () => this.props.onDelete(this.props.comment.id_comment);

  _renderActions() {
    const { is_liked: isLiked, total_like: likes, reply_comment: replies } = this.props.comment;
    return (
      <View style={styles.actions}>
        <Touchable onPress={this._like} selected={isLiked}>
          <Text {...SMALL} weight={400} color={isLiked ? BLUE_LINK : SHIP_GREY}>
            Like
          </Text>
        </Touchable>
        {likes > 0 && (
          <View style={styles.likes} accessible accessibilityLabel={`${likes} menyukai`}>
            <Text {...SMALL} color={SHIP_GREY}>
              {'  ·  '}
            </Text>
            <Icon centered name="thumb-up" type="MaterialCommunityIcons" size="tiny" color={BLUE_LINK} />
            <Text {...SMALL} color={BLUE_LINK}>{`  ${likes}`}</Text>
          </View>
        )}
        <Text {...SMALL} color={SHIP_GREY} aria-hidden>
          {'   │   '}
        </Text>
        <Touchable onPress={this._reply}>
          <Text {...SMALL} weight={400} color={SHIP_GREY}>
            Balas
          </Text>
        </Touchable>
        {replies.length > 0 && <Text {...SMALL} color={SHIP_GREY}>{`   ·   ${replies.length} balasan`}</Text>}
      </View>
    );
  }

  render() {
    const { comment, idParent, ...shared } = this.props;
    return (
      <View style={styles.row} testID={`comment-${comment.id_comment}`}>
        <Avatar
          image={comment.profile_picture}
          size={idParent ? 'mini' : 'xsmall'}
          onPress={this._openAuthor}
          accessibilityLabel={`Foto profil ${comment.full_name}`}
          style={SHADOW_STYLE.shadowThin}
        />
        <View style={styles.content}>
          <View style={styles.bubble}>
            <View style={styles.head}>
              <Text numberOfLines={1} size="xmini" weight={500} color={GUN_METAL} onPress={this._openAuthor} style={styles.name}>
                {comment.full_name}
              </Text>
              <Text size="tiny" color={SHIP_GREY} style={styles.time}>{` · ${toAge(comment.created_at)}`}</Text>
              {comment.id_user === shared.idViewer && <DeleteMenu onDelete={this._delete} iconSize="small" />}
            </View>
            <CommentText comment={comment.comment} hasLinks={shared.hasLinks} navigateTo={shared.navigateTo} />
          </View>
          {this._renderActions()}
          <IsolateErrors>
            {comment.reply_comment.map((reply) => (
              <CommentRow key={reply.id_comment} {...shared} comment={reply} idParent={comment.id_comment} />
            ))}
          </IsolateErrors>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: WP2 },
  content: { flex: 1 },
  bubble: { backgroundColor: PALE_GREY, borderRadius: 12, padding: WP3, paddingTop: WP2, gap: WP1 },
  head: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  time: { flexGrow: 1, flexShrink: 0, marginRight: WP2 },
  // The space below the buttons is part of this view, so that their touch areas can extend into it.
  actions: { zIndex: 1, flexDirection: 'row', alignItems: 'center', paddingTop: WP1, paddingBottom: 13, paddingLeft: WP3 },
  likes: { flexDirection: 'row', alignItems: 'center' },
});
