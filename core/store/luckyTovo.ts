import type { LuckyTovoHome } from '@/core/api/records/luckyTovo';

import type { ActionOf } from './action';

const SET_LUCKY_TOVO_LV1 = 'SET_LUCKY_TOVO_LV1';
export const luckyTovoTypes = { SET_LUCKY_TOVO_LV1 } as const;

/** The latest loaded data of the member's points programme. */
interface LuckyTovoState {
  /** null before the first load. */
  readonly result: LuckyTovoHome | null;
  /** True after the first load. Screens don't use this value, but check whether `result` is null. */
  readonly isLoaded: boolean;
}

export const luckyTovoDispatcher = {
  setData: (response: Partial<LuckyTovoState>) => ({ type: SET_LUCKY_TOVO_LV1, response }) as const,
};

const initialState: LuckyTovoState = { result: null, isLoaded: false };

export function luckyTovoReducer(state = initialState, action: ActionOf<typeof luckyTovoDispatcher>): LuckyTovoState {
  return action.type === SET_LUCKY_TOVO_LV1 ? { ...state, ...action.response } : state;
}
