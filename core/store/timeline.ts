import type { Id } from '@/core/util/read';

import type { ActionOf } from './action';

const NEED_RELOAD_FEEDS = 'NEED_RELOAD_FEEDS';
const SET_TOPIC_ID = 'SET_TOPIC_ID';
const SET_TIMELINE_SCROLL_DIRECTION = 'SET_TIMELINE_SCROLL_DIRECTION';
export const timelineTypes = { NEED_RELOAD_FEEDS, SET_TOPIC_ID, SET_TIMELINE_SCROLL_DIRECTION } as const;

type ScrollDirection = 'top' | 'bottom';

export const timelineDispatcher = {
  shouldReloadFeed: (response: boolean) => ({ type: NEED_RELOAD_FEEDS, response }) as const,
  setTopicId: (response: Id | null) => ({ type: SET_TOPIC_ID, response }) as const,
  setScrollDirection: (response: ScrollDirection) => ({ type: SET_TIMELINE_SCROLL_DIRECTION, response }) as const,
};

interface TimelineState {
  /**
   * True after the viewer has sent a post. When the timeline is shown the next time, it scrolls to the top, where the new post
   * will appear.
   */
  readonly isNeedReload: boolean;
  /** At present, no screen reads or changes this value. */
  readonly scrollDirection: ScrollDirection | null;
  /** The topic to which the timeline should switch. The timeline then resets this to null. */
  readonly topicId: Id | null;
}

const initialState: TimelineState = { isNeedReload: false, scrollDirection: null, topicId: '10' };

export function timelineReducer(state = initialState, action: ActionOf<typeof timelineDispatcher>): TimelineState {
  switch (action.type) {
    case NEED_RELOAD_FEEDS:
      return { ...state, isNeedReload: action.response };
    case SET_TOPIC_ID:
      return { ...state, topicId: action.response };
    case SET_TIMELINE_SCROLL_DIRECTION:
      return { ...state, scrollDirection: action.response };
    default:
      return state;
  }
}
