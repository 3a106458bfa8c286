/** Browsers tell of every loss at once, and so of every return. */
export const onReconnect = (_listener: () => void): (() => void) => () => undefined;

/** Tells at once, and at every change, whether the device is connected, for as long as the app runs. */
export function onNetwork(listener: (isConnected: boolean) => void): void {
  window.addEventListener('online', () => listener(true));
  window.addEventListener('offline', () => listener(false));
  window.addEventListener('velumo:network', (event) => {
    if (event instanceof CustomEvent) listener(Boolean(event.detail?.connected));
  });
  queueMicrotask(() => listener(navigator.onLine));
}
