import { createHash } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';

/** The fixed text that a WebSocket server appends to the client's key (RFC 6455). */
const HANDSHAKE = '258EAFA5-E914-47DA-95CA-C5AB0DC85B11';
const TEXT = 1;
const BINARY = 2;
const CLOSE = 8;
const PING = 9;
const PONG = 10;

export interface WebSocketEvents {
  message: (data: Buffer) => void;
  close: () => void;
}

/** The server's side of a WebSocket connection. It receives and sends complete messages. */
export class WebSocketConnection {
  private received: Buffer = Buffer.alloc(0);
  private parts: Buffer[] = [];
  private isOpen = true;

  constructor(
    private readonly socket: Duplex,
    private readonly events: WebSocketEvents,
    /** The HTTP request that opened this connection. */
    readonly request: IncomingMessage,
  ) {
    socket.on('data', (chunk: Buffer) => {
      this.received = Buffer.concat([this.received, chunk]);
      while (this.isOpen && this.readFrame());
    });
    socket.on('error', () => this.end());
    socket.on('close', () => this.end());
  }

  send(data: string | Buffer): void {
    if (typeof data === 'string') this.write(TEXT, Buffer.from(data));
    else this.write(BINARY, data);
  }

  close(): void {
    this.write(CLOSE, Buffer.alloc(0));
    this.socket.end();
  }

  private end(): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.events.close();
  }

  private write(kind: number, data: Buffer): void {
    if (!this.isOpen || this.socket.destroyed) return;
    const size = data.length;
    const head = Buffer.alloc(size < 126 ? 2 : size < 65536 ? 4 : 10);
    head[0] = 0x80 | kind;
    if (size < 126) {
      head[1] = size;
    } else if (size < 65536) {
      head[1] = 126;
      head.writeUInt16BE(size, 2);
    } else {
      head[1] = 127;
      head.writeBigUInt64BE(BigInt(size), 2);
    }
    this.socket.write(Buffer.concat([head, data]));
  }

  /** Reads one frame from the received data. Returns false if the frame isn't complete yet. */
  private readFrame(): boolean {
    const { received } = this;
    if (received.length < 2) return false;
    const isLast = (received.readUInt8(0) & 0x80) !== 0;
    const kind = received.readUInt8(0) & 0x0f;
    const isMasked = (received.readUInt8(1) & 0x80) !== 0;
    let size = received.readUInt8(1) & 0x7f;
    let at = 2;
    if (size === 126) {
      if (received.length < 4) return false;
      size = received.readUInt16BE(2);
      at = 4;
    } else if (size === 127) {
      if (received.length < 10) return false;
      size = Number(received.readBigUInt64BE(2));
      at = 10;
    }
    const maskAt = at;
    if (isMasked) at += 4;
    if (received.length < at + size) return false;
    const data = Buffer.from(received.subarray(at, at + size));
    if (isMasked) {
      for (let index = 0; index < size; index += 1) {
        data[index] = data.readUInt8(index) ^ received.readUInt8(maskAt + (index % 4));
      }
    }
    this.received = received.subarray(at + size);
    this.take(kind, data, isLast);
    return true;
  }

  private take(kind: number, data: Buffer, isLast: boolean): void {
    if (kind === CLOSE) {
      this.write(CLOSE, data);
      this.socket.end();
      this.end();
    } else if (kind === PING) {
      this.write(PONG, data);
    } else if (kind !== PONG) {
      this.parts.push(data);
      if (!isLast) return;
      const message = Buffer.concat(this.parts);
      this.parts = [];
      this.events.message(message);
    }
  }
}

/** Accepts a client's request for a WebSocket connection. */
export function acceptWebSocket(request: IncomingMessage, socket: Duplex, events: WebSocketEvents): WebSocketConnection {
  const accept = createHash('sha1')
    .update(`${request.headers['sec-websocket-key'] ?? ''}${HANDSHAKE}`)
    .digest('base64');
  const protocol = request.headers['sec-websocket-protocol']?.split(',')[0]?.trim();
  socket.write(
    [
      'HTTP/1.1 101 Switching Protocols',
      'Upgrade: websocket',
      'Connection: Upgrade',
      `Sec-WebSocket-Accept: ${accept}`,
      ...(protocol ? [`Sec-WebSocket-Protocol: ${protocol}`] : []),
      '\r\n',
    ].join('\r\n'),
  );
  return new WebSocketConnection(socket, events, request);
}
