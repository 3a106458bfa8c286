import { getDocumentAsync } from 'expo-document-picker';

import { addFile, pickAudioFile } from './documents';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));

/** React Native's own `FormData`, which refers to a file by its URI. */
const { default: PhoneForm } = jest.requireActual<{ default: new () => FormData & { getParts: () => object[] } }>(
  'react-native/Libraries/Network/FormData',
);

test('a chosen audio file is added to a form as a file, and cancelling returns null', async () => {
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: true, assets: null });
  expect(await pickAudioFile()).toBeNull();

  // Simulate a file whose size and type are unknown. On Android, this is the case for files from some folders.
  const uri = 'file:///cache/lagu.mp3';
  jest
    .mocked(getDocumentAsync)
    .mockResolvedValueOnce({ canceled: false, assets: [{ uri, name: 'lagu baru.mp3', lastModified: 0 }] });
  const picked = await pickAudioFile();
  expect(picked).toMatchObject({ size: 0, mimeType: 'audio/mpeg' });
  const form = new PhoneForm();
  await addFile(form, 'music_file', picked!);
  expect(form.getParts()).toMatchObject([{ uri, name: 'lagu_baru.mp3', headers: { 'content-type': 'audio/mpeg' } }]);
});

test('a second tap while the picker is open is ignored, and a file that cannot be copied is an error', async () => {
  jest.mocked(getDocumentAsync).mockRejectedValueOnce({ code: 'ERR_PICKING_IN_PROGRESS' });
  expect(await pickAudioFile()).toBeNull();
  jest.mocked(getDocumentAsync).mockRejectedValueOnce(new Error('No space left on device'));
  await expect(pickAudioFile()).rejects.toThrow('No space left');
});
