const handlers: (() => boolean)[] = [];
/** `exitApp` sets this to true. The current press of the browser's back button then leaves the page. */
let isClosed = false;

/**
 * Returns true while the entry that the app has added to the browser's history is the current one. From this entry, the
 * browser's back button only goes to the page's first entry. So the page stays open, and the app can handle the press.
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
    // The back button has led to the page's first entry. If the app stays open, return to the app's entry, so that the app
    // can handle the next press too. A new entry wouldn't work: without another click, the next press would leave the page.
    if (isClosed) window.history.back();
    else window.history.forward();
  });
  // Add the app's history entry on a click, and not when the page loads. The browser's back button skips all entries on which
  // nobody has clicked. So without a click on the page's first entry, the button would skip this entry and leave the page.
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

/**
 * A web page can't close itself. Only a press of the browser's back button can leave it, if `isClosed` is true. The event is
 * for the end-to-end tests.
 */
export function exitApp(): void {
  isClosed = true;
  window.dispatchEvent(new Event('velumo:left'));
}
