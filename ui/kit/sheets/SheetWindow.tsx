import { createContext, useContext, useEffect, useLayoutEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Modal } from 'react-native';

import { subscribe } from '@/core/util/subscribe';
import { isIos } from '@/core/util/system';

interface Turn {
  /** The windows that this one is opened from, and itself. */
  inside: readonly Turn[];
  show: () => void;
}

const Around = createContext<readonly Turn[]>([]);

const shown = new Set<Turn>();
const waiting = new Set<Turn>();

function ask(turn: Turn): void {
  const isFree = [...shown].every((other) => turn.inside.includes(other));
  if (!isFree) {
    waiting.add(turn);
    return;
  }
  waiting.delete(turn);
  shown.add(turn);
  turn.show();
}

function end(turn: Turn): void {
  waiting.delete(turn);
  // The next one not before the system has taken this one away.
  if (shown.delete(turn)) setTimeout(() => waiting.forEach(ask));
}

const drawn = new Set<object>();
const watchers = new Set<() => void>();

/** Whether any sheet, menu or dialog of the app is there. */
export const isSheetOpen = (): boolean => drawn.size > 0;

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
  const around = useContext(Around);
  const [isShown, setShown] = useState(!isIos);
  const [turn] = useState(() => {
    const own: Turn = { inside: around, show: () => setShown(true) };
    own.inside = [...around, own];
    return own;
  });
  useEffect(() => {
    drawn.add(turn);
    watchers.forEach((notify) => notify());
    return () => {
      drawn.delete(turn);
      watchers.forEach((notify) => notify());
    };
  }, [turn]);
  useLayoutEffect(() => {
    if (!isIos) return undefined;
    ask(turn);
    return () => end(turn);
  }, [turn]);
  if (!isShown) return null;
  return (
    <Modal visible transparent animationType="none" statusBarTranslucent navigationBarTranslucent onRequestClose={onRequestClose}>
      <Around value={turn.inside}>{children}</Around>
    </Modal>
  );
}
