import { NO_RESPONSE } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { switchMember } from '@/core/services/switchMember';
import { viewerId } from '@/core/store/viewerId';

import { startApp } from './startApp';

jest.mock('@/core/api/sendRequest', () => ({ sendRequest: jest.fn() }));
jest.mock('@/core/services/registerUser', () => ({ registerUser: async () => undefined }));

test('if another member signs in while the app is starting, the app starts for this member', async () => {
  await switchMember({ id_user: '812' });
  let endRequests = () => {};
  jest.mocked(sendRequest).mockReturnValue(new Promise((resolve) => (endRequests = () => resolve(NO_RESPONSE))));
  const start = startApp({ openApp: () => undefined, openSignIn: () => undefined });
  await switchMember({ id_user: '813' });
  endRequests();
  await start;
  expect(viewerId()).toBe('813');
});
