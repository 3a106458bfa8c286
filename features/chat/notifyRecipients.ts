import { postMessageNotification, postSendNotifGroup, postTriggerPusher } from '@/core/api/endpoints/chat';
import { postLogMessaging } from '@/core/api/endpoints/logs';
import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import type { SignedInMember } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { getTextMessage } from '@/core/services/chat/chatComments';
import { otherParticipants } from '@/core/services/chat/chatRooms';

/**
 * Notifies the recipients of a message, and then logs the message on the server. `onNotified` is called in between. A failed
 * request is ignored, because the message itself has already been sent.
 */
export async function notifyRecipients(
  comment: ChatComment,
  user: SignedInMember,
  room: ChatRoom,
  onNotified: () => unknown,
): Promise<void> {
  const { id_user, full_name = '' } = user;
  // `undefined` if all others have left the group.
  const idOther = otherParticipants(room, user)[0]?.email;
  const content = `New message from ${comment.room_name}`;
  const event = 'new_message';
  if (idOther)
    await sendRequest(postTriggerPusher, { id_recipient: idOther, id_sender: id_user, event, url_mobile: event, content });
  if (room.room_type === 'group') {
    const title = `${full_name} @ ${comment.room_name}`;
    const message = getTextMessage(comment);
    await sendRequest(postSendNotifGroup, { id_sender: id_user, id_group: Number(room.id), message, title });
  } else if (idOther) {
    // The name of a chat between two members may consist of their ids. So use the sender's name instead.
    const text = getTextMessage({ ...comment, room_name: full_name });
    await sendRequest(postMessageNotification, { id_recipient: idOther, id_sender: id_user, text });
  }
  onNotified();
  if (comment.message && idOther) await sendRequest(postLogMessaging, { id_user, id_target: idOther });
}
