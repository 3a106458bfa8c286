import { isAndroid } from '@/core/util/system';
import { soundLibrary } from '@/phone/native/sound';

const { AudioPlayer, phone, setAudioModeAsync } = soundLibrary(isAndroid, (task) => void setTimeout(task));

/** Stands in for expo-audio. Tests move its phone by hand: nothing loads before `arrive`. */
export { phone, setAudioModeAsync };

export const createAudioPlayer = (source: { uri: string }, options: { updateInterval: number; keepAudioSessionActive: boolean }) =>
  new AudioPlayer(source, options.updateInterval, options.keepAudioSessionActive);
