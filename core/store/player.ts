import type { ActionOf } from './action';

const PLAY = 'PLAY';
const STOP = 'STOP';
export const playerTypes = { PLAY, STOP } as const;

export const playerDispatcher = {
  playerPlay: () => ({ type: PLAY }) as const,
  playerStop: () => ({ type: STOP }) as const,
};

interface PlayerState {
  /** A player with a sound of its own is playing; each of them pauses when this turns false. */
  readonly isPlaying: boolean;
}

const initialState: PlayerState = { isPlaying: false };

export function playerReducer(state = initialState, action: ActionOf<typeof playerDispatcher>): PlayerState {
  switch (action.type) {
    case PLAY:
      return { isPlaying: true };
    case STOP:
      return { isPlaying: false };
    default:
      return state;
  }
}
