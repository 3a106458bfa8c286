import type { IncomingMessage } from 'node:http';

import type { WebSocket } from 'ws';

import { isFields, readFields, readJson, readText } from '@/core/util/read';

import { withOrigin } from './origin';

/** If the app receives nothing for this number of seconds, its Pusher library sends a ping to check the connection. */
const ACTIVITY_TIMEOUT_S = 120;

interface Client {
  socket: WebSocket;
  /** The HTTP request that opened the connection. */
  request: IncomingMessage;
  channels: Set<string>;
}

/** Simulates the service for live events: Pusher's protocol 7, with public channels only. */
export class Realtime {
  readonly _clients = new Set<Client>();
  _lastId = 0;

  connect(socket: WebSocket, request: IncomingMessage): void {
    const client: Client = { socket, request, channels: new Set() };
    socket.on('message', (data) => this._take(client, String(data)));
    socket.on('close', () => this._clients.delete(client));
    // Without this listener, an invalid message would end the service. The connection closes by itself.
    socket.on('error', () => undefined);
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
    client.socket.send(withOrigin(message, client.request));
  }
}
