import type { ExploreScreenData } from '@/core/api/records/exploreContent';

import type { ActionOf } from './action';

const SET_EXPLORE_SCREEN_DATA = 'SET_EXPLORE_SCREEN_DATA';
export const exploreTypes = { SET_EXPLORE_SCREEN_DATA } as const;

export const exploreDispatcher = {
  setExploreData: (response: Partial<ExploreScreenData>) => ({ type: SET_EXPLORE_SCREEN_DATA, response }) as const,
};

const initialState: ExploreScreenData = {
  categoryList: [],
  artistList: [],
  bandList: [],
  gamificationData: { title: '', subtitle: '' },
  velumeetList: [],
  videoList: [],
  velucastList: [],
  eventAuditionList: [],
  collaborationList: [],
  newsUpdateList: [],
  announcementList: [],
  isLoaded: false,
};

export function exploreReducer(state = initialState, action: ActionOf<typeof exploreDispatcher>): ExploreScreenData {
  return action.type === SET_EXPLORE_SCREEN_DATA ? { ...state, ...action.response } : state;
}
