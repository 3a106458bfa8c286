import { createContext, useContext, useEffect, useLayoutEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Modal } from 'react-native';

import { subscribe } from '@/core/util/subscribe';
import { isIos } from '@/core/util/system';

interface WindowRequest {
  /** The windows that this one is opened from, and itself. */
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
  // The next one not before the system has taken this one away.
  if (shown.delete(request)) setTimeout(() => waiting.forEach(requestWindow));
}

const rendered = new Set<object>();
const watchers = new Set<() => void>();

/** Whether any sheet, menu or dialog of the app is there. */
export const isSheetOpen = (): boolean => rendered.size > 0;

export const watchSheets = (notify: () => void) => subscribe(watchers, notify);

interface Props {
  onRequestClose: () => void;
  children: ReactNode;
}

/**
 * The system's window over the app. iPhones open a second one only from inside the first, and drop any other without a
 * word: there it waits until the one in its way is gone.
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
