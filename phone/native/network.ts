import { Buffer } from 'node:buffer';
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { request as sendRequest } from 'node:http';
import type { ClientRequest } from 'node:http';
import { fileURLToPath } from 'node:url';

import WebSocket from 'ws';

import type { System } from '../system';

import { eventEmitterMethods, nothing } from './moduleDefaults';

/** On iOS, React Native derives a file's MIME type from its extension (in `RCTFileRequestHandler`). */
const TYPES: Readonly<Record<string, string | undefined>> = { jpg: 'image/jpeg', png: 'image/png', mp3: 'audio/mpeg' };

type Headers = Record<string, string>;

/**
 * A part of a form as React Native passes it to native code: either a text (`string`) or a file (`uri`). On Android the
 * headers are a list of pairs.
 */
interface FormPart {
  headers: Headers | [string, string][];
  string?: string;
  uri?: string;
}

interface Blob {
  blobId: string;
  offset: number;
  size: number;
  type?: string;
}

interface Request {
  method: string;
  url: string;
  headers: Headers;
  data?: { blob?: Blob; string?: string; formData?: FormPart[] };
  responseType: 'text' | 'base64' | 'blob';
  isIncremental: boolean;
}

/**
 * Simulates the native modules for requests, WebSockets and blobs: NetworkingModule.kt and WebSocketModule.kt with OkHttp on
 * Android, RCTNetworking.mm and RCTWebSocketModule.mm on iOS.
 */
