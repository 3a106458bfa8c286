interface Running {
  /** The last known state on the service. */
  serverState: boolean;
  wanted: boolean;
  hasFailed: boolean;
}

export interface TogglePress {
  /** The state that was shown before the press. */
  isOn: boolean;
  wanted: boolean;
  show: (isOn: boolean) => void;
  /**
   * Called if the state on the service couldn't be loaded. Must remove the value that `show` has stored, because it may be
   * wrong. Otherwise, the app would still show this value after a later response with the correct one.
   */
  resetOptimistic?: () => void;
  /** Sends the change. Resolves with "none" if there was no response. */
  send: (wanted: boolean) => Promise<'accepted' | 'refused' | 'none'>;
  /** Loads the state from the service. Resolves with undefined if the state can't be loaded. */
  fetchState: () => Promise<boolean | undefined>;
}

/**
 * Creates a function for buttons that switch something on and off, for example a like. Each press is shown immediately.
 *
 * The service doesn't accept "on" or "off": each request reverses the state on the service. So only one request per key runs
 * at a time. After its response, another request is only sent if the state on the service isn't the one that the member has
 * chosen last. If the service refuses a request, the state on the service is shown again. If a response is lost, the state
 * is loaded from the service, and nothing more is sent until it has been loaded.
 */
export function createToggle() {
  const all = new Map<string, { running: Running; end: Promise<void> }>();
  /** The keys whose state on the service is unknown, because a response was lost and the state couldn't be loaded. */
  const unknownKeys = new Set<string>();

  async function settle(key: string, running: Running, { show, resetOptimistic, send, fetchState }: TogglePress): Promise<void> {
    const loadServerState = async () => {
      const serverState = await fetchState().catch(() => undefined);
      if (serverState === undefined) unknownKeys.add(key);
      else unknownKeys.delete(key);
      running.serverState = serverState ?? running.serverState;
    };
    if (unknownKeys.has(key)) await loadServerState();
    while (!unknownKeys.has(key) && running.wanted !== running.serverState) {
      const { wanted } = running;
      const outcome = await send(wanted).catch(() => 'none' as const);
      if (outcome === 'accepted') running.serverState = wanted;
      else if (outcome === 'none') await loadServerState();
      if (running.serverState === wanted) continue;
      running.hasFailed = true;
      running.wanted = running.serverState;
    }
    show(running.serverState);
    if (!unknownKeys.has(key)) return;
    running.hasFailed = true;
    resetOptimistic?.();
  }

  /**
   * Handles a press of the button. `key` identifies the record to change, for example a post by its id. Resolves with false
   * if the change failed, or if the state on the service is unknown.
   */
  return async (key: string, press: TogglePress): Promise<boolean> => {
    press.show(press.wanted);
    let current = all.get(key);
    if (current) {
      current.running.wanted = press.wanted;
    } else {
      const running: Running = { serverState: press.isOn, wanted: press.wanted, hasFailed: false };
      current = { running, end: settle(key, running, press).finally(() => all.delete(key)) };
      all.set(key, current);
    }
    await current.end;
    return !current.running.hasFailed;
  };
}
