const handlers: (() => boolean)[] = [];
/** Whether the app has let go of the screen. */
let isClosed = false;

/** Whether the page stands on its own step of history, which the browser's back button takes instead of leaving the page. */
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
    // Onto the same step again: browsers pass over a new one on which nobody has pressed anything, and leave the page.
    if (isClosed) window.history.back();
    else window.history.forward();
  });
  // For the same reason the step comes with the first press, not with the page.
  window.addEventListener('click', () => {
    if (!hasHistoryEntry()) window.history.pushState({ velumo: 'held' }, '');
  }, { capture: true });
}

/** The handler that was added last is asked first; one that gives true ends the press. */
export function onBackButton(handler: () => boolean): () => void {
  handlers.push(handler);
  return () => {
    const at = handlers.indexOf(handler);
    if (at >= 0) handlers.splice(at, 1);
  };
}

export const forwardBackPress = press;

/** Tells the page around the app that a phone would now show its home screen. */
export function exitApp(): void {
  isClosed = true;
  window.dispatchEvent(new Event('velumo:left'));
}
