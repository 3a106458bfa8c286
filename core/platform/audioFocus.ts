let pauseCurrentPlayer: (() => void) | undefined;

/**
 * Call this when a player starts. Pauses the player that has been playing, so that only one plays at a time. `pause` must
 * pause the new player, and is called when another one starts.
 */
export function takeAudioFocus(pause: () => void): void {
  if (pauseCurrentPlayer !== pause) pauseCurrentPlayer?.();
  pauseCurrentPlayer = pause;
}

/** Call this before showing content with its own audio, such as an embedded YouTube player. */
export function pauseAllAudio(): void {
  pauseCurrentPlayer?.();
  pauseCurrentPlayer = undefined;
}
