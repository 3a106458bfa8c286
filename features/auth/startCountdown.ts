/**
 * Tells the seconds that are left, down to 0, beginning at once. It goes by the time of day: a phone that sleeps, or shows
 * the mailbox meanwhile, stops its timers. Gives what ends it.
 */
export function startCountdown(seconds: number, onTick: (left: number) => void): () => void {
  const end = Date.now() + seconds * 1000;
  const tick = () => {
    const left = Math.max(0, Math.ceil((end - Date.now()) / 1000));
    onTick(left);
    if (left === 0) clearInterval(timer);
  };
  const timer = setInterval(tick, 1000);
  tick();
  return () => clearInterval(timer);
}
