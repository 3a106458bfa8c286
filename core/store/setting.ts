import { KEY_COACHMARK_LEVEL } from '@/core/storage/keys';

import type { ActionOf } from './action';

const COACHMARK_LEVEL_SETTER = `${KEY_COACHMARK_LEVEL}_SETTER` as const;
const KEY_NETWORK_REDUCER = 'networkReducer';

export const NETWORK_ONLINE = 'networkOnline';
export const NETWORK_OFFLINE = 'networkOffline';
/**
 * The phone is online, but the service hasn't responded to a request. This state ends when the service responds again, or
 * when the phone's connection changes.
 */
export const NETWORK_BUSY = 'networkBusy';
type NetworkState = typeof NETWORK_ONLINE | typeof NETWORK_OFFLINE | typeof NETWORK_BUSY;

export const settingDispatcher = {
  setCoachmarkLevel: (coachmarkLevel: number) => ({ type: COACHMARK_LEVEL_SETTER, response: { coachmarkLevel } }) as const,
  setNetwork: (network: NetworkState) => ({ type: KEY_NETWORK_REDUCER, response: { network } }) as const,
};

interface SettingState {
  /** The progress of the introduction tour. No screen uses this value. */
  readonly coachmarkLevel: number;
  readonly network: NetworkState;
}

const initialState: SettingState = { coachmarkLevel: 0, network: NETWORK_ONLINE };

export function settingReducer(state = initialState, action: ActionOf<typeof settingDispatcher>): SettingState {
  switch (action.type) {
    case COACHMARK_LEVEL_SETTER:
      return { ...state, coachmarkLevel: action.response.coachmarkLevel };
    case KEY_NETWORK_REDUCER:
      return { ...state, network: action.response.network };
    default:
      return state;
  }
}
