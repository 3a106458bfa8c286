import type { ActionOf } from './action';

const PLAY = 'PLAY';
const STOP = 'STOP';
export const playerTypes = { PLAY, STOP } as const;

export const playerDispatcher = {
  playerPlay: () => ({ type: PLAY }) as const,
  playerStop: () => ({ type: STOP }) as const,
};

interface PlayerState {
  /** True while any player with its own audio is playing. Setting it to false pauses all of them. */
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
