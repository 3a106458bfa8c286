import type { ApiResult } from '@/core/api/envelope';
import { readChatRoom } from '@/core/api/records/chatRecords';
import { readGroupInfo } from '@/core/api/records/groupInfo';
import { sendRequest } from '@/core/api/sendRequest';
import { initQiscus } from '@/core/services/chat/chat';
import type { ChatClient } from '@/core/services/chat/chat';

import { GroupActions } from './groupActions';

jest.mock('@/core/services/chat/chat');
jest.mock('@/core/services/chat/chatRooms');
jest.mock('@/core/api/sendRequest');

/** The members of the group in the web API, and in the chat service. */
let listed: string[];
let inChat: string[];

const client = {
  getRoom: async (id: string) => readChatRoom({ id, participants: inChat.map((email) => ({ email })) }),
  addParticipants: async (_id: string, ids: string[]) => void (inChat = [...inChat, ...ids].sort()),
  removeParticipants: async (_id: string, ids: string[]) => void (inChat = inChat.filter((id) => !ids.includes(id))),
} as unknown as ChatClient;

test.each<[string, boolean, ApiResult]>([
  ['the chat service is down', true, { code: 200, result: {} }],
  ['the web API refuses it', false, { code: 500, result: {} }],
])('a member who is removed from a group stays in both services if %s', async (_why, isChatDown, response) => {
  listed = inChat = ['1', '2', '3'];
  jest.mocked(initQiscus).mockImplementation(async () => {
    if (isChatDown) throw new Error('offline');
    return client;
  });
  jest.mocked(sendRequest).mockImplementation(async () => {
    if (response.code === 200) listed = [];
    return response as never;
  });
  const actions = new GroupActions({ id_user: '1' }, '7');
  const [dimas] = readGroupInfo({ list_users: [{ id_user: '2', full_name: 'Dimas' }] }).list_users;
  await actions.remove(dimas!);
  expect({ listed, inChat }).toEqual({ listed: ['1', '2', '3'], inChat: ['1', '2', '3'] });
});
