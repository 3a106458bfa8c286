import { readJourney } from '@/core/api/records/journey';
import { phone } from '@/test/expoAudio';

import { NavigationService } from './navigationService';
import { toggleSong } from './toggleSong';

jest.mock('expo-audio', () => jest.requireActual('@/test/expoAudio'));
jest.mock('./changes/viewerWorks', () => ({ countWorkView: async () => undefined }));

const song = (file: string) =>
  readJourney({ id_journey: '7', title: 'Nyala', additional_data: { in_app_player: 1, url_song: `https://music.test/${file}` } });

test("plays the new file at the next tap if a song's file was replaced", async () => {
  jest.spyOn(NavigationService.navigationRef, 'getCurrentRoute').mockReturnValue(undefined);
  for (const file of ['old.mp3', 'new.mp3']) {
    const played = toggleSong(song(file));
    await phone.arrive();
    await played;
    expect(phone.sounds()).toEqual([`https://music.test/${file}`]);
  }
});
