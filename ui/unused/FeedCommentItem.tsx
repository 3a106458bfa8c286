import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import { postFeedCommentLike } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { ORANGE_BRIGHT, SHIP_GREY, WHITE } from '@/core/util/colors';
import { toAge } from '@/core/util/dates';
import type { Id } from '@/core/util/read';
import { WP1, WP2, WP3, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { CommentText } from '@/ui/widgets/comments/CommentText';
import { TextName } from '@/ui/widgets/people/TextName';
import { CounterButton } from '@/ui/widgets/post/CounterButton';

interface Props {
  comment: FeedComment;
  userData: UserRecord;
  navigateTo: NavigateTo;
  /** Called when the row is long-pressed. */
  onPressOption?: (comment: FeedComment & { optionType: 'comment' }) => void;
  onReply?: (idUser: Id, name: string) => void;
  /** Called after a like, to load the comments again. The row doesn't change its own data. */
  onRefresh?: () => unknown;
}

const SMALL = { size: 'tiny', color: SHIP_GREY } as const;

/** A comment in a single row, with the like button on the right. */
export class FeedCommentItem extends PureComponent<Props> {
  _like = async () => {
    const {
      comment,
      userData: { id_user },
      onRefresh,
    } = this.props;
    const like = { related_to: 'id_comment', id_related_to: Number(comment.id_comment), id_user } as const;
    if (isAccepted(await sendRequest(postFeedCommentLike, like))) await onRefresh?.();
  };

  _reply = () => {
    const { comment, onReply } = this.props;
    onReply?.(comment.id_user, comment.full_name);
  };

  _openAuthor = () => this.props.navigateTo('ProfileScreenNoTab', { idUser: this.props.comment.id_user });

  _renderRow() {
    const { comment, navigateTo } = this.props;
    const likes = comment.total_like ? `  ·  ${comment.total_like} likes` : '';
    return (
      <View style={styles.row}>
        <Avatar
          image={comment.profile_picture}
          size="xsmall"
          accessibilityLabel={`Foto profil ${comment.full_name}`}
          onPress={this._openAuthor}
        />
        <View style={styles.texts}>
          <TextName user={comment} centered={false} />
          <CommentText hasLinks comment={comment.comment} mentionColor={ORANGE_BRIGHT} navigateTo={navigateTo} />
          <View style={styles.details}>
            <Text {...SMALL}>{`${toAge(comment.created_at)}${likes}  ·  `}</Text>
            <Touchable onPress={this._reply}>
              <Text {...SMALL}>Reply</Text>
            </Touchable>
          </View>
        </View>
        <CounterButton accessibilityLabel="Like" active={comment.is_liked} onPress={() => void this._like()} />
      </View>
    );
  }

  render() {
    const { comment, onPressOption } = this.props;
    if (!onPressOption) return this._renderRow();
    return (
      <Touchable isLarge opacity={1} onLongPress={() => onPressOption({ ...comment, optionType: 'comment' })}>
        {this._renderRow()}
      </Touchable>
    );
  }
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: WP3,
    marginBottom: WP1,
    paddingVertical: WP2,
    paddingHorizontal: WP4,
    backgroundColor: WHITE,
  },
  texts: { flex: 1, gap: WP1 },
  details: { flexDirection: 'row', alignItems: 'center' },
});
