const handlers: (() => boolean)[] = [];
/** Set once the app has let go of the screen, so that the browser's own button can leave the page. */
let hasLeft = false;

/** A step of history that the browser's back button takes instead of leaving the page. */
const holdPage = () => window.history.pushState({ velumo: 'held' }, '');

function press() {
  for (const handler of [...handlers].reverse()) if (handler()) return;
  exitApp();
}

if (typeof window !== 'undefined' && window.history) {
  window.addEventListener('velumo:back', press);
  window.addEventListener('popstate', () => {
    press();
    if (!hasLeft) holdPage();
  });
  // Browsers pass over steps that were added without a touch, so the page is held anew with the first one.
  window.addEventListener('pointerdown', () => {
    if (window.history.state?.velumo !== 'held' || hasLeft) holdPage();
    hasLeft = false;
  });
  holdPage();
}

/** The handler that was added last is asked first; one that gives true ends the press. */
export function onBackButton(handler: () => boolean): () => void {
  handlers.push(handler);
  return () => {
    const at = handlers.indexOf(handler);
    if (at >= 0) handlers.splice(at, 1);
  };
}

export const passBackOn = press;

/** Tells the page around the app that a phone would now show its home screen. */
export function exitApp(): void {
  hasLeft = true;
  window.dispatchEvent(new Event('velumo:left'));
}
