import type { Channel, Options } from 'pusher-js';
import type Pusher from 'pusher-js';
import { AppState } from 'react-native';

import { onRetrySignal } from '@/core/util/retrySignal';
import { retryWithBackoff } from '@/core/util/retryWithBackoff';

import { AppConfig } from './appConfig';
import { ErrorReporter } from './errorReporter';

export const pusherConstant = { APP_KEY: AppConfig.pusherKey, APP_CLUSTER: 'ap1' } as const;

type Handler = (data: unknown) => void;

export interface RealtimeChannel {
  bind: (event: string, handler: Handler) => void;
  unbind: (event: string, handler: Handler) => void;
}

function options(): Options {
  if (!AppConfig.realtimeUrl) return { cluster: pusherConstant.APP_CLUSTER, forceTLS: true };
  const { hostname, port, protocol } = new URL(AppConfig.realtimeUrl);
  const isSecure = protocol === 'https:';
  return {
    cluster: pusherConstant.APP_CLUSTER,
    wsHost: hostname,
    wsPort: Number(port) || 80,
    wssPort: Number(port) || 443,
    forceTLS: isSecure,
    enabledTransports: [isSecure ? 'wss' : 'ws'],
    enableStats: false,
  };
}

/** On phones, `pusher-js` exports its client as `Pusher` and not as the default export. */
type Library = typeof import('pusher-js') & { Pusher?: typeof Pusher };

/** How long a phone waits for the response to a ping before it treats the connection as lost. */
const PONG_TIMEOUT_MS = 10_000;

/** A connection that breaks within this time counts as a failed attempt to connect. */
const MIN_STABLE_MS = 10_000;
const MAX_BACKOFF_MS = 60_000;

/**
 * Doubles the pause after each failed attempt to connect, and adds a random time to it. By default, `pusher-js` tries again
 * every second, and after an outage of the service, all phones would do so at the same time.
 */
function addBackoff(client: Pusher): void {
  let pause = 0;
  let since = 0;
  client.connection.bind('connecting_in', () => {
    pause = Date.now() - since > MIN_STABLE_MS ? 1000 : Math.min(2 * pause, MAX_BACKOFF_MS);
    // Right after this event, `pusher-js` starts a timer for its own retry. Wait until this timer has started, because
    // `disconnect` must stop it.
    setTimeout(() => {
      client.disconnect();
      setTimeout(
        () => {
          since = Date.now();
          client.connect();
        },
        pause * (1 + Math.random()),
      );
    });
  });
}

async function open(): Promise<Pusher> {
  // In browsers, `pusher-js` is downloaded here. If the download fails, retry it, because nothing else would start it later.
  const { default: BrowserClient, Pusher: PhoneClient } = await retryWithBackoff<Library>(
    () => import('pusher-js'),
    ErrorReporter.notify,
  );
  const client = PhoneClient
    ? new PhoneClient(pusherConstant.APP_KEY, { ...options(), pongTimeout: PONG_TIMEOUT_MS })
    : new BrowserClient(pusherConstant.APP_KEY, options());
  addBackoff(client);
  // When the device is online again, connect immediately, even during a pause of `addBackoff`.
  (PhoneClient ?? BrowserClient).Runtime.getNetwork().bind('online', () => client.connect());
  // The event "offline" makes `pusher-js` check the connection immediately, instead of only after two minutes without events.
  const checkConnection = () => PhoneClient?.Runtime.getNetwork().emit('offline');
  // The app sends this signal after each change of the phone's network. When an iPhone changes from Wi-Fi to mobile data, the
  // connection breaks unnoticed.
  onRetrySignal(checkConnection);
  AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    // The connection may have broken unnoticed while another app was in front.
    checkConnection();
    // If there is no connection, connect immediately, even during a pause of `addBackoff`.
    client.connect();
  });
  return client;
}

let connection: Promise<Pusher> | undefined;

/**
 * Returns the client for live events. The whole app uses the same client. Don't turn on the logging of `pusher-js`, because
 * it would write the key and all events to the console.
 */
function connect(): Promise<Pusher> {
  connection ??= open();
  return connection;
}

const channels = new Map<string, RealtimeChannel>();

/** Subscribes to a channel. If the app has already subscribed to it, returns the same channel object again. */
export function subscribeChannel(name: string): RealtimeChannel {
  const known = channels.get(name);
  if (known) return known;

  const handlers = new Map<string, Set<Handler>>();
  const channel: RealtimeChannel = {
    bind: (event, handler) => {
      handlers.set(event, (handlers.get(event) ?? new Set()).add(handler));
    },
    unbind: (event, handler) => {
      handlers.get(event)?.delete(handler);
    },
  };
  channels.set(name, channel);
  connect()
    .then((client) => {
      // Don't subscribe if `leaveChannel` was called while `pusher-js` was still loading.
      if (channels.get(name) !== channel) return;
      const remote: Channel = client.subscribe(name);
      remote.bind_global((event: string, data: unknown) => {
        if (channels.get(name) === channel) [...(handlers.get(event) ?? [])].forEach((handler) => handler(data));
      });
    })
    .catch((error: unknown) => ErrorReporter.notify(error));
  return channel;
}

/** Unsubscribes from a channel and removes all its handlers. */
export function leaveChannel(name: string): void {
  if (!channels.delete(name)) return;
  connection?.then((client) => !channels.has(name) && client.unsubscribe(name)).catch(() => undefined);
}
