import { onMemberSwitch } from './switchMember';

/** So many answers of one kind are remembered. */
const MAX_ENTRIES = 100;

/** Loads each thing once while the app runs; what couldn't be loaded is asked for again. */
class MemoryCache<V> {
  private entries = new Map<string, V>();
  private running = new Map<string, Promise<V>>();
  private readonly shouldCache: (response: V) => boolean;
  /** Counts how often all was forgotten. */
  generation = 0;

  constructor(shouldCache: (response: V) => boolean) {
    this.shouldCache = shouldCache;
    onMemberSwitch(this.clear);
  }

  clear = (): void => {
    // New maps, so that late answers go into the old ones.
    this.entries = new Map();
    this.running = new Map();
    this.generation += 1;
  };

  /** At once: what comes back to the screen keeps its height with it. */
  get = (key: string): V | undefined => this.entries.get(key);

  async load(key: string, fetchEntry: () => Promise<V>): Promise<V> {
    const { entries, running } = this;
    const before = entries.get(key) ?? running.get(key);
    if (before !== undefined) return before;
    const request = fetchEntry();
    running.set(key, request);
    try {
      const response = await request;
      if (this.shouldCache(response)) entries.set(key, response);
      const [oldest] = entries.keys();
      if (entries.size > MAX_ENTRIES && oldest !== undefined) entries.delete(oldest);
      return response;
    } finally {
      running.delete(key);
    }
  }
}

export type { MemoryCache };

export const createMemoryCache = <V>(shouldCache: (response: V) => boolean = () => true): MemoryCache<V> => new MemoryCache(shouldCache);
