import type { BranchLinkData } from './links';

export type { BranchLinkData } from './links';

const listeners = new Set<(parameters: BranchLinkData | undefined) => void>();
/** The path of a link that was opened before there was a listener, usually the link that opened the page. */
let startPath: string | null = null;

function readPath(path: string): string {
  const bare = path.replace(/^\/+/, '');
  try {
    return decodeURIComponent(bare);
  } catch {
    return bare;
  }
}

const asOpened = (path: string): BranchLinkData => ({ '+clicked_branch_link': true, $deeplink_path: readPath(path) });

if (typeof window !== 'undefined' && window.location) {
  if (window.location.pathname.length > 1) {
    startPath = window.location.pathname;
    // Remove the path from the address of the page. Otherwise, reloading the page would open the link again.
    window.history.replaceState(window.history.state, '', `/${window.location.search}`);
  }
  window.addEventListener('velumo:link', (event) => {
    if (!(event instanceof CustomEvent) || typeof event.detail?.path !== 'string') return;
    const opened = asOpened(event.detail.path);
    if (listeners.size === 0) startPath = event.detail.path;
    listeners.forEach((listener) => listener(opened));
  });
}

/** Calls the listener for each opened link, including the one that started the app. */
export function onLink(listener: (parameters: BranchLinkData | undefined) => void): void {
  listeners.add(listener);
  if (startPath !== null) listener(asOpened(startPath));
  startPath = null;
}
