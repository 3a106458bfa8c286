const handlers: (() => boolean)[] = [];
/** `exitApp` sets this to true. The browser's back button then leaves the page. */
let isClosed = false;

/**
 * Returns true while the entry that the app has added to the browser's history is the current one. From this entry, the
 * browser's back button doesn't leave the page, so the app can handle the press.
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
    // If the app stays open, go forward to its history entry again. Don't add a new entry instead, because the next press of
    // the back button would then leave the page. The comment on the `click` listener explains why.
    if (isClosed) window.history.back();
    else window.history.forward();
  });
  // Add the app's history entry on the first click, and not when the page loads. The browser's back button skips an entry if
  // nobody has clicked while it was the current one. Without a click, the button would skip the page's first entry, and so
  // leave the page.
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

/** A page can't close itself. So this function only dispatches an event, which the end-to-end tests wait for. */
export function exitApp(): void {
  isClosed = true;
  window.dispatchEvent(new Event('velumo:left'));
}
