import { sendRequest } from '@/core/api/sendRequest';
import { switchMember } from '@/core/services/switchMember';
import { viewerId } from '@/core/store/viewerId';

import { startApp } from './startApp';

jest.mock('@/core/api/sendRequest', () => ({ sendRequest: jest.fn() }));
jest.mock('@/core/services/registerUser', () => ({ registerUser: async () => undefined }));

test('if another member signs in while the app is starting, the app starts for this member', async () => {
  await switchMember({ id_user: '812' });
  let respond = () => {};
  const response = new Promise<void>((resolve) => (respond = resolve));
  // The mocked response is a member's record that only contains the requested id.
  jest.mocked(sendRequest).mockImplementation(async (_endpoint, parameters) => {
    await response;
    return { code: 200, message: 'OK', result: parameters };
  });
  const start = startApp({ openApp: () => undefined, openSignIn: () => undefined });
  await switchMember({ id_user: '813' });
  respond();
  await start;
  expect(viewerId()).toBe('813');
});
