/**
 * Resolves with the result of the task, or with null if the task takes longer than `timeoutMs`. The task isn't cancelled.
 */
export function withTimeout<T>(task: Promise<T>, timeoutMs: number): Promise<T | null> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<null>((resolve) => {
    timer = setTimeout(() => resolve(null), timeoutMs);
  });
  return Promise.race([task, late]).finally(() => clearTimeout(timer));
}
