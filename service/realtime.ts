import { isFields, readFields, readJson, readText } from '@/core/util/read';

import type { WebSocketConnection, WebSocketEvents } from './http/webSocket';
import { withOrigin } from './origin';

/** If the app receives nothing for this number of seconds, its Pusher library sends a ping to check the connection. */
const ACTIVITY_TIMEOUT_S = 120;

interface Client {
  connection: WebSocketConnection;
  channels: Set<string>;
}

/** Simulates the service for live events: Pusher's protocol 7, with public channels only. */
export class Realtime {
  readonly _clients = new Set<Client>();
  _lastId = 0;

  /**
   * Adds a client. `open` must accept the client's WebSocket connection. It must call `events.message` for each message, and
   * `events.close` when the connection closes.
   */
  connect(open: (events: WebSocketEvents) => WebSocketConnection): void {
    const client: Client = {
      channels: new Set(),
      connection: open({
        message: (data) => this._take(client, data.toString('utf8')),
        close: () => this._clients.delete(client),
      }),
    };
    this._clients.add(client);
    this._lastId += 1;
    this._send(client, 'pusher:connection_established', {
      socket_id: `4000.${this._lastId}`,
      activity_timeout: ACTIVITY_TIMEOUT_S,
    });
  }

  emit(channel: string, event: string, data: unknown): void {
    for (const client of this._clients) {
      if (client.channels.has(channel)) this._send(client, event, data, channel);
    }
  }

  close(): void {
    for (const { connection } of this._clients) connection.close();
  }

  _take(client: Client, text: string): void {
    const message = readFields(readJson(text));
    const data = readFields(readJson(message.data));
    const channel = readText(data.channel);
    if (message.event === 'pusher:ping') {
      this._send(client, 'pusher:pong', {});
    } else if (message.event === 'pusher:subscribe') {
      client.channels.add(channel);
      this._send(client, 'pusher_internal:subscription_succeeded', {}, channel);
    } else if (message.event === 'pusher:unsubscribe') {
      client.channels.delete(channel);
    }
  }

  /** Sends an event. In Pusher's protocol, the event's data is a JSON text inside the JSON message. */
  _send(client: Client, event: string, data: unknown, channel?: string): void {
    const text = isFields(data) || Array.isArray(data) ? JSON.stringify(data) : data;
    const message = JSON.stringify({ event, ...(channel !== undefined && { channel }), data: text ?? '{}' });
    client.connection.send(withOrigin(message, client.connection.request));
  }
}
