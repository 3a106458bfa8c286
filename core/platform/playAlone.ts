let silencePlaying: (() => void) | undefined;

/** Of all the app's sounds only the one that was started last plays. Each says here how it is silenced. */
export function playAlone(silence: () => void): void {
  if (silencePlaying !== silence) silencePlaying?.();
  silencePlaying = silence;
}

/** For what brings a sound of its own, such as a video site's player. */
export function silenceSounds(): void {
  silencePlaying?.();
  silencePlaying = undefined;
}
