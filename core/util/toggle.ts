interface Toggled {
  /** The state that is shown before the press. */
  isOn: boolean;
  show: (isOn: boolean) => void;
  /** Sends the change. Resolves with false if the service refuses it or doesn't respond. */
  send: (isOn: boolean) => Promise<boolean>;
  /** Loads the state from the service. Resolves with `undefined` if it can't be loaded. */
  fetchState: () => Promise<boolean | undefined>;
}

/** The state that the member has chosen last, by key. Only contains the keys whose change is being sent. */
const choices = new Map<string, boolean>();

/**
 * Switches something on or off, for example a like, and shows the new state immediately. `key` identifies the record, for
 * example "post 3". Resolves with true after the service has made the change.
 *
 * The service doesn't accept "on" or "off": each request reverses its state. So only one request per key runs at a time. If the
 * member presses again in the meantime, the call that is already running also sends this change, and the new call resolves with
 * false. After a failed request, the state is loaded from the service, because the service may have made the change anyway.
 */
export async function toggle(key: string, { isOn, show, send, fetchState }: Toggled): Promise<boolean> {
  const isSending = choices.has(key);
  choices.set(key, !isOn);
  show(!isOn);
  if (isSending) return false;
  let serverState = isOn;
  let isAccepted = true;
  while (isAccepted && choices.get(key) !== serverState) {
    isAccepted = await send(!serverState);
    serverState = isAccepted ? !serverState : ((await fetchState()) ?? serverState);
  }
  choices.delete(key);
  show(serverState);
  return serverState !== isOn;
}
