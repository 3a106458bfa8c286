/** Tells at once, and at every change, whether the device is connected. */
export function onNetwork(listener: (isConnected: boolean) => void): () => void {
  const online = () => listener(true);
  const offline = () => listener(false);
  const told = (event: Event) => {
    if (event instanceof CustomEvent) listener(Boolean(event.detail?.connected));
  };
  window.addEventListener('online', online);
  window.addEventListener('offline', offline);
  window.addEventListener('velumo:network', told);
  let isWanted = true;
  queueMicrotask(() => isWanted && listener(navigator.onLine));
  return () => {
    isWanted = false;
    window.removeEventListener('online', online);
    window.removeEventListener('offline', offline);
    window.removeEventListener('velumo:network', told);
  };
}
