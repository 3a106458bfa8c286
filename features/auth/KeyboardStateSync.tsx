import { useEffect } from 'react';

import { onKeyboard } from '@/core/platform/keyboard';
import { helperDispatcher } from '@/core/store/helper';
import { appStore } from '@/core/store/store';

const report = (isVisible: boolean) => () => void appStore.dispatch(helperDispatcher.keyboardVisible(isVisible));

/** While this component is mounted, keeps `helper.keyboard.visible` in the Redux store up to date. */
export function KeyboardStateSync() {
  useEffect(() => {
    const unsubscribe = onKeyboard({ show: report(true), hide: report(false) });
    return () => {
      unsubscribe();
      report(false)();
    };
  }, []);
  return null;
}
