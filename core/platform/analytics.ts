import { AppConfig, localService } from './appConfig';

type Client = typeof import('@amplitude/analytics-react-native');

let starting: Promise<Client | null> | undefined;

async function start(key: string): Promise<Client | null> {
  if (!key && !AppConfig.analyticsUrl) return null;
  const client = await import('@amplitude/analytics-react-native');
  const options = {
    serverUrl: AppConfig.analyticsUrl || undefined,
    // By default, the client loads its settings from the vendor's server. Prevent this if the app uses the local service,
    // which replaces that server and has no such settings.
    remoteConfig: { fetchRemoteConfig: !localService },
  };
  await client.init(key || 'local', undefined, options).promise;
  return client;
}

function whenStarted(task: (client: Client) => void): void {
  starting?.then((client) => client && task(client)).catch(() => undefined);
}

/** Starts the analytics client. Further calls wait for the same start. */
export async function initialize(key: string): Promise<void> {
  starting ??= start(key);
  await starting;
}

/** Sets the id of the member to whom later events belong. Without an id, later events are anonymous. */
export function setUser(id = ''): void {
  whenStarted((client) => client.setUserId(id || undefined));
}

export function logEvent(name: string, properties?: Record<string, unknown>): void {
  whenStarted((client) => client.track(name, properties));
}
