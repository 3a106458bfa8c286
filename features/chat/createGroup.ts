import { ask } from '@/core/api/ask';
import { getGroupDetail, postAddMemberGroup, postCreateGroupChat } from '@/core/api/endpoints/messaging';
import { isAccepted, mapResult, NO_ANSWER, outcomeOf } from '@/core/api/envelope';
import type { Answer } from '@/core/api/envelope';
import type { UserRecord } from '@/core/api/records/userRecord';
import { onMemberChange } from '@/core/services/changeMember';
import { initQiscus } from '@/core/services/chat/chat';
import { CHAT_EVENT } from '@/core/services/chat/chatConfig';
import { handleOfGroup, initiateGroupRoom, sendGroupEvent } from '@/core/services/chat/chatRooms';
import type { ChatRoomHandle } from '@/core/services/chat/chatRooms';
import { sendOnce } from '@/core/services/sendOnce';
import type { Id } from '@/core/util/read';

import type { Selection } from './selection';

interface NewGroup {
  name: string;
  /** Without its creator. */
  members: Selection;
  /** Its address. */
  picture: string;
}

interface NewRoom extends Omit<NewGroup, 'members'> {
  user: UserRecord;
  ids: readonly Id[];
}

/** Each upload of a picture has another address. */
const makeRoom = sendOnce(
  async ({ user, ids, name, picture }: NewRoom) => {
    const result = await initiateGroupRoom(user, ids, name, { avatarURL: picture });
    return { status: 200, data: { code: 200, result } };
  },
  {
    look: async ({ user }: { user: UserRecord }): Promise<Answer<readonly ChatRoomHandle[]>> => {
      try {
        const qiscus = await initQiscus(user);
        const rooms = await qiscus.loadRooms({ withEmpty: true });
        return { code: 200, result: rooms.map((room) => handleOfGroup(user, qiscus, room)) };
      } catch {
        return NO_ANSWER;
      }
    },
    keyOf: ({ room }) => room.id,
    nameOf: { sent: ({ name }) => name, row: ({ room }) => room.name },
    resultOf: (handle) => handle,
    passing: ['user', 'picture'],
  },
);

interface Group {
  id_group: Id;
}

/** The group, if all of these are in it. */
const groupWith = async ({ id_group, id_user: ids = [] }: Group & { id_user?: readonly Id[] }) =>
  mapResult(await ask(getGroupDetail, { id_group }), (group) =>
    ids.every((id) => group.list_users.some((member) => member.id_user === id)) ? [group] : [],
  );
const known = { keyOf: () => '', placeOf: ({ id_group: id }: Group) => id };
const registerGroup = sendOnce(postCreateGroupChat, { ...known, look: ({ id_group }: Group) => groupWith({ id_group }) });
const registerMembers = sendOnce(postAddMemberGroup, { ...known, look: groupWith });

/** Rooms that the web API hasn't confirmed as groups yet: another try of the same group goes on with its room. */
const unconfirmed = new Map<string, { handle: ChatRoomHandle; isGroup: boolean }>();
onMemberChange(() => unconfirmed.clear());

export async function createGroup(user: UserRecord, { name, members, picture }: NewGroup): Promise<Answer<ChatRoomHandle>> {
  const { id_user = '' } = user;
  const ids = members.map((member) => member.id_user);
  const print = JSON.stringify([name, ids]);
  const begun = unconfirmed.get(print);
  const made: Answer<ChatRoomHandle> = begun ? { code: 200, result: begun.handle } : await ask(makeRoom, { user, ids, name, picture });
  if (!isAccepted(made)) return made;
  const { result: handle } = made;
  const { room: { id: id_group }, qiscus } = handle;
  unconfirmed.set(print, begun ?? { handle, isGroup: false });
  let answer: Answer = made;
  if (!begun?.isGroup) answer = await ask(registerGroup, { created_by: id_user, name, picture, id_group });
  if (isAccepted(answer)) {
    unconfirmed.set(print, { handle, isGroup: true });
    answer = await ask(registerMembers, { add_by: id_user, id_user: ids, id_group });
  }
  if (outcomeOf(answer) === 'none') return { ...NO_ANSWER, message: answer.message };
  unconfirmed.delete(print);
  if (!isAccepted(answer)) {
    // Nobody is to have a room that isn't known as a group.
    await qiscus.removeParticipants(id_group, [...ids, id_user]).catch(() => undefined);
    return answer;
  }
  await sendGroupEvent(user, id_group, `membuat group "${name}"`, CHAT_EVENT.VL_GROUP_EVENT);
  return made;
}
