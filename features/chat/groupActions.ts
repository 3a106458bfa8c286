import {
  getGroupDetail,
  postAddMemberGroup,
  postEditGroupChat,
  postLeaveGroup,
  postRemoveMemberGroup,
  postSetRoleGroup,
} from '@/core/api/endpoints/chat';
import { isAccepted, mapResult, NO_RESPONSE, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { GroupMember } from '@/core/api/records/groupInfo';
import type { SignedInMember } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { AppConfig } from '@/core/platform/appConfig';
import { idempotentDelete } from '@/core/services/changes/idempotentDelete';
import { initQiscus } from '@/core/services/chat/chat';
import type { ChatClient } from '@/core/services/chat/chat';
import { CHAT_EVENT } from '@/core/services/chat/chatConfig';
import { sendGroupEvent } from '@/core/services/chat/chatRooms';
import { imageBase64ToUrl } from '@/core/services/imageBase64ToUrl';
import { findRecord } from '@/core/services/loading/findRecord';
import type { Id } from '@/core/util/read';

import type { GroupPhoto } from './GroupPicture';
import { includesUser } from './selection';
import type { Selection } from './selection';

const { VL_GROUP_EVENT, VL_STATIC_GROUP_EVENT } = CHAT_EVENT;

export const DEFAULT_GROUP_PICTURE = `${AppConfig.apiUrl}assets/img/default-chatgroup-avatar.png`;

/**
 * Changes a group in the web API first, because only the web API checks whether the member is allowed to do this. The chat
 * service is only changed if the web API has accepted the request.
 */
async function changeInApiAndChat(request: Promise<ApiResult>, inChat: () => Promise<unknown>): Promise<ApiResult> {
  const response = await request;
  if (!isAccepted(response)) return response;
  try {
    await inChat();
    return response;
  } catch {
    return NO_RESPONSE;
  }
}

/** Finds a member in the group's record. Converts the id to a string first, because this record contains ids as strings. */
const findMember = ({ id_group, id_user }: { id_group: number; id_user: number }) =>
  findRecord(String(id_user), {
    load: async () => mapResult(await sendRequest(getGroupDetail, { id_group }), ({ list_users }) => list_users),
    keyExtractor: (member) => member.id_user,
  });
const removeMember = idempotentDelete(postRemoveMemberGroup, findMember);
const leaveGroup = idempotentDelete(postLeaveGroup, findMember);

export const uploadPicture = async (user: SignedInMember, picture: GroupPhoto | undefined): Promise<ApiResult<string>> =>
  picture ? imageBase64ToUrl(user.id_user, picture.base64) : { code: 200, result: DEFAULT_GROUP_PICTURE };

/** The changes that members can make to an existing group. */
export class GroupActions {
  /** True after the message "telah meninggalkan group" (has left the group) was sent. A retry doesn't send it again. */
  _hasAnnouncedLeaving = false;

  constructor(
    readonly _user: SignedInMember,
    readonly _idGroup: Id,
  ) {}

  _inChat = (task: (client: ChatClient) => Promise<unknown>) => async () => task(await initQiscus(this._user));

  _announce = (text: string, isStatic = true) =>
    sendGroupEvent(this._user, this._idGroup, text, isStatic ? VL_STATIC_GROUP_EVENT : VL_GROUP_EVENT);

  /** Resolves with the URL of the new picture. */
  async changePicture(name: string, picked: GroupPhoto): Promise<ApiResult<string>> {
    const upload = await imageBase64ToUrl(this._user.id_user, picked.base64);
    if (!isAccepted(upload)) return upload;
    const { result: picture } = upload;
    const response = await changeInApiAndChat(
      sendRequest(postEditGroupChat, { created_by: Number(this._user.id_user), name, picture, id_group: Number(this._idGroup) }),
      this._inChat((client) => client.updateRoom(this._idGroup, { name, avatar: picture })),
    );
    if (!isAccepted(response)) return response;
    await this._announce('Foto group telah diganti');
    return upload;
  }

  /**
   * Adds or removes participants of the group's chat. Ignores an error if they have already been added or removed, for example
   * by an earlier request whose response was lost.
   */
  _changeChat = (change: 'addParticipants' | 'removeParticipants', ids: readonly Id[]) =>
    this._inChat((client) =>
      client[change](this._idGroup, ids).catch(async (failure: unknown) => {
        const { participants } = await client.getRoom(this._idGroup);
        const isInChat = (id: Id) => participants.some(({ email }) => email === id);
        if (ids.some((id) => isInChat(id) !== (change === 'addParticipants'))) throw failure;
      }),
    )();

  /**
   * Adds members, first to the chat service, and then to the web API, whose list the group's page shows. With the other order,
   * the page could show a member who never gets the chat, and the admin couldn't add this member again.
   */
  async add(members: Selection): Promise<ApiResult> {
    const ids = members.map(({ id_user }) => id_user);
    const id_group = Number(this._idGroup);
    try {
      await this._changeChat('addParticipants', ids);
    } catch {
      return NO_RESPONSE;
    }
    const response = await sendRequest(postAddMemberGroup, { add_by: Number(this._user.id_user), id_user: ids, id_group });
    if (!isAccepted(response)) {
      // The members may be in the group anyway: only the response was lost, or another admin has added them. Remove all others
      // from the chat.
      const group = await sendRequest(getGroupDetail, { id_group });
      if (!isAccepted(group)) return response;
      const missing = ids.filter((id_user) => !includesUser(group.result.list_users, { id_user }));
      if (missing.length) {
        await this._changeChat('removeParticipants', missing).catch(() => undefined);
        return response;
      }
    }
    for (const { full_name } of members) await this._announce(`mengundang ${full_name}`, false);
    return { code: 200, result: undefined };
  }

  setRole = (idUser: Id, role: GroupMember['role']): Promise<ApiResult> =>
    sendRequest(postSetRoleGroup, { id_group: Number(this._idGroup), id_user: idUser, role });

  async makeAdmin({ id_user, full_name }: GroupMember): Promise<ApiResult> {
    const response = await this.setRole(id_user, 'admin');
    if (isAccepted(response)) await this._announce(`${full_name} telah menjadi admin`);
    return response;
  }

  /**
   * Removes a member, first from the chat service, and then from the web API, whose list the group's page shows. So if only the
   * first step succeeds, the page still shows the member, and the admin can try again. With the other order, the member could
   * still read the chat, and nobody would notice.
   */
  async remove({ id_user, full_name }: GroupMember): Promise<ApiResult> {
    try {
      await this._changeChat('removeParticipants', [id_user]);
    } catch {
      return NO_RESPONSE;
    }
    const response = await sendRequest(removeMember, {
      remove_by: Number(this._user.id_user),
      id_user: Number(id_user),
      id_group: Number(this._idGroup),
    });
    if (isAccepted(response)) await this._announce(`${full_name} telah dikeluarkan dari group`);
    // The web API refuses this if the signed-in member isn't an admin any more.
    if (outcomeOf(response) === 'refused') await this._changeChat('addParticipants', [id_user]).catch(() => undefined);
    return response;
  }

  leave = (): Promise<ApiResult> =>
    changeInApiAndChat(
      sendRequest(leaveGroup, { id_user: Number(this._user.id_user), id_group: Number(this._idGroup) }),
      this._inChat(async (client) => {
        // First send a message that the member has left. After leaving, the member can't write in the group's chat any more.
        if (!this._hasAnnouncedLeaving) this._hasAnnouncedLeaving = !!(await this._announce('telah meninggalkan group', false));
        await client.removeParticipants(this._idGroup, [this._user.id_user]).catch(async (failure: unknown) => {
          // If the group is no longer in the member's chat list, the member has left it although the request failed.
          if ((await client.loadRooms()).some(({ id }) => id === this._idGroup)) throw failure;
        });
      }),
    );
}
