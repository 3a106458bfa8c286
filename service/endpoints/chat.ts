import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { ApiError } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { now } from '../seed/dates';
import { findMember, memberOf, peopleRows } from '../serializers/person';
import type { Group, State } from '../state';
import { storeImage } from '../uploads';

const MAX_MEMBERS = 20;

function groupOf(request: ApiRequest, state: State): Group {
  const group = state.groups.find((one) => one.id_group === request.id('id_group'));
  if (!group) throw new ApiError('Group is not found');
  return group;
}

function requireAdmin(group: Group, id: Id): void {
  if (group.users.get(id) !== 'admin') throw new ApiError('Only an admin may do this');
}

export const chat: Handlers = {
  /** Sends a live event to one member, through the channel that has the member's id as its name. */
  'POST v1/pusher/trigger': (request, state) => {
    const { event, id_recipient, ...data } = request.parameters;
    state.emit(readId(id_recipient), String(event ?? 'new_message'), data);
    return {};
  },
  'POST v1/message/send_notif': () => ({}),
  /** Sends a live event to all other members of a group. `pusher/trigger` reaches only one member. */
  'POST v1/message/send_group_notif': (request, state) => {
    const sender = request.id('id_sender');
    const { users } = groupOf(request, state);
    if (!users.has(sender)) throw new ApiError('Only members may do this');
    for (const id of users.keys()) if (id !== sender) state.emit(id, 'new_message', { id_sender: sender });
    return {};
  },
  'POST v1/message/upload_image': (request, state) => {
    const image = storeImage(state, request.text('image'));
    if (!image) throw new ApiError('Image is missing');
    return { image };
  },
  'POST v1/message/create_group': (request, state) => {
    const { id_user } = memberOf(state, request.id('created_by'));
    const id_group = request.id('id_group');
    if (!id_group || !request.text('name')) throw new ApiError('Group name is required');
    const group: Group = {
      id_group,
      name: request.text('name'),
      picture: storeImage(state, request.text('picture')),
      created_by: id_user,
      created_at: now(),
      users: new Map([[id_user, 'admin']]),
    };
    state.groups = [...state.groups.filter((one) => one.id_group !== id_group), group];
    return { id_group };
  },
  'POST v1/message/edit_group': (request, state) => {
    const group = groupOf(request, state);
    requireAdmin(group, request.id('created_by'));
    group.name = request.text('name') || group.name;
    group.picture = storeImage(state, request.text('picture'), group.picture);
    return { id_group: group.id_group };
  },
  'POST v1/message/add_member_group': (request, state) => {
    const group = groupOf(request, state);
    requireAdmin(group, request.id('add_by'));
    const ids = request.list('id_user').filter((id) => findMember(state, id) && !group.users.has(id));
    if (group.users.size + ids.length > MAX_MEMBERS) throw new ApiError('A group has at most 20 members');
    for (const id of ids) group.users.set(id, 'member');
    return {};
  },
  'POST v1/message/remove_member_group': (request, state) => {
    const group = groupOf(request, state);
    requireAdmin(group, request.id('remove_by'));
    for (const id of request.list('id_user')) group.users.delete(id);
    return {};
  },
  'POST v1/message/leave_group': (request, state) => {
    groupOf(request, state).users.delete(request.id('id_user'));
    return {};
  },
  'POST v1/message/setStatusUser': (request, state) => {
    const group = groupOf(request, state);
    const id = request.id('id_user');
    if (!group.users.has(id)) throw new ApiError('User is not in this group');
    group.users.set(id, request.text('role') || 'member');
    return {};
  },
  'GET v1/message/group_info': (request, state) => {
    const { users, ...group } = groupOf(request, state);
    return {
      ...group,
      created_by: findMember(state, group.created_by)?.full_name ?? '',
      list_users: peopleRows(state, [...users.keys()], '').map((row) => ({ ...row, role: users.get(row.id_user) })),
    };
  },
};
