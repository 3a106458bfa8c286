import { alert } from '@/core/platform/alert';

import { choosePhoto } from './choosePhoto';

jest.mock('@/core/platform/alert');
jest.mock('expo-image-picker', () => ({
  requestCameraPermissionsAsync: async () => ({ granted: false }),
  requestMediaLibraryPermissionsAsync: async () => ({ granted: false }),
  launchImageLibraryAsync: async () => ({ assets: [{ uri: 'file:///photo.jpg', width: 4, height: 3, base64: 'YQ==' }] }),
  UIImagePickerPreferredAssetRepresentationMode: {},
}));

test('a member who has refused all permissions can still choose a photo, and sees why the camera does not open', async () => {
  expect(await choosePhoto('library')).toMatchObject({ uri: 'file:///photo.jpg' });
  expect(alert).not.toHaveBeenCalled();
  expect(await choosePhoto('camera')).toBeNull();
  expect(alert).toHaveBeenCalledWith('Kamera', expect.stringContaining('pengaturan'), expect.anything(), expect.anything());
});
