import { readFields, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { get, LONG_TIMEOUT, post } from '../endpoint';
import { readGroupInfo } from '../records/groupInfo';
import type { GroupInfo } from '../records/groupInfo';

import type { UserParams } from './parameters';

interface LiveMessage {
  id_recipient: Id;
  id_sender: Id;
  event: 'new_message';
  url_mobile: 'new_message';
  content: unknown;
}
export const postTriggerPusher = post<LiveMessage>('/v1/pusher/trigger');
export const postMessageNotification = post<{ id_recipient: Id; id_sender: Id; text: string }>('/v1/message/send_notif');
/** Uploads a picture as Base64. The result is its URL. */
export const postUploadImage = post<UserParams & { image: string }, { image: string }>('v1/message/upload_image', (result) => ({
  image: readText(readFields(result).image),
}));

interface GroupForm {
  created_by: number;
  name: string;
  picture: string;
  /** The id of the group's chat room. */
  id_group: Id;
}
export const postCreateGroupChat = post<GroupForm>('v1/message/create_group', undefined, LONG_TIMEOUT);
export const postEditGroupChat = post<GroupForm>('v1/message/edit_group');
export const postAddMemberGroup = post<{ add_by: number; id_user: readonly Id[]; id_group: Id }>('v1/message/add_member_group');
export const postRemoveMemberGroup = post<{ remove_by: number; id_user: number; id_group: Id }>('v1/message/remove_member_group');
export const postLeaveGroup = post<{ id_user: number; id_group: Id }>('v1/message/leave_group');
export const postSetRoleGroup = post<{ id_group: Id; id_user: Id; role: string }>('v1/message/setStatusUser');
export const postSendNotifGroup = post<{ id_sender: Id; id_group: Id; message: string; title: string }>(
  'v1/message/send_group_notif',
);
export const getGroupDetail = get<{ id_group: Id }, GroupInfo>('v1/message/group_info', readGroupInfo);
