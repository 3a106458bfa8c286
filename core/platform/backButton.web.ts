const handlers: (() => boolean)[] = [];
/** True if the latest press of the back button has closed the app. */
let isClosed = false;

/**
 * Returns true if the current entry of the browser's history was added by the app. The browser's back button then only
 * leaves this entry, and not the page.
 */
const hasHistoryEntry = () => window.history.state?.velumo === 'held';

function press() {
  for (const handler of [...handlers].reverse()) if (handler()) return;
  exitApp();
}

if (typeof window !== 'undefined' && window.history) {
  window.addEventListener('velumo:back', press);
  window.addEventListener('popstate', () => {
    if (hasHistoryEntry()) return;
    isClosed = false;
    press();
    // Unless the app was closed, go forward to the same history entry again. Don't add a new entry instead: the browser's
    // back button skips entries on which nobody has clicked, so the next press would leave the page.
    if (isClosed) window.history.back();
    else window.history.forward();
  });
  // For the same reason, add the history entry on the first click and not when the page loads.
  window.addEventListener(
    'click',
    () => {
      if (!hasHistoryEntry()) window.history.pushState({ velumo: 'held' }, '');
    },
    { capture: true },
  );
}

/**
 * Adds a listener for the back button. The newest listener is called first. If it returns true, the others aren't called.
 * Returns a function that removes the listener.
 */
export function onBackButton(handler: () => boolean): () => void {
  handlers.push(handler);
  return () => {
    const at = handlers.indexOf(handler);
    if (at >= 0) handlers.splice(at, 1);
  };
}

export const forwardBackPress = press;

/** Dispatches an event at the point where a phone would show its home screen, because a page can't close itself. */
export function exitApp(): void {
  isClosed = true;
  window.dispatchEvent(new Event('velumo:left'));
}
