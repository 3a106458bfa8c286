let pausePlaying: (() => void) | undefined;

/** Of all the app's sounds only the one that was started last plays. Each says here how it is paused. */
export function playAlone(pause: () => void): void {
  if (pausePlaying !== pause) pausePlaying?.();
  pausePlaying = pause;
}

/** For what brings a sound of its own, such as a video site's player. */
export function pauseSounds(): void {
  pausePlaying?.();
  pausePlaying = undefined;
}
