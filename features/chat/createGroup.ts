import { getGroupDetail, postAddMemberGroup, postCreateGroupChat } from '@/core/api/endpoints/chat';
import { isAccepted, mapResult, NO_RESPONSE, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { SignedInMember } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { confirmDuplicate } from '@/core/services/alerts/alertWithTwoButton';
import { initQiscus } from '@/core/services/chat/chat';
import { CHAT_EVENT } from '@/core/services/chat/chatConfig';
import { groupRoomHandle, initiateGroupRoom, sendGroupEvent } from '@/core/services/chat/chatRooms';
import type { ChatRoomHandle } from '@/core/services/chat/chatRooms';
import { CHECK_FIRST_MESSAGE } from '@/core/services/duplicateGuard';
import { createOnce, searchInTime } from '@/core/services/idempotentCreate';
import { onMemberSwitch } from '@/core/services/switchMember';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';

import { withReadComment, showNewRoom } from './roomList';
import { includesUser } from './selection';
import type { Selection } from './selection';

interface NewGroup {
  name: string;
  /** All members except the creator. */
  members: Selection;
  /** The URL of the picture. */
  picture: string;
}

interface NewRoom extends Omit<NewGroup, 'members'> {
  user: SignedInMember;
  ids: readonly Id[];
  /** A random text that is stored in the room. If the response is lost, the app finds the room by this text. */
  mark: string;
}

async function findRoom({ user, mark }: Pick<NewRoom, 'user' | 'mark'>): Promise<ApiResult<ChatRoomHandle | undefined>> {
  try {
    const qiscus = await initQiscus(user);
    const room = await qiscus.findGroup(mark);
    return { code: 200, result: room && groupRoomHandle(user, qiscus, room) };
  } catch {
    return NO_RESPONSE;
  }
}

const createRoom = createOnce(
  async ({ user, ids, name, picture, mark }: NewRoom) => {
    const result = await initiateGroupRoom(user, ids, name, { avatarURL: picture, mark });
    return { status: 200, data: { code: 200, result } };
  },
  { fetchResult: findRoom, kind: 'group', targetOf: ({ mark }) => mark },
);

interface Group {
  id_group: number;
}

/** Resolves with the group in the web API, or with `undefined` if a member in `id_user` is missing. */
const findGroup = async ({ id_group, id_user: ids = [] }: Group & { id_user?: readonly Id[] }) =>
  mapResult(await sendRequest(getGroupDetail, { id_group }), (group) =>
    ids.every((id_user) => includesUser(group.list_users, { id_user })) ? group : undefined,
  );
const groupCheck = { fetchResult: findGroup, kind: 'group', targetOf: ({ id_group }: Group) => String(id_group) } as const;
const createGroupInApi = createOnce(postCreateGroupChat, groupCheck);
const addMembersInApi = createOnce(postAddMemberGroup, groupCheck);

interface PendingGroup {
  readonly group: NewGroup;
  readonly mark: string;
  /** `undefined` until the chat room exists. */
  handle?: ChatRoomHandle;
  /** True after the web API has created the group. */
  isInApi?: boolean;
  /** True if the response was lost, so that the group may or may not exist. The member has seen an error. */
  isLost?: boolean;
}

/** Groups that aren't complete yet, by name and member ids. A retry continues where the last attempt failed. */
const pendingGroups = new Map<string, PendingGroup>();
onMemberSwitch(() => pendingGroups.clear());

/**
 * Decides what to do if the response for an earlier group was lost, and the member now creates a group with another name or
 * other members. If the earlier group exists, others may already see it, and the member may only want to correct it. So this
 * function first asks whether to create a second group.
 */
async function resolveLostGroup(
  user: SignedInMember,
  groupKey: string,
  lost: PendingGroup,
  next: NewGroup,
): Promise<ApiResult<ChatRoomHandle>> {
  const { group, mark, handle } = lost;
  const response = handle ? { code: 200, result: handle } : await searchInTime(findRoom({ user, mark }));
  const found = isAccepted(response) ? response.result : undefined;
  const isMissing = !found && outcomeOf(response) !== 'none';
  const isWanted = isMissing || (await confirmDuplicate(found && group.name, true, 'group'));
  if (isWanted === undefined || viewerId() !== user.id_user) return NO_RESPONSE;
  if (!isWanted) return found ? createGroup(user, group) : { ...NO_RESPONSE, message: CHECK_FIRST_MESSAGE };
  lost.isLost = false;
  // If the earlier group exists, `confirmDuplicate` has asked the member, and they want both groups. So complete the earlier
  // one, too.
  if (found) void createGroup(user, group);
  else pendingGroups.delete(groupKey);
  return createGroup(user, next);
}

/**
 * Creates a group in three steps: its chat room, the group in the web API, and its members. If the response to a step is
 * lost, the next call with the same name and members continues with this step.
 */
export async function createGroup(user: SignedInMember, group: NewGroup): Promise<ApiResult<ChatRoomHandle>> {
  const { id_user } = user;
  const { name, members, picture } = group;
  const ids = members.map((member) => member.id_user);
  const groupKey = JSON.stringify([name, ids]);
  const lost = pendingGroups.has(groupKey) ? undefined : [...pendingGroups].find(([, { isLost }]) => isLost);
  if (lost) return resolveLostGroup(user, ...lost, group);
  const pending = pendingGroups.get(groupKey) ?? { group, mark: `${Date.now()}-${Math.random()}` };
  pendingGroups.set(groupKey, pending);
  const created: ApiResult<ChatRoomHandle> = pending.handle
    ? { code: 200, result: pending.handle }
    : await sendRequest(createRoom, { user, ids, name, picture, mark: pending.mark });
  pending.isLost = outcomeOf(created) === 'none';
  if (!isAccepted(created)) return created;
  pending.handle = created.result;
  const { room, qiscus } = created.result;
  const id_group = Number(room.id);
  let response: ApiResult = created;
  if (!pending.isInApi) response = await sendRequest(createGroupInApi, { created_by: Number(id_user), name, picture, id_group });
  if (isAccepted(response)) {
    pending.isInApi = true;
    response = await sendRequest(addMembersInApi, { add_by: Number(id_user), id_user: ids, id_group });
  }
  pending.isLost = outcomeOf(response) === 'none';
  if (pending.isLost) return { ...NO_RESPONSE, message: response.message };
  pendingGroups.delete(groupKey);
  if (!isAccepted(response)) {
    // The web API has refused the group or its members. So remove everybody from the chat room.
    await qiscus.removeParticipants(room.id, [...ids, id_user]).catch(() => undefined);
    return response;
  }
  const comment = await sendGroupEvent(user, room.id, `membuat group "${name}"`, CHAT_EVENT.VL_GROUP_EVENT);
  if (viewerId() === id_user) void showNewRoom(comment ? withReadComment(room, comment) : room);
  return created;
}
