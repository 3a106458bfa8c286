import { setTimeout as pause } from 'node:timers/promises';

import type { System } from '../system';

import { eventEmitterMethods } from './moduleDefaults';

const OPENED = 'RNBranch.initSessionSuccess';

/**
 * Simulates react-native-branch: RNBranchModule.java, RNBranch.m and RNBranchEventEmitter.m.
 *
 * If a link starts the app, the app's first request for this link resolves with `null`. The app receives the link only as an
 * event, shortly before this response. This is the most difficult case for the app. On iOS, the event isn't sent until the
 * app has called `notifyNativeToInit` (see `plugins/withBranch.js`).
 */
export function linkModules(phone: System) {
  let isAwaited = phone.isAndroid;
  let isListening = phone.isAndroid;
  let waiting: string | undefined;
  let result: object | null = null;

  const report = () => {
    if (!waiting || !isAwaited) return;
    const uri = 'https://velumo.app.link/abc';
    result = { params: { '+clicked_branch_link': true, $deeplink_path: waiting, '~referring_link': uri }, error: null, uri };
    waiting = undefined;
    if (isListening) phone.emit(OPENED, result);
  };
  const constants = {
    INIT_SESSION_START: 'RNBranch.initSessionStart',
    INIT_SESSION_SUCCESS: OPENED,
    INIT_SESSION_ERROR: 'RNBranch.initSessionError',
  };
  return {
    openLink(path: string) {
      waiting = path;
      if (phone.isReady) report();
    },
    modules: {
      RNBranch: {
        ...constants,
        notifyNativeToInit: () => void (isAwaited = true),
        redeemInitSessionResult: () =>
          phone.promise(async () => {
            const known = result;
            report();
            await pause(20);
            return known;
          }),
      },
      RNBranchEventEmitter: phone.isAndroid ? null : { ...eventEmitterMethods, addListener: () => void (isListening = true) },
    },
  };
}
