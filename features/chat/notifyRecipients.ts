import { postMessageNotification, postSendNotifGroup, postTriggerPusher } from '@/core/api/endpoints/chat';
import { postLogMessaging } from '@/core/api/endpoints/logs';
import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import type { SignedInMember } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { getTextMessage } from '@/core/services/chat/chatComments';
import { otherParticipants } from '@/core/services/chat/chatRooms';

interface Options {
  user: SignedInMember;
  room: ChatRoom;
  /** Called after the recipients have been notified, and before the message is logged. */
  onNotified: () => unknown;
  /** Checked before each request. If it returns true, the remaining requests aren't sent. */
  isCancelled: () => boolean;
}

/**
 * Notifies the recipients of a message that was sent, and then logs the message on the server. Sends one request after the
 * other. A failed request is ignored, because the message itself has already been sent.
 */
export async function notifyRecipients(comment: ChatComment, { user, room, onNotified, isCancelled }: Options): Promise<void> {
  const { id_user, full_name = '' } = user;
  const isGroup = room.room_type === 'group';
  const idOther = otherParticipants(room, user)[0]?.email;
  const content = `New message from ${comment.room_name}`;
  // The name of a chat between two members may consist of their ids. So use the sender's name instead.
  const text = getTextMessage(isGroup ? comment : { ...comment, room_name: full_name });
  const steps = [
    idOther &&
      (() =>
        sendRequest(postTriggerPusher, {
          id_recipient: idOther,
          id_sender: id_user,
          event: 'new_message',
          url_mobile: 'new_message',
          content,
        })),
    isGroup &&
      (() =>
        sendRequest(postSendNotifGroup, {
          id_sender: id_user,
          id_group: Number(room.id),
          message: text,
          title: `${full_name} @ ${comment.room_name}`,
        })),
    !isGroup && idOther && (() => sendRequest(postMessageNotification, { id_recipient: idOther, id_sender: id_user, text })),
    () => void onNotified(),
    comment.message && idOther && (() => sendRequest(postLogMessaging, { id_user, id_target: idOther })),
  ];
  for (const step of steps) if (step && !isCancelled()) await step();
}
