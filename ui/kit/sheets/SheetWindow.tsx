import { createContext, useContext, useEffect, useLayoutEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Modal } from 'react-native';

import { subscribe } from '@/core/util/subscribe';
import { isIos } from '@/core/util/system';

interface WindowRequest {
  /** All windows that contain this window, from the outermost to the innermost, and then this window itself. */
  chain: readonly WindowRequest[];
  show: () => void;
}

const ParentWindows = createContext<readonly WindowRequest[]>([]);

const openWindows = new Set<WindowRequest>();
const waitingWindows = new Set<WindowRequest>();

function requestWindow(request: WindowRequest): void {
  const isFree = [...openWindows].every((other) => request.chain.includes(other));
  if (!isFree) {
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

const renderedSheets = new Set<object>();
const watchers = new Set<() => void>();

/** Returns true if any sheet, menu or dialog of the app is open. */
export const isSheetOpen = (): boolean => renderedSheets.size > 0;

export const watchSheets = (notify: () => void) => subscribe(watchers, notify);

interface Props {
  onRequestClose: () => void;
  children: ReactNode;
}

/**
 * Shows its content in a `Modal`, which is a separate window above the app. While a window is open, iPhones only show a new
 * window if it is rendered inside the open one. So any other new window waits until the open one has closed. Without this,
 * the new window would never appear.
 */
export function SheetWindow({ onRequestClose, children }: Props) {
  const parents = useContext(ParentWindows);
  const [isShown, setShown] = useState(!isIos);
  const [request] = useState(() => {
    const newRequest: WindowRequest = { chain: parents, show: () => setShown(true) };
    newRequest.chain = [...parents, newRequest];
    return newRequest;
  });
  useEffect(() => {
    renderedSheets.add(request);
    watchers.forEach((notify) => notify());
    return () => {
      renderedSheets.delete(request);
      watchers.forEach((notify) => notify());
    };
  }, [request]);
  useLayoutEffect(() => {
    if (!isIos) return undefined;
    requestWindow(request);
    return () => releaseWindow(request);
  }, [request]);
  if (!isShown) return null;
  return (
    <Modal visible transparent animationType="none" statusBarTranslucent navigationBarTranslucent onRequestClose={onRequestClose}>
      <ParentWindows value={request.chain}>{children}</ParentWindows>
    </Modal>
  );
}
