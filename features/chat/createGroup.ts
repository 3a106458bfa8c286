import { postAddMemberGroup, postCreateGroupChat } from '@/core/api/endpoints/chat';
import { isAccepted, mapResult, NO_RESPONSE } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { ChatRoom } from '@/core/api/records/chatRecords';
import type { SignedInMember } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { initQiscus } from '@/core/services/chat/chat';
import { CHAT_EVENT } from '@/core/services/chat/chatConfig';
import { sendGroupEvent } from '@/core/services/chat/chatRooms';

import type { Selection } from './selection';

interface NewGroup {
  name: string;
  /** All members except the creator. */
  members: Selection;
  /** The URL of the picture. */
  picture: string;
}

/** Creates a group: its chat room, the group in the web API, and its members. */
export async function createGroup(user: SignedInMember, { name, members, picture }: NewGroup): Promise<ApiResult<ChatRoom>> {
  const ids = members.map(({ id_user }) => id_user);
  const idCreator = Number(user.id_user);
  try {
    const qiscus = await initQiscus(user);
    const room = await qiscus.createGroup(name, ids, picture);
    const id_group = Number(room.id);
    const created = await sendRequest(postCreateGroupChat, { created_by: idCreator, name, picture, id_group });
    const response = isAccepted(created)
      ? await sendRequest(postAddMemberGroup, { add_by: idCreator, id_user: ids, id_group })
      : created;
    if (isAccepted(response)) await sendGroupEvent(user, room.id, `membuat group "${name}"`, CHAT_EVENT.VL_GROUP_EVENT);
    // Nobody must see a group that isn't complete.
    else await qiscus.removeParticipants(room.id, [...ids, user.id_user]);
    return mapResult(response, () => room);
  } catch {
    return NO_RESPONSE;
  }
}
