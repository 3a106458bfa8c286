import { AppConfig, localService } from './appConfig';

type Client = typeof import('@amplitude/analytics-react-native');

let starting: Promise<Client | null> | undefined;

async function start(): Promise<Client | null> {
  const { amplitudeKey: key, analyticsUrl } = AppConfig;
  if (!key && !analyticsUrl) return null;
  const client = await import('@amplitude/analytics-react-native');
  const options = {
    serverUrl: analyticsUrl || undefined,
    // By default, the client loads its settings from the vendor's server. Prevent this if the app uses the local service,
    // which replaces that server and has no such settings.
    remoteConfig: { fetchRemoteConfig: !localService },
  };
  await client.init(key || 'local', undefined, options).promise;
  return client;
}

/**
 * Calls `task` with the analytics client as soon as the client has started. Screens never wait for analytics, and errors are
 * ignored.
 */
function whenStarted(task: (client: Client) => void): void {
  starting ??= start();
  starting.then((client) => client && task(client)).catch(() => undefined);
}

/** Sets the id of the member to whom later events belong. Without an id, later events are anonymous. */
export function setUser(id = ''): void {
  whenStarted((client) => client.setUserId(id || undefined));
}

export function logEvent(name: string, properties?: Record<string, unknown>): void {
  whenStarted((client) => client.track(name, properties));
}
