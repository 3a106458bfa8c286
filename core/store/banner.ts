import type { PopupBanner } from '@/core/api/records/popupBanner';

import type { ActionOf } from './action';

const BANNER_SETTER = 'BANNER_SETTER';
const BANNER_CLEAR = 'BANNER_CLEAR';
export const bannerTypes = { BANNER_SETTER, BANNER_CLEAR } as const;

export const bannerDispatcher = {
  setBanner: (response: PopupBanner) => ({ type: BANNER_SETTER, response }) as const,
  clearBanner: () => ({ type: BANNER_CLEAR }) as const,
};

interface BannerState {
  /** The banner that the explore tab shows. */
  readonly banner: PopupBanner | null;
}

const initialState: BannerState = { banner: null };

export function bannerReducer(state = initialState, action: ActionOf<typeof bannerDispatcher>): BannerState {
  switch (action.type) {
    case BANNER_SETTER:
      return { banner: action.response };
    case BANNER_CLEAR:
      return initialState;
    default:
      return state;
  }
}
