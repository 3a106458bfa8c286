import type { Channel, Options } from 'pusher-js';
import type Pusher from 'pusher-js';
import { AppState } from 'react-native';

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

/** The build for phones gives its client by name. */
type Library = typeof import('pusher-js') & { Pusher?: typeof Pusher };

/** How long a phone waits for the answer whether its connection still holds, in milliseconds. */
const PONG_TIMEOUT_MS = 10_000;

/** In milliseconds. A connection that breaks off sooner never really stood. */
const MIN_STABLE_MS = 10_000;
const MAX_BACKOFF_MS = 60_000;

/** By itself the library tries again after a second, for ever: all phones at once, also where no connection holds. */
function addBackoff(client: Pusher): void {
  let pause = 0;
  let since = 0;
  client.connection.bind('connecting_in', () => {
    pause = Date.now() - since > MIN_STABLE_MS ? 1000 : Math.min(2 * pause, MAX_BACKOFF_MS);
    // A moment later, since only then it has set the timer that this ends.
    setTimeout(() => {
      client.disconnect();
      setTimeout(() => {
        since = Date.now();
        client.connect();
      }, pause * (1 + Math.random()));
    });
  });
}

async function open(): Promise<Pusher> {
  // In a browser its file may not arrive, and nobody else would ask for it again.
  const { default: BrowserClient, Pusher: PhoneClient } = await retryWithBackoff<Library>(() => import('pusher-js'), ErrorReporter.notify);
  const client = PhoneClient
    ? new PhoneClient(pusherConstant.APP_KEY, { ...options(), pongTimeout: PONG_TIMEOUT_MS })
    : new BrowserClient(pusherConstant.APP_KEY, options());
  addBackoff(client);
  // The library itself reconnects only if it is connecting at that moment, not during a pause of `addBackoff`.
  (PhoneClient ?? BrowserClient).Runtime.getNetwork().bind('online', () => client.connect());
  AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    // Connections break without a word while another app is in front. By itself the library asks after two minutes of
    // silence; told of a gap in the network, it does so at once.
    PhoneClient?.Runtime.getNetwork().emit('offline');
    // Nobody who comes back waits for the end of a pause.
    client.connect();
  });
  return client;
}

let connection: Promise<Pusher> | undefined;

/** One connection for the whole run. The library's logging stays off, so its key and events reach no console. */
function connect(): Promise<Pusher> {
  connection ??= open();
  return connection;
}

const channels = new Map<string, RealtimeChannel>();

/** Subscribing to a channel again gives the same channel. */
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
      // Left while the library was still loading.
      if (channels.get(name) !== channel) return;
      const remote: Channel = client.subscribe(name);
      remote.bind_global((event: string, data: unknown) => {
        if (channels.get(name) === channel) [...(handlers.get(event) ?? [])].forEach((handler) => handler(data));
      });
    })
    .catch((error: unknown) => ErrorReporter.notify(error));
  return channel;
}

/** Leaves a channel with every handler that anyone has bound to it. */
export function leaveChannel(name: string): void {
  if (!channels.delete(name)) return;
  connection?.then((client) => !channels.has(name) && client.unsubscribe(name)).catch(() => undefined);
}
