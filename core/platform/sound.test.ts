import { isAndroid } from '@/core/util/system';
import { phone } from '@/test/expoAudio';

import { createSound } from './sound';
import type { Sound } from './sound';

jest.mock('expo-audio', () => jest.requireActual('@/test/expoAudio'));

const label = (title: string) => ({ label: { title } });

async function start(sound: Sound, url: string) {
  const isLoaded = sound.load(url, label(url));
  await phone.arrive();
  expect(await isLoaded).toBe(true);
  await sound.play();
}

let sound: Sound;
beforeEach(() => {
  sound = createSound();
});
afterEach(async () => {
  phone.lock(false);
  await sound.unload();
  expect(phone.isForgotten()).toBe(true);
});

test.each([
  ['was unloaded', () => sound.unload()],
  ['has no visible controls', async () => sound.stopWhenHidden()],
])('a song that %s is silent, and the phone shows no media controls for it', async (_, leave) => {
  await start(sound, 'song');
  expect(phone.sounds()).toEqual(['song']);
  expect(phone.shown()).toBe(isAndroid ? 'song' : undefined);
  await leave();
  expect(phone.sounds()).toEqual([]);
  expect(phone.shown()).toBeUndefined();
  if (isAndroid) expect(phone.silencesOthers()).toBe(false);
});

test.each([
  ['http://a.id/cover.png', 'https://a.id/cover.png'],
  ['http://192.168.1.1/reboot', undefined],
])('for the cover %s, the lock screen loads %s', async (picture, expected) => {
  const isLoaded = sound.load('song', { label: { title: 'song', picture } });
  await phone.arrive();
  await isLoaded;
  await sound.play();
  expect(phone.shown()).toBe(isAndroid ? 'song' : undefined);
  expect(phone.cover()).toBe(isAndroid ? expected : undefined);
});

test('a second sound silences the first one', async () => {
  const other = createSound();
  await start(sound, 'first');
  await start(other, 'second');
  expect(phone.sounds()).toEqual(['second']);
  await other.unload();
});

test('a song that is buffering after a seek stays loaded', async () => {
  await start(sound, 'song');
  await sound.pause();
  await sound.seek(50_000);
  await sound.play();
  await phone.flushEvents();
  expect(sound.status.isLoaded).toBe(true);
  await phone.arrive();
  expect(sound.status).toMatchObject({ isLoaded: true, isPlaying: true, positionMillis: 50_000 });
});

test('the next episode starts while the phone is locked', async () => {
  await start(sound, 'first');
  phone.lock(true);
  await phone.end();
  const isLoaded = sound.load('second', label('second'));
  await phone.flushEvents();
  expect(sound.status.isLoaded).toBe(false);
  await phone.arrive();
  expect(await isLoaded).toBe(true);
  await sound.play();
  expect(phone.sounds()).toEqual(['second']);
  expect(phone.shown()).toBe(isAndroid ? 'second' : undefined);
});

test('a song that is still loading when the phone is locked starts, and continues in the background', async () => {
  const isLoaded = sound.load('song', label('song'));
  await phone.flushEvents();
  phone.lock(true);
  await phone.arrive();
  expect(await isLoaded).toBe(true);
  await sound.play();
  expect(phone.sounds()).toEqual(['song']);
});

test('a song that has ended starts again from the beginning', async () => {
  await start(sound, 'song');
  await phone.end();
  await sound.play();
  await phone.arrive();
  expect(phone.sounds()).toEqual(['song']);
  expect(sound.status.positionMillis).toBe(0);
});

test('a song is loaded as an HLS stream if Android has not recognized it', async () => {
  const isLoaded = sound.load('hls/song');
  await phone.arrive();
  await phone.arrive();
  expect(await isLoaded).toBe(true);
  await sound.play();
  expect(phone.sounds()).toEqual([isAndroid ? 'hls/song#m3u8' : 'hls/song']);
});

test('quick jumps add up, although a player needs time to reach the new position', async () => {
  await start(sound, 'song');
  const jumps = [10_000, 10_000, 10_000].map((by) => sound.seek(sound.status.positionMillis + by));
  await Promise.all(jumps);
  await phone.arrive();
  expect(sound.status.positionMillis).toBe(30_000);
});

test('a song that has ended continues at the position that the member then chooses', async () => {
  await start(sound, 'song');
  await phone.end();
  void sound.seek(30_000);
  await sound.play();
  await phone.arrive();
  expect(phone.sounds()).toEqual(['song']);
  expect(sound.status.positionMillis).toBe(30_000);
});

test('loading is cancelled by another song, and when the controls are hidden', async () => {
  const first = sound.load('first');
  const second = sound.load('second');
  expect(await first).toBe(false);
  sound.stopWhenHidden();
  expect(await second).toBe(false);
  await phone.arrive();
  expect(sound.status).toMatchObject({ isLoaded: false, isBuffering: false });
});

test('on iPhones, a pause keeps the audio session for a video', async () => {
  await start(sound, 'song');
  await sound.pause();
  expect(phone.silencesOthers()).toBe(!isAndroid);
});