export function networkModules(phone: System) {
  const { isAndroid } = phone;

  const blobs = new Map<string, Buffer>();
  const blobOf = ({ blobId, offset, size }: Blob) => blobs.get(blobId)!.subarray(offset, offset + size);
  const keepBlob = (data: Buffer): Blob => {
    const blobId = randomUUID();
    blobs.set(blobId, data);
    return { blobId, offset: 0, size: data.length };
  };

  // ---- Requests

  function partOf({ headers, string, uri = '' }: FormPart, boundary: string): Buffer[] {
    const given = Array.isArray(headers) ? headers : Object.entries(headers);
    const lines = Object.fromEntries(given.map(([name, value]) => [name.toLowerCase(), value]));
    const isFile = string === undefined;
    if (isAndroid && isFile && !lines['content-type']) throw new Error('Binary FormData part needs a content-type header.');
    if (!isAndroid && isFile) lines['content-type'] = TYPES[uri.split('.').at(-1)!.toLowerCase()] ?? 'application/octet-stream';
    const content = isFile ? readFileSync(fileURLToPath(uri)) : Buffer.from(string);
    const head = Object.entries(lines)
      .map(([name, value]) => `${name}: ${value}\r\n`)
      .join('');
    return [Buffer.from(`--${boundary}\r\n${head}\r\n`), content, Buffer.from('\r\n')];
  }

  function bodyOf({ data, headers }: Request): Buffer {
    const type = Object.keys(headers).find((name) => name.toLowerCase() === 'content-type');
    if (data?.blob) return blobOf(data.blob);
    if (data?.formData) {
      const boundary = randomUUID();
      headers[type ?? 'content-type'] = `multipart/form-data; boundary=${boundary}`;
      return Buffer.concat([...data.formData.flatMap((part) => partOf(part, boundary)), Buffer.from(`--${boundary}--\r\n`)]);
    }
    if (data?.string !== undefined && isAndroid && !type) throw new Error('Payload is set but no content-type header specified');
    return Buffer.from(data?.string ?? '');
  }

  const requests = new Map<number, ClientRequest>();
  const forget = (id: number) => {
    phone.waiting.delete(requests.get(id));
    return requests.delete(id);
  };

  function send(id: number, request: Request) {
    const { headers, isIncremental, method, responseType, url } = request;
    const fail = (message: string) => phone.emit('didCompleteNetworkResponse', [id, message]);
    phone.requestLog.push(`${method} ${url}`);
    let body: Buffer | undefined;
    try {
      body = /^(get|head)$/i.test(method) ? undefined : bodyOf(request);
    } catch (error) {
      fail(String(error));
      return;
    }
    if (body) headers['content-length'] = String(body.length);
    // The service uses this host in the URLs of its images. It must be the default address of the local service, because the
    // app refuses images from all other local addresses.
    headers.host = '127.0.0.1:4000';
    const call = sendRequest(phone.resolveUrl(url), { method, headers, agent: false }, (response) => {
      const responseHeaders = Object.fromEntries(Object.entries(response.headers).map(([name, value]) => [name, String(value)]));
      phone.emit('didReceiveNetworkResponse', [id, response.statusCode, responseHeaders, url]);
      const parts: Buffer[] = [];
      const isText = responseType === 'text';
      response.on('data', (part: Buffer) => {
        parts.push(part);
        if (isIncremental && isText)
          phone.emit('didReceiveNetworkIncrementalData', [id, part.toString(), Buffer.concat(parts).length, -1]);
      });
      response.on('end', () => {
        forget(id);
        const received = Buffer.concat(parts);
        if (!isText)
          phone.emit('didReceiveNetworkData', [id, responseType === 'base64' ? received.toString('base64') : keepBlob(received)]);
        else if (!isIncremental) phone.emit('didReceiveNetworkData', [id, received.toString()]);
        phone.emit('didCompleteNetworkResponse', [id, null]);
      });
    });
    requests.set(id, call);
    phone.waiting.add(call);
    call.on('error', ({ message }) => forget(id) && fail(message));
    if (body) phone.emit('didSendNetworkData', [id, body.length, body.length]);
    call.end(body);
  }

  let lastRequest = 0;
  const sendOnAndroid = (
    method: string,
    url: string,
    id: number,
    headers: [string, string][],
    data: Request['data'],
    responseType: Request['responseType'],
    isIncremental: boolean,
  ) => send(id, { method, url, headers: Object.fromEntries(headers), data, responseType, isIncremental });
  const sendOnIos = (
    { incrementalUpdates, ...request }: Request & { incrementalUpdates: boolean },
    reportId: (id: number) => void,
  ) => {
    lastRequest += 1;
    const id = lastRequest;
    phone.later(() => {
      reportId(id);
      send(id, { ...request, headers: { ...request.headers }, isIncremental: incrementalUpdates });
    });
  };

  // ---- WebSockets

  const sockets = new Map<number, WebSocket>();
  function connect(url: string, protocols: string[] | null, _options: unknown, id: number) {
    phone.requestLog.push(`socket ${url}`);
    const socket = new WebSocket(phone.resolveUrl(url), protocols ?? []);
    // Reports a lost connection with the event "websocketFailed". The event "websocketClosed" doesn't follow.
    const fail = (message: string) => sockets.delete(id) && phone.emit('websocketFailed', { id, message });
    sockets.set(id, socket);
    socket.on('open', () => phone.emit('websocketOpen', { id, protocol: socket.protocol }));
    socket.on('message', (data: Buffer, isBinary) => {
      phone.emit('websocketMessage', {
        id,
        type: isBinary ? 'binary' : 'text',
        data: data.toString(isBinary ? 'base64' : 'utf8'),
      });
    });
    socket.on('error', ({ message }) => fail(message));
    socket.on('close', (code, reason) => {
      if (code === 1006) fail('Software caused connection abort');
      else if (sockets.delete(id)) phone.emit('websocketClosed', { id, code, reason: reason.toString() });
    });
  }

  return {
    isConnectedTo: (path: string) =>
      [...sockets.values()].some(({ readyState, url }) => readyState === WebSocket.OPEN && url.includes(path)),
    cutConnections: () => sockets.forEach((socket) => socket.terminate()),
    /**
     * Simulates WebSockets that stay open but receive no more messages. This happens on real phones after the app was in the
     * background for some time.
     */
    silence: () => sockets.forEach((socket) => socket.removeAllListeners('message')),
    modules: {
      Networking: {
        ...eventEmitterMethods,
        sendRequest: isAndroid ? sendOnAndroid : sendOnIos,
        abortRequest: (id: number) => {
          const call = requests.get(id);
          forget(id);
          call?.destroy();
        },
        clearCookies: () => phone.requestLog.push('the cookies are deleted'),
      },
      WebSocketModule: {
        ...eventEmitterMethods,
        connect,
        send: (message: string, id: number) => sockets.get(id)?.send(message),
        // Simulates a fault of Android: `close` has no effect while the socket is still connecting. The socket then opens
        // anyway, and stays open.
        close: (code: number, reason: string, id: number) => {
          const socket = sockets.get(id);
          if (!isAndroid || socket?.readyState !== WebSocket.CONNECTING) socket?.close(code, reason);
        },
      },
      BlobModule: {
        addNetworkingHandler: nothing,
        addWebSocketHandler: nothing,
        removeWebSocketHandler: nothing,
      },
      FileReaderModule: {
        readAsDataURL: (blob: Blob) =>
          phone.promise(() => `data:${blob.type || 'application/octet-stream'};base64,${blobOf(blob).toString('base64')}`),
      },
    },
  };
}
