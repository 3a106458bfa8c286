import {
  getGroupDetail,
  postAddMemberGroup,
  postEditGroupChat,
  postLeaveGroup,
  postRemoveMemberGroup,
  postSetRoleGroup,
} from '@/core/api/endpoints/chat';
import { isAccepted, mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { GroupMember } from '@/core/api/records/groupInfo';
import type { SignedInMember } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { AppConfig } from '@/core/platform/appConfig';
import { idempotentSend } from '@/core/services/changes/idempotentCreate';
import { initQiscus } from '@/core/services/chat/chat';
import { CHAT_EVENT } from '@/core/services/chat/chatConfig';
import { sendGroupEvent } from '@/core/services/chat/chatRooms';
import { imageBase64ToUrl } from '@/core/services/imageBase64ToUrl';
import type { Id } from '@/core/util/read';

import type { GroupPhoto } from './GroupPicture';
import type { Selection } from './selection';

const { VL_GROUP_EVENT, VL_STATIC_GROUP_EVENT } = CHAT_EVENT;

export const DEFAULT_GROUP_PICTURE = `${AppConfig.apiUrl}assets/img/default-chatgroup-avatar.png`;

export const uploadPicture = async (user: SignedInMember, picture: GroupPhoto | undefined): Promise<ApiResult<string>> =>
  picture ? imageBase64ToUrl(user.id_user, picture.base64) : { code: 200, result: DEFAULT_GROUP_PICTURE };

/** After a lost response, a second request may be refused. The member could then never leave the chat of the group. */
const leaveGroup = idempotentSend(postLeaveGroup, async ({ id_group, id_user }) =>
  mapResult(await sendRequest(getGroupDetail, { id_group }), ({ list_users }) =>
    list_users.some((member) => member.id_user === String(id_user)) ? undefined : { result: undefined },
  ),
);

/**
 * The changes that members can make to an existing group. Each of them changes the group in the web API and in the chat service.
 * They resolve with the response of the web API, and reject if a request to the chat service fails.
 */
export class GroupActions {
  constructor(
    readonly _user: SignedInMember,
    readonly _idGroup: Id,
  ) {}

  _announce = (text: string, type: typeof VL_GROUP_EVENT | typeof VL_STATIC_GROUP_EVENT) =>
    sendGroupEvent(this._user, this._idGroup, text, type);

  /** Resolves with the URL of the new picture. */
  async changePicture(name: string, picked: GroupPhoto): Promise<ApiResult<string>> {
    const upload = await uploadPicture(this._user, picked);
    if (!isAccepted(upload)) return upload;
    const { result: picture } = upload;
    const created_by = Number(this._user.id_user);
    const response = await sendRequest(postEditGroupChat, { created_by, name, picture, id_group: Number(this._idGroup) });
    if (!isAccepted(response)) return response;
    const client = await initQiscus(this._user);
    await client.updateRoom(this._idGroup, { name, avatar: picture });
    await this._announce('Foto group telah diganti', VL_STATIC_GROUP_EVENT);
    return upload;
  }

  async add(members: Selection): Promise<ApiResult> {
    const ids = members.map(({ id_user }) => id_user);
    const add_by = Number(this._user.id_user);
    const response = await sendRequest(postAddMemberGroup, { add_by, id_user: ids, id_group: Number(this._idGroup) });
    if (!isAccepted(response)) return response;
    const client = await initQiscus(this._user);
    await client.addParticipants(this._idGroup, ids);
    for (const { full_name } of members) await this._announce(`mengundang ${full_name}`, VL_GROUP_EVENT);
    return response;
  }

  setRole = (idUser: Id, role: GroupMember['role']): Promise<ApiResult> =>
    sendRequest(postSetRoleGroup, { id_group: Number(this._idGroup), id_user: idUser, role });

  async makeAdmin({ id_user, full_name }: GroupMember): Promise<ApiResult> {
    const response = await this.setRole(id_user, 'admin');
    if (isAccepted(response)) await this._announce(`${full_name} telah menjadi admin`, VL_STATIC_GROUP_EVENT);
    return response;
  }

  /**
   * Removes a member, first from the chat. If only this step succeeds, the group's page still shows the member, and the admin can
   * try again. With the other order, the member could still read the chat, and nobody would notice.
   */
  async remove({ id_user, full_name }: GroupMember): Promise<ApiResult> {
    const client = await initQiscus(this._user);
    await client.removeParticipants(this._idGroup, [id_user]);
    const response = await sendRequest(postRemoveMemberGroup, {
      remove_by: Number(this._user.id_user),
      id_user: Number(id_user),
      id_group: Number(this._idGroup),
    });
    if (isAccepted(response)) await this._announce(`${full_name} telah dikeluarkan dari group`, VL_STATIC_GROUP_EVENT);
    return response;
  }

  async leave(): Promise<ApiResult> {
    const { id_user } = this._user;
    const response = await sendRequest(leaveGroup, { id_user: Number(id_user), id_group: Number(this._idGroup) });
    if (!isAccepted(response)) return response;
    // After leaving the chat, the member can't write in it any more.
    await this._announce('telah meninggalkan group', VL_GROUP_EVENT);
    const client = await initQiscus(this._user);
    // Ignore errors, because this request fails if an admin has already removed the member from the chat.
    await client.removeParticipants(this._idGroup, [id_user]).catch(() => undefined);
    return response;
  }
}
