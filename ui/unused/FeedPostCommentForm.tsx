import { createRef, PureComponent } from 'react';

import type { ApiResult } from '@/core/api/envelope';
import type { UserRecord } from '@/core/api/records/userRecord';
import type { Id } from '@/core/util/read';
import { isIos } from '@/core/util/system';
import { BottomInset } from '@/ui/kit/screen/BottomInset';
import { KeyboardAvoider } from '@/ui/kit/screen/KeyboardAvoider';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { CommentComposer } from '@/ui/widgets/comments/CommentComposer';

interface Props {
  userData: UserRecord;
  navigateTo: NavigateTo;
  /** Sends the comment, which is HTML. If the service accepts the comment, the field is cleared. */
  onSubmit: (form: { comment: string }) => Promise<ApiResult>;
}

const MAX_LENGTH = 150;
const SUGGESTIONS = 3;

/** The comment field at the bottom edge of a screen. */
export class FeedPostCommentForm extends PureComponent<Props> {
  _composer = createRef<CommentComposer>();

  /** Starts a reply to this member. */
  setMention = (id: Id, name: string) => this._composer.current?.begin({ id, name });

  _post = (comment: string) => this.props.onSubmit({ comment });

  render() {
    const { userData, navigateTo } = this.props;
    return (
      <KeyboardAvoider enabled={isIos}>
        <CommentComposer
          ref={this._composer}
          isBare
          label="Write a comment"
          suggestionLimit={SUGGESTIONS}
          maxLength={MAX_LENGTH}
          userData={userData}
          navigateTo={navigateTo}
          onPost={this._post}
        />
        <BottomInset />
      </KeyboardAvoider>
    );
  }
}
