import { getGroupDetail, postAddMemberGroup, postCreateGroupChat } from '@/core/api/endpoints/chat';
import { isAccepted, mapResult, NO_RESPONSE, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { SignedInMember } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { confirmDuplicate } from '@/core/services/alerts/alertWithTwoButton';
import { idempotentSend } from '@/core/services/changes/idempotentCreate';
import { initQiscus } from '@/core/services/chat/chat';
import { CHAT_EVENT } from '@/core/services/chat/chatConfig';
import { groupRoomHandle, initiateGroupRoom, sendGroupEvent } from '@/core/services/chat/chatRooms';
import type { ChatRoomHandle } from '@/core/services/chat/chatRooms';
import { onMemberSwitch } from '@/core/services/switchMember';
import { viewerId } from '@/core/store/viewerId';
import { isEqualObject } from '@/core/util/isEqualObject';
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

const createRoom = idempotentSend(
  async ({ user, ids, name, picture, mark }: NewRoom) => {
    const result = await initiateGroupRoom(user, ids, name, { avatarURL: picture, mark });
    return { data: { code: 200, result } };
  },
  async (sent) => mapResult(await findRoom(sent), (result) => result && { result }),
);

interface Group {
  id_group: number;
}

/** Resolves with `undefined` if the group isn't in the web API, or if a member in `id_user` is missing. */
const findGroup = async ({ id_group, id_user: ids = [] }: Group & { id_user?: readonly Id[] }) =>
  mapResult(await sendRequest(getGroupDetail, { id_group }), (group) =>
    ids.every((id_user) => includesUser(group.list_users, { id_user })) ? { result: group } : undefined,
  );
const createGroupInApi = idempotentSend(postCreateGroupChat, findGroup);
const addMembersInApi = idempotentSend(postAddMemberGroup, findGroup);

/** A group that isn't complete yet, and the steps that were successful so far. */
interface PendingGroup {
  group: NewGroup;
  readonly mark: string;
  /** `undefined` until the chat room exists. */
  handle?: ChatRoomHandle;
  /** True after the web API has created the group. */
  isInApi?: boolean;
  /**
   * The attempt that is running now. If it is `undefined`, the last attempt got no response, and the member can try again.
   */
  attempt?: Promise<ApiResult<ChatRoomHandle>>;
}

const pendingGroups = new Set<PendingGroup>();
onMemberSwitch(() => pendingGroups.clear());

const idsOf = ({ members }: NewGroup): Id[] => members.map(({ id_user }) => id_user);

/** Ignores the picture, because the member may choose another one before they try again. */
const isSameGroup = (one: NewGroup, other: NewGroup): boolean =>
  one.name === other.name && isEqualObject(idsOf(one), idsOf(other));

/**
 * Creates the chat room, then the group in the web API, and then adds the members. Skips steps that have already succeeded. Stops
 * if a step fails.
 */
async function doMissingSteps(user: SignedInMember, pending: PendingGroup): Promise<ApiResult<ChatRoomHandle>> {
  const { group, mark } = pending;
  const { name, picture } = group;
  const ids = idsOf(group);
  const idCreator = Number(user.id_user);

  if (!pending.handle) {
    const created = await sendRequest(createRoom, { user, ids, name, picture, mark });
    if (!isAccepted(created)) return created;
    pending.handle = created.result;
  }
  const { handle } = pending;
  const id_group = Number(handle.room.id);

  if (!pending.isInApi) {
    const created = await sendRequest(createGroupInApi, { created_by: idCreator, name, picture, id_group });
    if (!isAccepted(created)) return created;
    pending.isInApi = true;
  }

  const added = await sendRequest(addMembersInApi, { add_by: idCreator, id_user: ids, id_group });
  return mapResult(added, () => handle);
}

/** Writes a notice into the chat of the new group, and shows the group in the chat list. */
async function announceGroup(user: SignedInMember, { name }: NewGroup, { room }: ChatRoomHandle): Promise<void> {
  const comment = await sendGroupEvent(user, room.id, `membuat group "${name}"`, CHAT_EVENT.VL_GROUP_EVENT);
  if (viewerId() === user.id_user) void showNewRoom(comment ? withReadComment(room, comment) : room);
}

async function startAttempt(user: SignedInMember, pending: PendingGroup): Promise<ApiResult<ChatRoomHandle>> {
  const response = await doMissingSteps(user, pending);
  if (outcomeOf(response) === 'none') return response;
  pendingGroups.delete(pending);
  const { group, handle } = pending;
  if (isAccepted(response)) await announceGroup(user, group, response.result);
  // The web API has refused the group or its members. So remove everybody from the chat room.
  else await handle?.qiscus.removeParticipants(handle.room.id, [...idsOf(group), user.id_user]).catch(() => undefined);
  return response;
}

/** Finishes the creation of the group. If an attempt is already running, only waits for its result. */
function completeGroup(user: SignedInMember, pending: PendingGroup): Promise<ApiResult<ChatRoomHandle>> {
  pending.attempt ??= startAttempt(user, pending).finally(() => {
    pending.attempt = undefined;
  });
  return pending.attempt;
}

/**
 * Call this if the response for an earlier group was lost, and the member now creates a group with another name or other
 * members. If the earlier group exists, others may already see it, and the member may only want to correct it. So this
 * function asks whether to create a second group.
 *
 * Resolves with `undefined` if the new group should be created. Otherwise, resolves with the response for the form.
 */
async function resolveLostGroup(user: SignedInMember, lost: PendingGroup): Promise<ApiResult<ChatRoomHandle> | undefined> {
  const search = lost.handle ? { code: 200, result: lost.handle } : await findRoom({ user, mark: lost.mark });
  if (!isAccepted(search) || viewerId() !== user.id_user) return NO_RESPONSE;
  lost.handle = search.result;
  if (!lost.handle) {
    pendingGroups.delete(lost);
    return undefined;
  }
  const isWanted = await confirmDuplicate(lost.group.name);
  if (viewerId() !== user.id_user) return NO_RESPONSE;
  // The earlier group exists, and both answers keep it. So complete it.
  const earlier = completeGroup(user, lost);
  return isWanted ? undefined : earlier;
}

/**
 * Creates a group: its chat room, the group in the web API, and its members. If the response to a step is lost, the next call
 * with the same name and members continues with this step.
 */
export async function createGroup(user: SignedInMember, group: NewGroup): Promise<ApiResult<ChatRoomHandle>> {
  const known = [...pendingGroups].find((one) => isSameGroup(one.group, group));
  const lost = known ? undefined : [...pendingGroups].find(({ attempt }) => !attempt);
  if (lost) return (await resolveLostGroup(user, lost)) ?? createGroup(user, group);
  const pending = known ?? { group, mark: `${Date.now()}-${Math.random()}` };
  // After a failed attempt, the member may have chosen another picture.
  pending.group = group;
  pendingGroups.add(pending);
  return completeGroup(user, pending);
}
