import { AppConfig, localService } from './appConfig';

type Client = typeof import('@amplitude/analytics-react-native');

let starting: Promise<Client | null> | undefined;

async function start(key: string): Promise<Client | null> {
  if (!key && !AppConfig.analyticsUrl) return null;
  const client = await import('@amplitude/analytics-react-native');
  const options = {
    serverUrl: AppConfig.analyticsUrl || undefined,
    // The vendor's settings for this key; the local service has none.
    remoteConfig: { fetchRemoteConfig: !localService },
  };
  await client.init(key || 'local', undefined, options).promise;
  return client;
}

function whenStarted(task: (client: Client) => void): void {
  starting?.then((client) => client && task(client)).catch(() => undefined);
}

/** Starts the client with the first call; later ones wait for the same start. */
export async function initialize(key: string): Promise<void> {
  starting ??= start(key);
  await starting;
}

/** Without an id the events belong to nobody from now on. */
export function setUser(id = ''): void {
  whenStarted((client) => client.setUserId(id || undefined));
}

export function logEvent(name: string, properties?: Record<string, unknown>): void {
  whenStarted((client) => client.track(name, properties));
}
