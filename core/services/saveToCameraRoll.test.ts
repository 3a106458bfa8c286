import { alert } from '@/core/platform/alert';
import { saveToAlbum } from '@/core/platform/photos';

import { saveToCameraRoll } from './saveToCameraRoll';

jest.mock('@/core/platform/alert');
jest.mock('@/core/platform/photos');

test.each([
  ['shows nothing after a success', async () => true, undefined],
  ['mentions the settings if the member has refused access to the gallery', async () => false, 'pengaturan'],
  ['mentions the storage if the picture cannot be written', () => Promise.reject(new Error('No space left')), 'penyimpanan'],
])('%s', async (_, save, reason) => {
  jest.mocked(alert).mockClear();
  jest.mocked(saveToAlbum).mockImplementation(save);
  await saveToCameraRoll('https://pictures.id/a.jpg');
  expect(jest.mocked(alert).mock.lastCall?.[1]).toEqual(reason && expect.stringContaining(reason));
});
