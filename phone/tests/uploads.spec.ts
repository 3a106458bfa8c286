import { Buffer } from 'node:buffer';
import { readFileSync } from 'node:fs';

import { expect } from '@playwright/test';

import { test } from '../fixtures';

const PICTURE = 'service/media/artworks/batik.jpg';
const SONG = 'service/media/songs/03-kopi-terakhir.mp3';

test('a photo in a post or in a chat is uploaded completely', async ({ control, openApp }) => {
  const phone = openApp();
  phone.pickerChoice = { picture: PICTURE };
  const photo = readFileSync(PICTURE, 'base64');
  const bodies = async (path: string) => JSON.stringify((await control.requests(path)).map(({ body }) => body));

  await phone.signIn();
  await phone.press('Buat postingan');
  await phone.type('Foto dari panggung semalam');
  await phone.press('Pilih foto');
  await phone.waitFor(/^Hapus foto/);
  await phone.press('Next');
  await phone.press('Karya Baru');
  await phone.press('Publish');
  await phone.waitFor('Publish post berhasil');
  if (!phone.isAndroid) expect(phone.requestLog).toContain('says Publish post berhasil');
  expect(await bodies('/v1/journey/create_journey/post')).toContain(photo);

  await phone.open('ChatScreen');
  await phone.press('Ayu Larasati');
  await phone.press('Kirim foto');
  await phone.press('Choose from library', 2);
  await phone.waitFor(() => phone.requestLog.some((entry) => entry.includes('post_comment')));
  await phone.waitForIdle();
  expect(await bodies('/v1/message/upload_image')).toContain(photo);
});

test("a song from the phone's files is uploaded completely", async ({ control, openApp }) => {
  const phone = openApp({ member: '812' });
  phone.pickerChoice = { file: SONG, picture: PICTURE };
  await phone.waitFor('Artist Spotlight');
  await phone.open('SongFileForm', { accountType: 'premium' });
  await phone.press('Upload Audio File');
  await phone.press('Upload lagu');
  await phone.press('Selanjutnya');
  await phone.type('Kopi Terakhir', 'Song Title');
  await phone.type('Kopi', 'Album Name');
  await phone.type('Raka', 'Artist Name');
  await phone.type('2021', 'Tahun Release');
  await phone.press('Tambahkan Genre');
  await phone.type('Roc', 'Coba cari Genre');
  await phone.press('Rock');
  await phone.press('Done');
  await phone.press('Upload Image/Artwork');
  await phone.press('Upload File Artwork');
  await phone.press('Selanjutnya');
  await phone.press('Publish');
  await phone.waitForIdle(700);

  const response = (await (await fetch(`${control.url}/v1/journey?type=song&id_user=812`)).json()) as {
    result: Record<string, string>[];
  };
  const song = response.result.find(({ title }) => title === 'Kopi Terakhir');
  const { url_song: url } = JSON.parse(song!.additional_data!) as { url_song: string };
  const uploaded = await fetch(url);
  expect(uploaded.headers.get('content-type')).toBe('audio/mpeg');
  expect(Buffer.from(await uploaded.arrayBuffer()).equals(readFileSync(SONG))).toBe(true);
});
