import { clientHttp } from '@/core/api/clientHttp';
import { readChatRoom } from '@/core/api/records/chatRecords';
import { readGroupInfo } from '@/core/api/records/groupInfo';
import { confirmDuplicate } from '@/core/services/alerts/alertWithTwoButton';
import { initQiscus } from '@/core/services/chat/chat';
import type { ChatClient } from '@/core/services/chat/chat';
import { switchMember } from '@/core/services/switchMember';

import { createGroup } from './createGroup';

jest.mock('@/core/services/alerts/alertWithTwoButton');
jest.mock('@/core/services/chat/chat');

const ME = { id_user: '1' };
const group = (name: string, picture = '') => ({
  name,
  picture,
  members: readGroupInfo({ list_users: [{ id_user: '2', full_name: 'Dimas' }] }).list_users,
});

const client = {
  createGroup: jest.fn(async () => readChatRoom({ id: '7' })),
  findGroup: jest.fn(),
  send: jest.fn(async () => ({ unique_id: '', message: '' })),
};
jest.mocked(initQiscus).mockResolvedValue(client as unknown as ChatClient);
const post = jest.spyOn(clientHttp, 'post').mockImplementation(async () => ({ status: 200, data: { code: 200 } }));

beforeEach(async () => {
  await switchMember(ME);
  jest.clearAllMocks();
});

test('a group is created and announced only once if the member creates it again with another picture in the meantime', async () => {
  const responses = await Promise.all([createGroup(ME, group('Duo', 'a.png')), createGroup(ME, group('Duo', 'b.png'))]);
  expect(responses).toMatchObject([{ result: { room: { id: '7' } } }, { result: { room: { id: '7' } } }]);
  expect(post.mock.calls.map(([path]) => path)).toEqual(['v1/message/create_group', 'v1/message/add_member_group']);
  expect(client.send).toHaveBeenCalledTimes(1);
});

test('if the member signs out during the search for an earlier group, the app asks nothing about this group', async () => {
  client.createGroup.mockRejectedValueOnce(new Error('No response'));
  client.findGroup.mockRejectedValueOnce(new Error('No connection'));
  await createGroup(ME, group('Duo'));
  client.findGroup.mockImplementationOnce(async () => {
    await switchMember();
    return readChatRoom({ id: '7' });
  });
  expect(await createGroup(ME, group('Trio'))).toEqual({ result: [] });
  expect(confirmDuplicate).not.toHaveBeenCalled();
  expect(client.createGroup).toHaveBeenCalledTimes(1);
});
