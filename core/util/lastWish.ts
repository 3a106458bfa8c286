interface Running {
  /** What the service holds, as far as we know. */
  held: boolean;
  wanted: boolean;
  isRefused: boolean;
}

export interface Wish {
  /** What showed before the press. */
  isOn: boolean;
  wanted: boolean;
  show: (isOn: boolean) => void;
  /** Sends the change and tells whether it was accepted. */
  send: (wanted: boolean) => Promise<boolean>;
}

async function settle(running: Running, { show, send }: Wish): Promise<void> {
  while (running.wanted !== running.held) {
    const { wanted } = running;
    const isAccepted = await send(wanted).catch(() => false);
    if (isAccepted) {
      running.held = wanted;
    } else {
      running.isRefused = true;
      running.wanted = running.held;
    }
  }
  show(running.held);
}

/**
 * For what a press turns on and off, a like for example. Every press shows at once, but only one request of a key runs
 * at a time, because the service takes each like as "the other way round". What was wanted last is sent when the
 * request before has ended; after a refusal, what the service holds shows again.
 */
export function createLastWish() {
  const all = new Map<string, { running: Running; end: Promise<void> }>();

  /** Gives false when the service refused or didn't answer. */
  return async (key: string, wish: Wish): Promise<boolean> => {
    wish.show(wish.wanted);
    let current = all.get(key);
    if (current) {
      current.running.wanted = wish.wanted;
    } else {
      const running: Running = { held: wish.isOn, wanted: wish.wanted, isRefused: false };
      current = { running, end: settle(running, wish).finally(() => all.delete(key)) };
      all.set(key, current);
    }
    await current.end;
    return !current.running.isRefused;
  };
}
