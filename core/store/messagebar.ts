const SET_CLEAR_BLUE_MESSAGE = 'SET_CLEAR_BLUE_MESSAGE';

export const setClearBlueMessage = (response: string | null) => ({ type: SET_CLEAR_BLUE_MESSAGE, response }) as const;

interface MessagebarState {
  /** The text in the blue bar that confirms a success. The bar is hidden if this is null. */
  readonly messageClearBlue: string | null;
}

const initialState: MessagebarState = { messageClearBlue: null };

export function messagebarReducer(state = initialState, action: ReturnType<typeof setClearBlueMessage>): MessagebarState {
  return action.type === SET_CLEAR_BLUE_MESSAGE ? { messageClearBlue: action.response } : state;
}
