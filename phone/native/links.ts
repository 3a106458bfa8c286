import { setTimeout as pause } from 'node:timers/promises';

import type { System } from '../system';
import { eventEmitterMethods } from './moduleDefaults';

const OPENED = 'RNBranch.initSessionSuccess';

/**
 * react-native-branch: RNBranchModule.java, RNBranch.m, RNBranchEventEmitter.m. The link service says what a link means at the worst
 * moment: just after the app has asked for it. On iOS `plugins/withBranch.js` lets it wait until the app says that it is there.
 */
export function linkModules(phone: System) {
  let isAwaited = phone.isAndroid;
  let isHeard = phone.isAndroid;
  let waiting: string | undefined;
  let answer: object | null = null;

  const tell = () => {
    if (!waiting || !isAwaited) return;
    const uri = 'https://velumo.app.link/abc';
    answer = { params: { '+clicked_branch_link': true, '$deeplink_path': waiting, '~referring_link': uri }, error: null, uri };
    waiting = undefined;
    if (isHeard) phone.emit(OPENED, answer);
  };
  const constants = {
    INIT_SESSION_START: 'RNBranch.initSessionStart', INIT_SESSION_SUCCESS: OPENED, INIT_SESSION_ERROR: 'RNBranch.initSessionError',
  };
  return {
    openLink(path: string) {
      waiting = path;
      if (phone.isReady) tell();
    },
    modules: {
      RNBranch: {
        ...constants,
        notifyNativeToInit: () => void (isAwaited = true),
        redeemInitSessionResult: () =>
          phone.promise(async () => {
            const known = answer;
            tell();
            await pause(20);
            return known;
          }),
      },
      RNBranchEventEmitter: phone.isAndroid ? null : { ...eventEmitterMethods, addListener: () => void (isHeard = true) },
    },
  };
}
