let pauseCurrentPlayer: (() => void) | undefined;

/** Of all the app's sounds only the one that was started last plays. Each says here how it is silenced. */
export function takeAudioFocus(pause: () => void): void {
  if (pauseCurrentPlayer !== pause) pauseCurrentPlayer?.();
  pauseCurrentPlayer = pause;
}

/** For what brings a sound of its own, such as a video site's player. */
export function pauseAllAudio(): void {
  pauseCurrentPlayer?.();
  pauseCurrentPlayer = undefined;
}
