import { getGroupDetail, postAddMemberGroup } from '@/core/api/endpoints/chat';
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
  addParticipants: async (_id: string, ids: string[]) => void (inChat = [...new Set([...inChat, ...ids])].sort()),
  removeParticipants: async (_id: string, ids: string[]) => void (inChat = inChat.filter((id) => !ids.includes(id))),
} as unknown as ChatClient;

function serve(isChatDown: boolean, isAccepted = true) {
  jest.mocked(initQiscus).mockImplementation(async () => {
    if (isChatDown) throw new Error('offline');
    return client;
  });
  jest.mocked(sendRequest).mockImplementation(async (endpoint, sent) => {
    if (endpoint === (getGroupDetail as unknown))
      return { code: 200, result: readGroupInfo({ list_users: listed.map((id_user) => ({ id_user })) }) } as never;
    if (!isAccepted) return { code: 500, result: {} } as never;
    if (endpoint === (postAddMemberGroup as unknown)) listed = [...listed, ...(sent as { id_user: string[] }).id_user];
    else listed = [];
    return { code: 200, result: {} } as never;
  });
}

const members = readGroupInfo({ list_users: [{ id_user: '2', full_name: 'Dimas' }] }).list_users;

test.each<[string, boolean, boolean]>([
  ['the chat service is down', true, true],
  ['the web API refuses it', false, false],
])('a member who is removed from a group stays in both services if %s', async (_why, isChatDown, isAccepted) => {
  listed = inChat = ['1', '2', '3'];
  serve(isChatDown, isAccepted);
  await new GroupActions({ id_user: '1' }, '7').remove(members[0]!);
  expect({ listed, inChat }).toEqual({ listed: ['1', '2', '3'], inChat: ['1', '2', '3'] });
});

test.each<[string, boolean, boolean, string[]]>([
  ['in neither service if the chat service is down', true, true, ['1']],
  ['in neither service if the web API refuses it', false, false, ['1']],
  ['in both services if another admin has just added them', false, false, ['1', '2']],
])('a member who is added to a group is %s, and in both after a retry', async (_result, isChatDown, isAccepted, expected) => {
  listed = inChat = expected;
  serve(isChatDown, isAccepted);
  const actions = new GroupActions({ id_user: '1' }, '7');
  const response = await actions.add(members);
  expect({ listed, inChat, isAdded: response.code === 200 }).toEqual({
    listed: expected,
    inChat: expected,
    isAdded: expected.includes('2'),
  });
  serve(false);
  if (!expected.includes('2')) await actions.add(members);
  expect({ listed, inChat }).toEqual({ listed: ['1', '2'], inChat: ['1', '2'] });
});
