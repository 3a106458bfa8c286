interface Running {
  /** What the service holds, as far as we know. */
  serverState: boolean;
  wanted: boolean;
  isRefused: boolean;
}

export interface Press {
  /** What showed before the press. */
  isOn: boolean;
  wanted: boolean;
  show: (isOn: boolean) => void;
  /** When nobody could tell what the service holds: newer records will. */
  resetOptimistic?: () => void;
  /** Sends the change and tells whether it was accepted; nothing when no answer came. */
  send: (wanted: boolean) => Promise<boolean | undefined>;
  /** What the service holds; nothing when it doesn't tell. */
  fetchState: () => Promise<boolean | undefined>;
}

/**
 * For what a press turns on and off, a like for example. Every press shows at once, but only one request of a key runs
 * at a time, because the service takes each like as "the other way round". What was wanted last is sent when the
 * request before has ended; after a refusal, what the service holds shows again. When an answer is lost, the record is
 * asked what became of the press, and until it has told, no other one is sent.
 */
export function createToggle() {
  const all = new Map<string, { running: Running; end: Promise<void> }>();
  /** Nobody has told yet what the service holds. */
  const unknownKeys = new Set<string>();

  async function settle(key: string, running: Running, { show, resetOptimistic, send, fetchState }: Press): Promise<void> {
    const learn = async () => {
      const serverState = await fetchState().catch(() => undefined);
      if (serverState === undefined) unknownKeys.add(key);
      else unknownKeys.delete(key);
      running.serverState = serverState ?? running.serverState;
    };
    if (unknownKeys.has(key)) await learn();
    while (!unknownKeys.has(key) && running.wanted !== running.serverState) {
      const { wanted } = running;
      const isAccepted = await send(wanted).catch(() => undefined);
      if (isAccepted) running.serverState = wanted;
      else if (isAccepted === undefined) await learn();
      if (running.serverState === wanted) continue;
      running.isRefused = true;
      running.wanted = running.serverState;
    }
    show(running.serverState);
    if (!unknownKeys.has(key)) return;
    running.isRefused = true;
    resetOptimistic?.();
  }

  /** Gives false when the service refused, or nobody can tell. */
  return async (key: string, press: Press): Promise<boolean> => {
    press.show(press.wanted);
    let current = all.get(key);
    if (current) {
      current.running.wanted = press.wanted;
    } else {
      const running: Running = { serverState: press.isOn, wanted: press.wanted, isRefused: false };
      current = { running, end: settle(key, running, press).finally(() => all.delete(key)) };
      all.set(key, current);
    }
    await current.end;
    return !current.running.isRefused;
  };
}
