import type { ActionOf } from './action';

const PLAY = 'PLAY';
const STOP = 'STOP';
export const playerTypes = { PLAY, STOP } as const;

export const playerDispatcher = {
  playerPlay: () => ({ type: PLAY }) as const,
  playerStop: () => ({ type: STOP }) as const,
};

interface PlayerState {
  /**
   * True once a song has been started in any `Player`, even if the song was paused later. Setting this to false pauses the
   * songs of all these players. The song of `sharedSound` isn't affected.
   */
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
