import type { ChatRoom } from '@/core/api/records/chatRecords';

import type { ActionOf } from './action';

export const SET_MESSAGE = 'SET_MESSAGE';
export const GET_MESSAGE_UNREAD = 'GET_MESSAGE_UNREAD';
export const messageTypes = { SET_MESSAGE, GET_MESSAGE_UNREAD } as const;

export const messageDispatcher = {
  setMessage: (response: readonly ChatRoom[]) => ({ type: SET_MESSAGE, response }) as const,
  setUnreadMessage: (response: number) => ({ type: GET_MESSAGE_UNREAD, response }) as const,
};

interface MessageState {
  /** The chat rooms in the chat list. */
  readonly message: readonly ChatRoom[];
  /** Number of messages that have arrived since the member last opened the chat list. */
  readonly newMessageCount: number;
}

const initialState: MessageState = { message: [], newMessageCount: 0 };

export function messageReducer(state = initialState, action: ActionOf<typeof messageDispatcher>): MessageState {
  switch (action.type) {
    case SET_MESSAGE:
      return { ...state, message: action.response };
    case GET_MESSAGE_UNREAD:
      return { ...state, newMessageCount: action.response };
    default:
      return state;
  }
}
