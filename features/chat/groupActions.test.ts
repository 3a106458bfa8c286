import { postAddMemberGroup } from '@/core/api/endpoints/chat';
import { readGroupInfo } from '@/core/api/records/groupInfo';
import { sendRequest } from '@/core/api/sendRequest';
import { initQiscus } from '@/core/services/chat/chat';
import type { ChatClient } from '@/core/services/chat/chat';

import { GroupActions } from './groupActions';

jest.mock('@/core/services/chat/chat');
jest.mock('@/core/services/chat/chatRooms');
jest.mock('@/core/api/sendRequest');

const members = readGroupInfo({ list_users: [{ id_user: '2', full_name: 'Dimas' }] }).list_users;
const group = new GroupActions({ id_user: '1' }, '7');

test('a member stays in the group if they cannot be removed from the chat', async () => {
  jest.mocked(initQiscus).mockRejectedValueOnce(new Error('offline'));
  await expect(group.remove(members[0]!)).rejects.toThrow('offline');
  expect(sendRequest).not.toHaveBeenCalled();
});

test('nobody is added to the chat if the web API refuses to add them to the group', async () => {
  const addParticipants = jest.fn();
  jest.mocked(initQiscus).mockResolvedValue({ addParticipants } as unknown as ChatClient);
  jest.mocked(sendRequest).mockResolvedValueOnce({ code: 500, message: 'Group sudah penuh', result: null });
  expect(await group.add(members)).toMatchObject({ message: 'Group sudah penuh' });
  expect(sendRequest).toHaveBeenCalledWith(postAddMemberGroup, expect.anything());
  expect(addParticipants).not.toHaveBeenCalled();
});
