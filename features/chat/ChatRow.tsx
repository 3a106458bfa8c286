import { PureComponent } from 'react';

import type { ChatComment } from '@/core/api/records/chatRecords';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';

import { ChatBubble } from './ChatBubble';
import { ChatDateSeparator } from './ChatDateSeparator';
import { ATTACHMENT } from './ChatRoomListItem';

interface Props {
  comment: ChatComment;
  /** True for the first message of a day. */
  isNewDay: boolean;
  isOwn: boolean;
  isGroup: boolean;
  color: string | undefined;
  isNotSent: boolean;
  /** True for the newest message, if it has arrived while the conversation is open. Screen readers then read it aloud. */
  isNew?: boolean;
  onRetry: (comment: ChatComment) => void;
  onDelete: (comment: ChatComment) => void;
  navigateTo: NavigateTo;
}

/** A message, with the date above it if it is the first one of that day. */
export class ChatRow extends PureComponent<Props> {
  _retry = () => this.props.onRetry(this.props.comment);
  _delete = () => this.props.onDelete(this.props.comment);

  render() {
    const { comment, isNewDay, isOwn, isGroup, color, isNotSent, isNew, navigateTo } = this.props;
    const { payload, timestamp, username } = comment;
    const hasPhoto = payload?.type === 'image' && !!payload.content.url;
    // A message without a text may have a content that this version of the app can't show, such as a recording.
    const message = comment.message || (hasPhoto ? '' : ATTACHMENT);
    return (
      <LiveRegion aria-live={isNew && !isOwn ? 'polite' : 'off'} words={`${username}: ${message || 'Foto'}`}>
        {isNewDay && <ChatDateSeparator date={timestamp ?? ''} />}
        <ChatBubble
          message={message}
          username={username}
          timeStamp={timestamp}
          ownComment={isOwn}
          payload={payload}
          isGroup={isGroup}
          color={color}
          isNotSent={isNotSent}
          onRetry={this._retry}
          onDelete={this._delete}
          navigateTo={navigateTo}
        />
      </LiveRegion>
    );
  }
}
