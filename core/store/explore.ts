import type { Fields } from '@/core/util/read';
import type { ActionOf } from './action';

export const SET_EXPLORE_SCREEN_DATA = 'SET_EXPLORE_SCREEN_DATA';
export const exploreTypes = { SET_EXPLORE_SCREEN_DATA } as const;

/** The sections of the explore tab as they were last loaded. */
export interface ExploreScreenData {
  readonly announcementList: readonly Fields[];
  readonly categoryList: readonly Fields[];
  readonly artistList: readonly Fields[];
  readonly bandList: readonly Fields[];
  readonly velumeetList: readonly Fields[];
  readonly videoList: readonly Fields[];
  readonly velucastList: readonly Fields[];
  readonly eventAuditionList: readonly Fields[];
  readonly collaborationList: readonly Fields[];
  readonly newsUpdateList: readonly Fields[];
  readonly gamificationData: Fields;
  readonly isLoaded: boolean;
}

export const exploreDispatcher = {
  setExploreData: (response: Partial<ExploreScreenData>) => ({ type: SET_EXPLORE_SCREEN_DATA, response }) as const,
};

const initialState: ExploreScreenData = {
  announcementList: [],
  categoryList: [],
  artistList: [],
  bandList: [],
  velumeetList: [],
  videoList: [],
  velucastList: [],
  eventAuditionList: [],
  collaborationList: [],
  newsUpdateList: [],
  gamificationData: {},
  isLoaded: false,
};

export function exploreReducer(state = initialState, action: ActionOf<typeof exploreDispatcher>): ExploreScreenData {
  return action.type === SET_EXPLORE_SCREEN_DATA ? { ...state, ...action.response } : state;
}
