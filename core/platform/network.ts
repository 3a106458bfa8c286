import { addEventListener } from '@react-native-community/netinfo';
import { AppState } from 'react-native';

/** So long a phone that has woken up may call itself offline, though it isn't. */
const WAKES = 5000;

/** Tells at once, and at every change, whether the device is connected. */
export function onNetwork(listener: (isConnected: boolean) => void): () => void {
  let isLost = false;
  let awakeSince = 0;
  let waiting: ReturnType<typeof setTimeout> | undefined;
  const tellLoss = () => {
    clearTimeout(waiting);
    const rest = awakeSince + WAKES - Date.now();
    if (!isLost || rest === Infinity) return;
    if (rest > 0) waiting = setTimeout(tellLoss, rest);
    else listener(false);
  };
  const stop = addEventListener(({ isConnected }) => {
    // The first report comes before the device has looked, and says neither yes nor no.
    if (isConnected === null) return;
    isLost = !isConnected;
    if (isLost) tellLoss();
    else listener(true);
  });
  const phone = AppState.addEventListener('change', (state) => {
    awakeSince = state === 'active' ? Date.now() : Infinity;
    tellLoss();
  });
  return () => {
    stop();
    phone.remove();
    clearTimeout(waiting);
  };
}
