import { createContext, useContext, useEffect, useLayoutEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Modal } from 'react-native';

import { subscribe } from '@/core/util/subscribe';
import { isIos } from '@/core/util/system';

interface WindowRequest {
  /** The windows from which this one was opened, and this one itself. */
  parents: readonly WindowRequest[];
  show: () => void;
}

const ParentWindows = createContext<readonly WindowRequest[]>([]);

const shown = new Set<WindowRequest>();
const waiting = new Set<WindowRequest>();

function requestWindow(request: WindowRequest): void {
  const isFree = [...shown].every((other) => request.parents.includes(other));
  if (!isFree) {
    waiting.add(request);
    return;
  }
  waiting.delete(request);
  shown.add(request);
  request.show();
}

function releaseWindow(request: WindowRequest): void {
  waiting.delete(request);
  // Wait until the system has closed this window before opening the next one.
  if (shown.delete(request)) setTimeout(() => waiting.forEach(requestWindow));
}

const rendered = new Set<object>();
const watchers = new Set<() => void>();

/** Returns true if any sheet, menu or dialog of the app is open. */
export const isSheetOpen = (): boolean => rendered.size > 0;

export const watchSheets = (notify: () => void) => subscribe(watchers, notify);

interface Props {
  onRequestClose: () => void;
  children: ReactNode;
}

/**
 * A window of the system above the app. iPhones can open a second window only from inside the first one, and silently ignore
 * any other window. So on iPhones, a new window waits until the other one has closed.
 */
export function SheetWindow({ onRequestClose, children }: Props) {
  const parents = useContext(ParentWindows);
  const [isShown, setShown] = useState(!isIos);
  const [request] = useState(() => {
    const own: WindowRequest = { parents, show: () => setShown(true) };
    own.parents = [...parents, own];
    return own;
  });
  useEffect(() => {
    rendered.add(request);
    watchers.forEach((notify) => notify());
    return () => {
      rendered.delete(request);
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
      <ParentWindows value={request.parents}>{children}</ParentWindows>
    </Modal>
  );
}
