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
   * Becomes true when a song is started in any `Player`, and stays true if the song is paused. Setting this to false pauses
   * the songs of all `Player` components, but not the song of `sharedSound`.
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
