import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let count = 0;

const ignore = () => undefined;

/**
 * Keeps the screen on until the returned function is called. Use this during an upload: if nobody touches an iPhone, it locks
 * itself after half a minute, and iOS then closes the connections of all apps.
 */
export function keepScreenOn(): () => void {
  count += 1;
  const tag = `upload ${count}`;
  const isOn = activateKeepAwakeAsync(tag).catch(ignore);
  return () => void isOn.then(() => deactivateKeepAwake(tag)).catch(ignore);
}
