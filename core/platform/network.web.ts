/**
 * Tells the listener whether the device is connected to a network: right after this call, and then after each change. The
 * listener can't be removed.
 */
export function onNetwork(listener: (isConnected: boolean) => void): void {
  window.addEventListener('online', () => listener(true));
  window.addEventListener('offline', () => listener(false));
  window.addEventListener('velumo:network', (event) => {
    if (event instanceof CustomEvent) listener(Boolean(event.detail?.connected));
  });
  queueMicrotask(() => listener(navigator.onLine));
}
