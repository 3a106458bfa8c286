import { isAndroid } from '@/core/util/system';

import { resizeToJpeg, saveToAlbum, takeWithCamera } from './photos';

let mockAccess: 'all' | 'limited' | 'none';
const mockSaved: string[] = [];

/** Simulates iOS, where the app can only use albums if it has access to all photos. Without this access, throws an error. */
const mockNeedsAlbums = () => {
  if (mockAccess !== 'all') throw new Error('Missing MEDIA_LIBRARY permissions');
};
const mockLibrary = {
  requestPermissionsAsync: async () => ({ granted: mockAccess !== 'none', accessPrivileges: mockAccess }),
  Album: {
    get: jest.fn(async (title: string) => {
      mockNeedsAlbums();
      return mockSaved.length ? { title } : null;
    }),
    create: async (title: string) => {
      mockNeedsAlbums();
      mockSaved.push(`new ${title}`);
    },
  },
  Asset: { create: async (_file: string, album?: { title: string }) => void mockSaved.push(album?.title ?? 'no album') },
};
jest.mock('expo-media-library', () => mockLibrary);
const mockCamera = jest.fn();
jest.mock('expo-image-picker', () => ({
  launchCameraAsync: mockCamera,
  UIImagePickerPreferredAssetRepresentationMode: {},
}));
const mockThumbhash = jest.fn();
jest.mock('expo-image', () => ({ Image: { generateThumbhashAsync: mockThumbhash } }));
const mockSave = jest.fn();
const mockDownload = jest.fn();
jest.mock('expo-image-manipulator', () => {
  const context = { resize: () => context, renderAsync: async () => ({ saveAsync: mockSave }) };
  return { ImageManipulator: { manipulate: () => context }, SaveFormat: { JPEG: 'jpeg', PNG: 'png' } };
});
jest.mock('expo-file-system', () => ({
  Paths: { cache: '/cache' },
  File: class {
    static async downloadFileAsync(url: string) {
      mockDownload(url);
    }
    uri = 'file:///cache/a.jpg';
    delete = () => undefined;
  },
}));

test.each([
  ['all', ['new Velumo', 'Velumo']],
  ['limited', ['no album', 'no album']],
  ['none', []],
] as const)('with the photo permission "%s", two pictures are saved to %j', async (access, saved) => {
  mockAccess = access;
  mockSaved.length = 0;
  await saveToAlbum('https://pictures.id/a.jpg', 'Velumo');
  await saveToAlbum('https://pictures.id/a.jpg', 'Velumo');
  expect(mockSaved).toEqual(saved);
});

test.each([
  ['a space', 'https://pictures.id/Foto panggung [1].jpg', 'https://pictures.id/Foto%20panggung%20%5B1%5D.jpg'],
  ['a percent sign', 'https://pictures.id/100%.jpg', 'https://pictures.id/100%25.jpg'],
  ['an escaped space', 'https://pictures.id/Foto%20panggung.jpg?w=1&h=2', 'https://pictures.id/Foto%20panggung.jpg?w=1&h=2'],
])('a picture can be saved if its URL contains %s', async (_what, url, downloaded) => {
  mockAccess = 'all';
  await saveToAlbum(url, 'Velumo');
  expect(mockDownload).toHaveBeenLastCalledWith(downloaded);
});

test('two quick taps open one picker, and when it closes, only the first call resolves with a picture', async () => {
  let response: (result: object) => void = () => undefined;
  mockCamera.mockReturnValue(new Promise((resolve) => (response = resolve)));
  const ended: string[] = [];
  const taps = ['first', 'second'].map((tap) => takeWithCamera().then((picture) => ended.push(`${tap}: ${picture?.uri}`)));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(ended).toEqual([]);
  response({ assets: [{ uri: 'photo.jpg' }] });
  await Promise.all(taps);
  expect(ended).toEqual(['first: photo.jpg', 'second: undefined']);
  expect(mockCamera).toHaveBeenCalledTimes(1);
});

test.each([
  ['a photo', 'photo.jpeg', 0, 'jpeg'],
  ['a screenshot', 'screenshot.png', 127, 'jpeg'],
  ['a logo with a transparent background', 'logo.png', 128, isAndroid ? 'png' : 'jpeg'],
  ['a picture that cannot be read', 'strange.webp', undefined, isAndroid ? 'png' : 'jpeg'],
])('%s is resized and saved in the right format', async (_what, uri, thirdByte, format) => {
  if (thirdByte === undefined) mockThumbhash.mockRejectedValue(new Error('unable to getPixels()'));
  else mockThumbhash.mockResolvedValue(Buffer.from([200, 80, thirdByte, 7, 7]).toString('base64'));
  mockSave.mockResolvedValue({});
  await resizeToJpeg(uri, { width: 60 });
  expect(mockSave).toHaveBeenLastCalledWith(expect.objectContaining({ format }));
});
