import { chatKeys } from '@/core/api/chatKeys';
import { clientHttp } from '@/core/api/clientHttp';
import { signInToChat } from '@/core/platform/chatService';
import { appStore } from '@/core/store/store';

import { switchMember } from '../switchMember';

import { initQiscus } from './chat';

jest.mock('@/core/platform/chatService', () => ({ signInToChat: jest.fn(async () => ({})) }));

// The key of the first sign-in becomes the password of the chat account. The app can't change it later.
test.each([
  ['with the key of the service', { id_user: '812', chat_key: 'rahasia' }, ['rahasia']],
  ["with the member's id, if the service has no keys", { id_user: '812' }, ['812']],
  ['not at all, if only this member has no key', { id_user: '812', chat_key: null }, []],
  ['not at all, if the response contains no member', [], []],
])('signs members in to the chat %s', async (_how, result, keys) => {
  await switchMember();
  chatKeys.deleteAllExcept(undefined);
  await switchMember({ id_user: '812' });
  jest.mocked(signInToChat).mockClear();
  jest.spyOn(clientHttp, 'get').mockResolvedValue({ status: 200, data: { code: 200, result } });
  await initQiscus(appStore.getState().auth.user).catch(() => undefined);
  expect(jest.mocked(signInToChat).mock.calls.map(([{ key }]) => key)).toEqual(keys);
});
