/** What the work gives, or null when that takes longer than `timeoutMs`, in milliseconds. */
export function withTimeout<T>(task: Promise<T>, timeoutMs: number): Promise<T | null> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<null>((resolve) => {
    timer = setTimeout(() => resolve(null), timeoutMs);
  });
  return Promise.race([task, late]).finally(() => clearTimeout(timer));
}
