import { isAndroid } from '@/core/util/system';
import { soundLibrary } from '@/phone/native/sound';

const { AudioPlayer, phone, setAudioModeAsync } = soundLibrary(isAndroid, (task) => void setTimeout(task));

/**
 * Replaces expo-audio in unit tests. `phone` controls the simulated phone: a song is loaded only when a test calls
 * `phone.arrive()`.
 */
export { phone, setAudioModeAsync };

export const createAudioPlayer = (
  source: { uri: string },
  options: { updateInterval: number; keepAudioSessionActive: boolean },
) => new AudioPlayer(source, options.updateInterval, options.keepAudioSessionActive);
