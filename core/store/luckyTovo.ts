import type { LuckyTovoHome } from '@/core/api/records/luckyTovo';

import type { ActionOf } from './action';

const SET_LUCKY_TOVO_LV1 = 'SET_LUCKY_TOVO_LV1';
export const luckyTovoTypes = { SET_LUCKY_TOVO_LV1 } as const;

/** The member's points programme as it was last loaded. */
interface LuckyTovoState {
  /** Nothing before the first load. */
  readonly result: LuckyTovoHome | null;
  /** When the day ends on which `result` says whether the member has checked in. */
  readonly dayEnd: number;
  /** No screen reads it: `result` says so too. */
  readonly isLoaded: boolean;
}

export const luckyTovoDispatcher = {
  setData: (response: Partial<LuckyTovoState>) => ({ type: SET_LUCKY_TOVO_LV1, response }) as const,
};

const initialState: LuckyTovoState = { result: null, dayEnd: 0, isLoaded: false };

export function luckyTovoReducer(state = initialState, action: ActionOf<typeof luckyTovoDispatcher>): LuckyTovoState {
  return action.type === SET_LUCKY_TOVO_LV1 ? { ...state, ...action.response } : state;
}
