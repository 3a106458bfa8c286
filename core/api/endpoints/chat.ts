/*
 * Sends the requests that accompany chats: live events, notifications, picture uploads and the
 * management of groups. The group calls identify their group by a numeric `id_group`, so callers
 * must convert the stored string id first. The message calls take ids of type `Id` instead.
 */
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

interface GroupParams {
  /** The id of the group's chat room. The web API expects a number, although the app stores all ids as strings. */
  id_group: number;
}
/**
 * Used for creating and for editing a group. The caller therefore supplies `id_group` even for a
 * new group, and `created_by` is also required when an existing group is edited.
 */
interface GroupForm extends GroupParams {
  created_by: number;
  name: string;
  picture: string;
}
export const postCreateGroupChat = post<GroupForm>('v1/message/create_group', undefined, LONG_TIMEOUT);
export const postEditGroupChat = post<GroupForm>('v1/message/edit_group');
/**
 * Takes a list of members, whereas `postRemoveMemberGroup` takes a single numeric id. Removing
 * several members needs one call for each of them.
 */
export const postAddMemberGroup = post<GroupParams & { add_by: number; id_user: readonly Id[] }>(
  'v1/message/add_member_group',
  undefined,
  LONG_TIMEOUT,
);
export const postRemoveMemberGroup = post<GroupParams & { remove_by: number; id_user: number }>('v1/message/remove_member_group');
export const postLeaveGroup = post<GroupParams & { id_user: number }>('v1/message/leave_group');
export const postSetRoleGroup = post<GroupParams & { id_user: Id; role: string }>('v1/message/setStatusUser');
export const postSendNotifGroup = post<GroupParams & { id_sender: Id; message: string; title: string }>(
  'v1/message/send_group_notif',
);
export const getGroupDetail = get<GroupParams, GroupInfo>('v1/message/group_info', readGroupInfo);
