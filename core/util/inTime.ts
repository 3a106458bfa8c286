/** What the work gives, or null when that takes longer than `patience`, in milliseconds. */
export const inTime = <T>(work: Promise<T>, patience: number): Promise<T | null> =>
  Promise.race([work, new Promise<null>((resolve) => setTimeout(() => resolve(null), patience))]);
