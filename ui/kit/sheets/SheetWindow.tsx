import { createContext, useContext, useEffect, useLayoutEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Modal } from 'react-native';

import { onBackButton } from '@/core/platform/backButton';
import { isBrowser, isIos } from '@/core/util/system';

interface WindowRequest {
  /** All windows that contain this window, from the outermost to the innermost, and then this window itself. */
  chain: readonly WindowRequest[];
  show: () => void;
}

const ParentWindows = createContext<readonly WindowRequest[]>([]);

const openWindows = new Set<WindowRequest>();
/** The windows that open when another one has closed. Only used on iOS. */
const waitingWindows = new Set<WindowRequest>();

/** Returns true if any sheet, menu or dialog of the app is open or is waiting until another one has closed. */
export const isSheetOpen = (): boolean => openWindows.size + waitingWindows.size > 0;

function requestWindow(request: WindowRequest): void {
  const mustWait = isIos && [...openWindows].some((other) => !request.chain.includes(other));
  if (mustWait) {
    waitingWindows.add(request);
    return;
  }
  waitingWindows.delete(request);
  openWindows.add(request);
  request.show();
}

function releaseWindow(request: WindowRequest): void {
  waitingWindows.delete(request);
  // Wait until the system has closed this window before opening the next one.
  if (openWindows.delete(request)) setTimeout(() => waitingWindows.forEach(requestWindow));
}

interface Props {
  /**
   * Called by the back button of Android and of browsers, and by the Escape key. If it returns false, the back button has the
   * same effect as without this window.
   */
  onBack: () => boolean;
  children: ReactNode;
}

/**
 * Shows its content in a `Modal`, which is a separate window above the app. While a window is open, iPhones only show a new
 * window if it is rendered inside the open one. So any other new window waits until the open one has closed. Without this,
 * the new window would never appear.
 */
export function SheetWindow({ onBack, children }: Props) {
  const parents = useContext(ParentWindows);
  const [isShown, setShown] = useState(!isIos);
  const [request] = useState(() => {
    const newRequest: WindowRequest = { chain: parents, show: () => setShown(true) };
    newRequest.chain = [...parents, newRequest];
    return newRequest;
  });
  useLayoutEffect(() => {
    requestWindow(request);
    return () => releaseWindow(request);
  }, [request]);
  // On phones, the back button calls `onRequestClose`. In browsers, only the Escape key does.
  useEffect(() => (isBrowser ? onBackButton(onBack) : undefined), [onBack]);
  if (!isShown) return null;
  return (
    <Modal visible transparent animationType="none" statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
      <ParentWindows value={request.chain}>{children}</ParentWindows>
    </Modal>
  );
}
