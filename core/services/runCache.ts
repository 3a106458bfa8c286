import { onMemberChange } from './changeMember';

/** So many answers of one kind are remembered. */
const KEPT = 100;

/** Loads each thing once while the app runs; what couldn't be loaded is asked for again. */
class RunCache<V> {
  private known = new Map<string, V>();
  private running = new Map<string, Promise<V>>();
  private readonly isKept: (answer: V) => boolean;
  /** Counts how often all was forgotten. */
  turn = 0;

  constructor(isKept: (answer: V) => boolean) {
    this.isKept = isKept;
    onMemberChange(this.forget);
  }

  forget = (): void => {
    // New maps, so that late answers go into the old ones.
    this.known = new Map();
    this.running = new Map();
    this.turn += 1;
  };

  /** At once: what comes back to the screen keeps its height with it. */
  get = (key: string): V | undefined => this.known.get(key);

  async load(key: string, ask: () => Promise<V>): Promise<V> {
    const { known, running } = this;
    const before = known.get(key) ?? running.get(key);
    if (before !== undefined) return before;
    const asked = ask();
    running.set(key, asked);
    try {
      const answer = await asked;
      if (this.isKept(answer)) known.set(key, answer);
      const [oldest] = known.keys();
      if (known.size > KEPT && oldest !== undefined) known.delete(oldest);
      return answer;
    } finally {
      running.delete(key);
    }
  }
}

export type { RunCache };

export const runCache = <V>(isKept: (answer: V) => boolean = () => true): RunCache<V> => new RunCache(isKept);
