const KEY = 'velumo:os';

/**
 * Returns "ios" in a tab that was opened with `?os=ios`. There, the browser build behaves like an iPhone. In all other tabs,
 * it behaves like an Android phone.
 */
function requestedPlatform(): string | null {
  if (typeof window === 'undefined' || !window.location) return null;
  const given = new URLSearchParams(window.location.search).get('os');
  // Save the platform for this tab, so that it stays the same when the tab loads a page without `?os=`.
  try {
    if (given) window.sessionStorage.setItem(KEY, given);
    return given ?? window.sessionStorage.getItem(KEY);
  } catch {
    // The browser blocks all site data.
    return given;
  }
}

export const isIos = requestedPlatform() === 'ios';
export const isAndroid = !isIos;
export const isBrowser: boolean = true;
