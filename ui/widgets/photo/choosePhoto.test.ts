import { launchImageLibraryAsync } from 'expo-image-picker';

import { alert } from '@/core/platform/alert';

import { choosePhoto } from './choosePhoto';

jest.mock('@/core/platform/alert');
jest.mock('expo-image-picker', () => ({
  requestCameraPermissionsAsync: async () => ({ granted: false }),
  requestMediaLibraryPermissionsAsync: async () => ({ granted: false }),
  launchImageLibraryAsync: jest.fn(async () => ({
    assets: [{ uri: 'file:///photo.jpg', width: 4, height: 3, base64: 'YQ==' }],
  })),
  UIImagePickerPreferredAssetRepresentationMode: {},
}));
const mockResize = jest.fn();
jest.mock('expo-image-manipulator', () => {
  const context = { resize: mockResize, renderAsync: async () => ({ saveAsync: async () => ({ uri: 'file:///resized.jpg' }) }) };
  return { ImageManipulator: { manipulate: () => context }, SaveFormat: {} };
});

/** For a moment after a picker has closed, the app ignores requests for the next one. So move the clock forward. */
const waitForPicker = () => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);

test('a member who has refused all permissions can still choose a photo, and sees why the camera does not open', async () => {
  expect(await choosePhoto('library')).toMatchObject({ uri: 'file:///photo.jpg' });
  expect(alert).not.toHaveBeenCalled();
  expect(await choosePhoto('camera')).toBeNull();
  expect(alert).toHaveBeenCalledWith('Kamera', expect.stringContaining('pengaturan'), expect.anything());
});

test.each([
  ['whose phone has no free storage', new Error('No space left on device'), 'Penyimpanan ponselmu mungkin penuh'],
  [
    'who has refused access to the storage on an old Android phone',
    Object.assign(new Error('User rejected permissions'), { code: 'ERR_USER_REJECTED_PERMISSIONS' }),
    'Izinkan Velumo memakai penyimpanan',
  ],
])('a member %s sees why the photo is missing', async (_who, failure, text) => {
  waitForPicker();
  jest.mocked(launchImageLibraryAsync).mockRejectedValueOnce(failure);
  expect(await choosePhoto('library')).toBeNull();
  expect(alert).toHaveBeenLastCalledWith(expect.any(String), expect.stringContaining(text), expect.anything());
});

test('a screenshot that is too long for the screens of other members is made smaller', async () => {
  waitForPicker();
  const screenshot = { uri: 'file:///long.jpg', width: 1290, height: 30_000, base64: 'YQ==' };
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({ canceled: false, assets: [screenshot] });
  expect(await choosePhoto('library')).toMatchObject({ uri: 'file:///resized.jpg' });
  expect(mockResize).toHaveBeenCalledWith({ height: 8192 });
});
