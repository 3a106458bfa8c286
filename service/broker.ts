import type { WebSocketConnection, WebSocketEvents } from './http/webSocket';
import { withOrigin } from './origin';

const CONNECT = 1;
const CONNACK = 2;
const PUBLISH = 3;
const PUBACK = 4;
const SUBSCRIBE = 8;
const SUBACK = 9;
const UNSUBSCRIBE = 10;
const UNSUBACK = 11;
const PINGREQ = 12;
const PINGRESP = 13;

interface Client {
  connection: WebSocketConnection;
  received: Buffer;
  topics: Set<string>;
}

/** In a filter, "+" matches one level of a topic. A "#" at the end matches all levels that follow. */
function matchesTopic(filter: string, topic: string): boolean {
  const wanted = filter.split('/');
  const levels = topic.split('/');
  const isOpen = wanted.at(-1) === '#';
  if (isOpen ? levels.length < wanted.length - 1 : levels.length !== wanted.length) return false;
  return wanted.every((level, index) => level === '#' || level === '+' || level === levels[index]);
}

function packet(kind: number, body: Buffer): Buffer {
  const size: number[] = [];
  let rest = body.length;
  do {
    size.push((rest % 128) + (rest > 127 ? 128 : 0));
    rest = Math.floor(rest / 128);
  } while (rest > 0);
  return Buffer.concat([Buffer.from([kind << 4, ...size]), body]);
}

const text = (value: string): Buffer => {
  const bytes = Buffer.from(value);
  const size = Buffer.alloc(2);
  size.writeUInt16BE(bytes.length);
  return Buffer.concat([size, bytes]);
};

/** Simulates the message broker of the chat service: MQTT 3.1.1 over WebSockets. Each message is delivered at most once. */
export class Broker {
  readonly _clients = new Set<Client>();

  connect(open: (events: WebSocketEvents) => WebSocketConnection): void {
    const client: Client = {
      received: Buffer.alloc(0),
      topics: new Set(),
      connection: open({
        message: (data) => {
          client.received = Buffer.concat([client.received, data]);
          try {
            while (this._readPacket(client));
          } catch (error) {
            // `_readPacket` throws if a packet is too short for its fields. So close the connection to this client.
            console.error('/mqtt:', error);
            client.connection.close();
          }
        },
        close: () => this._clients.delete(client),
      }),
    };
    this._clients.add(client);
  }

  publish(topic: string, payload: string | Buffer): void {
    for (const { topics, connection } of this._clients) {
      if (![...topics].some((filter) => matchesTopic(filter, topic))) continue;
      const body = typeof payload === 'string' ? withOrigin(payload, connection.request) : payload;
      connection.send(packet(PUBLISH, Buffer.concat([text(topic), Buffer.from(body)])));
    }
  }

  /** Reads one packet from the received data. Returns false if the packet isn't complete yet. */
  _readPacket(client: Client): boolean {
    const { received } = client;
    let size = 0;
    let at = 1;
    for (let factor = 1; ; factor *= 128) {
      if (at >= received.length || at > 4) return false;
      const byte = received.readUInt8(at);
      at += 1;
      size += (byte & 127) * factor;
      if (byte < 128) break;
    }
    if (received.length < at + size) return false;
    const head = received.readUInt8(0);
    const body = received.subarray(at, at + size);
    client.received = received.subarray(at + size);
    this._take(client, head >> 4, head & 15, body);
    return true;
  }

  _take(client: Client, kind: number, flags: number, body: Buffer): void {
    if (kind === CONNECT) client.connection.send(packet(CONNACK, Buffer.from([0, 0])));
    else if (kind === PINGREQ) client.connection.send(packet(PINGRESP, Buffer.alloc(0)));
    else if (kind === SUBSCRIBE || kind === UNSUBSCRIBE) this._changeTopics(client, kind, body);
    else if (kind === PUBLISH) {
      const size = body.readUInt16BE(0);
      const topic = body.subarray(2, 2 + size).toString('utf8');
      const needsAck = (flags & 6) !== 0;
      if (needsAck) client.connection.send(packet(PUBACK, body.subarray(2 + size, 4 + size)));
      this.publish(topic, body.subarray(2 + size + (needsAck ? 2 : 0)));
    }
  }

  _changeTopics(client: Client, kind: number, body: Buffer): void {
    const granted: number[] = [];
    for (let at = 2; at < body.length;) {
      const size = body.readUInt16BE(at);
      const filter = body.subarray(at + 2, at + 2 + size).toString('utf8');
      at += 2 + size;
      if (kind === SUBSCRIBE) {
        client.topics.add(filter);
        granted.push(0);
        at += 1;
      } else {
        client.topics.delete(filter);
      }
    }
    const ack =
      kind === SUBSCRIBE
        ? packet(SUBACK, Buffer.from([...body.subarray(0, 2), ...granted]))
        : packet(UNSUBACK, body.subarray(0, 2));
    client.connection.send(ack);
  }
}
