import { onMemberSwitch } from './switchMember';

/** If the cache contains more entries, the oldest one is removed. */
const MAX_ENTRIES = 100;

/**
 * Loads the value for each key only once while the app is running. If loading fails, the next call tries again. The cache is
 * cleared when the member signs out or another member signs in.
 */
class MemoryCache<V> {
  _entries = new Map<string, V>();
  _running = new Map<string, Promise<V>>();
  readonly _shouldCache: (response: V) => boolean;
  /** Increases each time the cache is cleared. When this number changes, components load their data again. */
  generation = 0;

  constructor(shouldCache: (response: V) => boolean) {
    this._shouldCache = shouldCache;
    onMemberSwitch(this.clear);
  }

  clear = (): void => {
    // Create new maps instead of clearing the existing ones. Requests that were sent earlier may still be running, and must
    // not add their outdated results to the empty cache.
    this._entries = new Map();
    this._running = new Map();
    this.generation += 1;
  };

  /**
   * Returns the cached value without a promise. So a row that is rendered again shows its content immediately. If it had to
   * wait for a promise, the height of the row would change.
   */
  get = (key: string): V | undefined => this._entries.get(key);

  async load(key: string, fetchEntry: () => Promise<V>): Promise<V> {
    const { _entries: entries, _running: running } = this;
    const before = entries.get(key) ?? running.get(key);
    if (before !== undefined) return before;
    const request = fetchEntry();
    running.set(key, request);
    try {
      const response = await request;
      if (this._shouldCache(response)) entries.set(key, response);
      const [oldest] = entries.keys();
      if (entries.size > MAX_ENTRIES && oldest !== undefined) entries.delete(oldest);
      return response;
    } finally {
      running.delete(key);
    }
  }
}

export type { MemoryCache };

export const createMemoryCache = <V>(shouldCache: (response: V) => boolean = () => true): MemoryCache<V> =>
  new MemoryCache(shouldCache);
