/**
 * Never calls the listener. On phones, the listener is called after a short loss of the connection that `onNetwork` didn't
 * report. In browsers, `onNetwork` reports every loss.
 */
export const onReconnect =
  (_listener: () => void): (() => void) =>
  () =>
    undefined;

/** Reports whether the device is connected, at the start and after each change. The listener can't be removed. */
export function onNetwork(listener: (isConnected: boolean) => void): void {
  window.addEventListener('online', () => listener(true));
  window.addEventListener('offline', () => listener(false));
  window.addEventListener('velumo:network', (event) => {
    if (event instanceof CustomEvent) listener(Boolean(event.detail?.connected));
  });
  queueMicrotask(() => listener(navigator.onLine));
}
