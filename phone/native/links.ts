import { setTimeout as pause } from 'node:timers/promises';

import type { System } from '../system';

import { eventEmitterMethods } from './moduleDefaults';

const OPENED = 'RNBranch.initSessionSuccess';

/**
 * Simulates react-native-branch: RNBranchModule.java, RNBranch.m and RNBranchEventEmitter.m.
 *
 * If a link starts the app, this simulation uses the order that is most difficult for the app. First, the app receives the
 * link as an event. Shortly afterwards, the app's request for the link resolves with `null`. On iOS, the event isn't sent
 * until the app has called `notifyNativeToInit` (see `plugins/withBranch.js`).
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
    /** Call this when the member leaves the app. When they return, Branch starts a new session, and forgets the old link. */
    endSession() {
      if (!isAwaited) return;
      waiting = undefined;
      result = { params: { '+clicked_branch_link': false }, error: null, uri: null };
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
