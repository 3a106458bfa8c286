/**
 * Calls `onTick` with the remaining seconds: immediately, and then every second until 0. The seconds are calculated from the
 * current time, because timers stop while the phone sleeps or the app is in the background. Returns a function that stops
 * the countdown.
 */
export function startCountdown(seconds: number, onTick: (remainingSeconds: number) => void): () => void {
  const end = Date.now() + seconds * 1000;
  const tick = () => {
    const remaining = Math.max(0, Math.ceil((end - Date.now()) / 1000));
    onTick(remaining);
    if (remaining === 0) clearInterval(timer);
  };
  const timer = setInterval(tick, 1000);
  tick();
  return () => clearInterval(timer);
}
