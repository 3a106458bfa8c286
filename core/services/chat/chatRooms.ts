import type { ChatParticipant, ChatRoom } from '@/core/api/records/chatRecords';
import type { SignedInMember, UserRecord } from '@/core/api/records/userRecord';
import type { Id } from '@/core/util/read';

import { initQiscus } from './chat';
import { getUniqueId } from './chatComments';
import type { ChatEvent } from './chatConfig';

/** Returns all participants except the signed-in member. The `email` of a participant is the member's id. */
export const otherParticipants = ({ participants }: ChatRoom, { id_user }: UserRecord): ChatParticipant[] =>
  participants.filter(({ email }) => email !== id_user);

/** Writes a notice into the group's chat, for example that a member was invited. Ignores errors. */
export async function sendGroupEvent(user: SignedInMember, idRoom: Id, text: string, type: ChatEvent): Promise<void> {
  try {
    const qiscus = await initQiscus(user);
    await qiscus.send(idRoom, text, getUniqueId(user.id_user), { type, content: { message: text } });
  } catch {
    // Nothing depends on the notice.
  }
}
