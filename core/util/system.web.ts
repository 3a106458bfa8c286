const KEY = 'velumo:os';

/** The browser build behaves as Android, or as iOS for a tab that was opened with `?os=ios`. */
function asked(): string | null {
  if (typeof window === 'undefined' || !window.location) return null;
  const given = new URLSearchParams(window.location.search).get('os');
  // Kept for the tab, so that a reload inside the app doesn't change the system.
  if (given) window.sessionStorage.setItem(KEY, given);
  return given ?? window.sessionStorage.getItem(KEY);
}

export const isIos = asked() === 'ios';
export const isAndroid = !isIos;
export const isBrowser: boolean = true;
