const SET_SEARCH_QUERY = 'SET_SEARCH_QUERY';
const SET_CURRENT_TAB = 'SET_CURRENT_TAB';
const SET_RECENT_SEARCH = 'SET_RECENT_SEARCH';
const SET_ACTIVITY_FILTER = 'SET_ACTIVITY_FILTER';
const SET_SEARCHING_STATE = 'SET_SEARCHING_STATE';
const SET_PEOPLE_FILTER = 'SET_PEOPLE_FILTER';
const SET_FILTER_POSITION = 'SET_FILTER_POSITION';

export interface PeopleFilters {
  readonly city_name: string;
  readonly job_title: string;
  readonly interest_name: string;
}

interface Position {
  readonly x: number;
  readonly y: number;
}

export interface SearchState {
  readonly query: string;
  /** The type of the selected tab, for example "people", or null if no tab is selected. */
  readonly currentTab: string | null;
  /** The latest searches, newest first. */
  readonly recents: readonly string[];
  /** The id of the section to which the results are limited, or null if all sections are shown. */
  readonly activityFilter: string | null;
  /** True while a search request is running. */
  readonly isSearching: boolean;
  readonly peopleFilters: PeopleFilters;
  /** The position of the filter that was pressed last. The row of filters scrolls to it. Only `activity` is used. */
  readonly filterPosition: { readonly people: Position; readonly activity: Position };
}

export const searchActions = {
  setQuery: (response: string) => ({ type: SET_SEARCH_QUERY, response }) as const,
  setCurrentTab: (response: string | null) => ({ type: SET_CURRENT_TAB, response }) as const,
  setRecentSearch: (response: readonly string[]) => ({ type: SET_RECENT_SEARCH, response }) as const,
  setActivityFilter: (response: string | null) => ({ type: SET_ACTIVITY_FILTER, response }) as const,
  setSearchingState: (response: boolean) => ({ type: SET_SEARCHING_STATE, response }) as const,
  setPeopleFilter: (response: Partial<PeopleFilters>) => ({ type: SET_PEOPLE_FILTER, response }) as const,
  setFilterPosition: (response: { key: keyof SearchState['filterPosition']; value: Position }) =>
    ({ type: SET_FILTER_POSITION, response }) as const,
};

type SearchAction = ReturnType<(typeof searchActions)[keyof typeof searchActions]>;

const initialState: SearchState = {
  query: '',
  currentTab: null,
  recents: [],
  activityFilter: null,
  isSearching: false,
  peopleFilters: { city_name: '', job_title: '', interest_name: '' },
  filterPosition: { people: { x: 0, y: 0 }, activity: { x: 0, y: 0 } },
};

export function searchReducer(state = initialState, action: SearchAction): SearchState {
  switch (action.type) {
    case SET_SEARCH_QUERY:
      return { ...state, query: action.response };
    case SET_CURRENT_TAB:
      return { ...state, currentTab: action.response };
    case SET_RECENT_SEARCH:
      return { ...state, recents: action.response };
    case SET_ACTIVITY_FILTER:
      return { ...state, activityFilter: action.response };
    case SET_SEARCHING_STATE:
      return { ...state, isSearching: action.response };
    case SET_PEOPLE_FILTER:
      return { ...state, peopleFilters: { ...state.peopleFilters, ...action.response } };
    case SET_FILTER_POSITION:
      return { ...state, filterPosition: { ...state.filterPosition, [action.response.key]: action.response.value } };
    default:
      return state;
  }
}
