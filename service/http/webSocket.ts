/*
 * Implements the server's side of the WebSocket protocol on a raw socket. `acceptWebSocket`
 * answers the handshake and wraps the socket. From then on, received bytes collect in a buffer,
 * `_readFrame` cuts complete frames from it, and `_take` answers control frames or joins data
 * frames into messages for the events. Once the connection has ended, nothing more is written or
 * read.
 */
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
  _received: Buffer = Buffer.alloc(0);
  /**
   * The data frames of a message whose last frame hasn't arrived yet.
   */
  _parts: Buffer[] = [];
  _isOpen = true;

  constructor(
    readonly _socket: Duplex,
    readonly _events: WebSocketEvents,
    /** The HTTP request that opened this connection. */
    readonly request: IncomingMessage,
  ) {
    _socket.on('data', (chunk: Buffer) => {
      this._received = Buffer.concat([this._received, chunk]);
      // A chunk can hold part of a frame or several frames, so this reads until the rest is
      // incomplete or a close frame ends the connection.
      while (this._isOpen && this._readFrame());
    });
    _socket.on('error', () => this._end());
    _socket.on('close', () => this._end());
  }

  send(data: string | Buffer): void {
    if (typeof data === 'string') this._write(TEXT, Buffer.from(data));
    else this._write(BINARY, data);
  }

  close(): void {
    this._write(CLOSE, Buffer.alloc(0));
    this._socket.end();
  }

  _end(): void {
    // Errors, the socket's end and a close frame all lead here, often one after another. This
    // check makes sure that `close` is reported once.
    if (!this._isOpen) return;
    this._isOpen = false;
    this._events.close();
  }

  _write(kind: number, data: Buffer): void {
    if (!this._isOpen || this._socket.destroyed) return;
    const size = data.length;
    // The length takes one of three forms. The text "hi" gets the head 0x81 0x02, while 300 bytes
    // get the marker 126 and then 300 as two bytes. From 65536 on, the marker is 127, followed by
    // eight bytes.
    const head = Buffer.alloc(size < 126 ? 2 : size < 65536 ? 4 : 10);
    // The high bit marks the last frame, as each message is sent in a single one. The mask bit in
    // the second byte stays 0, since servers don't mask.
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
    this._socket.write(Buffer.concat([head, data]));
  }

  /** Reads one frame from the received data. Returns false if the frame isn't complete yet. */
  _readFrame(): boolean {
    const { _received: received } = this;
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
    // Nothing has been removed from the buffer so far, so an incomplete frame is simply read again
    // from its start when more data arrives.
    if (received.length < at + size) return false;
    // The copy lets the loop below unmask in place without changing the received bytes.
    const data = Buffer.from(received.subarray(at, at + size));
    if (isMasked) {
      for (let index = 0; index < size; index += 1) {
        // The client's four mask bytes repeat over the data, so byte 5 uses mask byte 1.
        data[index] = data.readUInt8(index) ^ received.readUInt8(maskAt + (index % 4));
      }
    }
    this._received = received.subarray(at + size);
    this._take(kind, data, isLast);
    return true;
  }

  _take(kind: number, data: Buffer, isLast: boolean): void {
    if (kind === CLOSE) {
      // The reply must come before `_end`, because `_write` sends nothing once the connection is
      // closed.
      this._write(CLOSE, data);
      this._socket.end();
      this._end();
    } else if (kind === PING) {
      this._write(PONG, data);
    } else if (kind !== PONG) {
      // Text, binary and continuation frames are collected alike, so the receiver gets a `Buffer`
      // even for text. Pings between two parts don't disturb the collected data.
      this._parts.push(data);
      if (!isLast) return;
      const message = Buffer.concat(this._parts);
      this._parts = [];
      this._events.message(message);
    }
  }
}

export function acceptWebSocket(request: IncomingMessage, socket: Duplex, events: WebSocketEvents): WebSocketConnection {
  const accept = createHash('sha1')
    .update(`${request.headers['sec-websocket-key'] ?? ''}${HANDSHAKE}`)
    .digest('base64');
  // If the client offers several protocols, the first is accepted. Without an offer, the header is
  // left out.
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
