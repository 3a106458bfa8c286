import { KEY_COACHMARK_LEVEL } from '@/core/storage/keys';

import type { ActionOf } from './action';

const COACHMARK_LEVEL_SETTER = `${KEY_COACHMARK_LEVEL}_SETTER` as const;
const KEY_NETWORK_REDUCER = 'networkReducer';

export const NETWORK_ONLINE = 'networkOnline';
export const NETWORK_OFFLINE = 'networkOffline';
type NetworkState = typeof NETWORK_ONLINE | typeof NETWORK_OFFLINE;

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
