import { createServer } from 'node:http';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { join, normalize } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

import { WebSocketServer } from 'ws';

import { ApiRequest, ApiError, FullResponse, success } from './api';
import { Chat } from './chat';
import { handleControl } from './control';
import { findHandler } from './endpoints/handlers';
import { BodyTooLarge, cleanPath, readRequest } from './http/request';
import type { ServiceRequest } from './http/request';
import { sendBytes, sendFile, sendJson, sendText } from './http/send';
import { MockResponses } from './mockResponses';
import type { MockResponse } from './mockResponses';
import { withOrigin } from './origin';
import { findPage } from './pages/pages';
import { videoPicture } from './pages/video';
import { Realtime } from './realtime';
import { createState } from './state';
import type { State } from './state';
import { readErrors, readEvents } from './telemetry';
import type { TelemetryError, TelemetryEvent } from './telemetry';
import { varyForms } from './varyForms';

const API = /^\/v[123]\//i;
const MEDIA = join(__dirname, 'media');

interface ServiceOptions {
  port: number;
  /** The folder with the exported app. Without it, the service doesn't serve the app. */
  dist?: string;
  /**
   * Makes the app and the API available in the local network. Control requests are still accepted only from this machine.
   */
  lan?: boolean;
}

const isLocal = (address: string | undefined): boolean =>
  address === '::1' || (address ?? '').replace('::ffff:', '').startsWith('127.');

/**
 * The host names that are allowed for control requests. Without this check, somebody could make their own domain point to
 * this machine. The web pages of that domain could then send control requests.
 */
const LOCAL_HOST = /^(localhost|127(\.\d+){3}|\[::1\])(:\d+)?$/i;

/** Returns the path of a file inside a folder. Returns `undefined` if the URL would lead out of the folder. */
function fileIn(folder: string, path: string): string | undefined {
  let file: string;
  try {
    file = normalize(join(folder, decodeURIComponent(path)));
  } catch {
    return undefined;
  }
  return file.startsWith(normalize(`${folder}/`)) && !file.includes('\0') ? file : undefined;
}

export class Service {
  readonly realtime = new Realtime();
  readonly mockResponses = new MockResponses();
  state: State;
  chat: Chat;
  requests: Omit<ServiceRequest, 'files'>[] = [];
  events: TelemetryEvent[] = [];
  errors: TelemetryError[] = [];
  readonly _server: Server;
  readonly _sockets = new Set<Socket>();

  constructor(readonly _options: ServiceOptions) {
    this.state = this._seed();
    this.chat = new Chat(this.state);
    this._server = createServer((request, response) => {
      this._respond(request, response).catch((error: unknown) => {
        if (error instanceof BodyTooLarge) {
          sendJson(response, { code: 413, message: 'Body too large', result: null }, 413);
          return;
        }
        console.error(`${request.method} ${request.url}:`, error);
        if (response.headersSent) response.destroy();
        else sendJson(response, { code: 500, message: 'Internal error', result: null }, 500);
      });
    });
    // Unused connections stay open for 10 minutes. With a shorter time, the server could close a connection at the moment
    // when a client uses it again. On a busy machine, this really happens.
    this._server.keepAliveTimeout = 600_000;
    this._server.on('connection', (socket) => {
      this._sockets.add(socket);
      socket.on('close', () => this._sockets.delete(socket));
    });
    const webSockets = new WebSocketServer({ noServer: true });
    this._server.on('upgrade', (request, socket, head) => {
      const path = cleanPath((request.url ?? '').split('?')[0] ?? '');
      if (!path.startsWith('/app/')) socket.destroy();
      else webSockets.handleUpgrade(request, socket, head, (client) => this.realtime.connect(client, request));
    });
  }

  /** Starts the service. Resolves with its port as soon as it accepts requests. */
  listen(): Promise<number> {
    return new Promise((resolve, reject) => {
      this._server.once('error', reject);
      this._server.listen(this._options.port, this._options.lan ? '0.0.0.0' : '127.0.0.1', () => {
        resolve((this._server.address() as AddressInfo).port);
      });
    });
  }

  close(): Promise<void> {
    return new Promise((resolve) => {
      this._server.close(() => resolve());
      for (const socket of this._sockets) socket.destroy();
    });
  }

  reset(): void {
    this.state = this._seed();
    this.chat.reset(this.state);
    this.mockResponses.clear();
    this.requests = [];
    this.events = [];
    this.errors = [];
  }

  _seed(): State {
    return createState((channel, event, data) => this.realtime.emit(channel, event, data));
  }

  async _respond(message: IncomingMessage, response: ServerResponse): Promise<void> {
    const url = new URL(`http://service${(message.url ?? '/').replace(/^\/+/, '/')}`);
    const path = cleanPath(url.pathname);
    if (path.startsWith('/__control/')) {
      if (!isLocal(message.socket.remoteAddress)) return sendJson(response, { message: 'Not found' }, 404);
      if (!this._options.lan && !LOCAL_HOST.test(message.headers.host ?? '')) {
        return sendJson(response, { message: 'Use the host name localhost' }, 403);
      }
      return handleControl(this, await readRequest(message, url), response);
    }

    response.setHeader('Access-Control-Allow-Origin', '*');
    // Browsers let the app read only those headers that are listed here. Phones have no such limit.
    response.setHeader('Access-Control-Expose-Headers', 'Date');
    if (message.method === 'OPTIONS') {
      response.writeHead(204, {
        'Access-Control-Allow-Methods': 'GET, POST, PATCH, PUT, DELETE',
        'Access-Control-Allow-Headers': message.headers['access-control-request-headers'] ?? '*',
        'Access-Control-Max-Age': '600',
      });
      response.end();
      return undefined;
    }

    const request = await readRequest(message, url);
    if (API.test(path)) {
      const { files, ...entry } = request;
      this.requests.push(entry);
    }
    const mock = this.mockResponses.take(request);
    if (mock && (await this._sendMockResponse(mock, request, message, response))) return undefined;
    return this._sendRealResponse(request, message, response);
  }

  /** Sends a response that a test has defined. Returns false if the caller still has to send the real response. */
  async _sendMockResponse(
    { delayMs, drop, refuse, status, ...mock }: MockResponse,
    request: ServiceRequest,
    message: IncomingMessage,
    response: ServerResponse,
  ): Promise<boolean> {
    const isReal = !drop && !refuse && !status && !('body' in mock);
    // A delayed response has to contain the data from the time of the request. So this calls the handler before the delay.
    if (isReal && API.test(request.path)) {
      const body = this.callApi(request, message);
      await wait(delayMs);
      sendText(response, body, 'application/json; charset=utf-8');
      return true;
    }
    await wait(delayMs);
    if (isReal) return false;
    if (drop) this._dropConnection(message);
    else if (refuse) sendJson(response, { ...refuse, status: 'failed', result: [] }, status);
    else if ('body' in mock) sendJson(response, mock.body, status);
    else sendJson(response, { code: status, message: 'Server error', result: null }, status);
    return true;
  }

  /**
   * Ends a request without a usable response. If the connection is only closed, browsers may send the request again by
   * themselves. So browsers get an invalid response instead: its two `Content-Length` headers contradict each other.
   */
  _dropConnection(message: IncomingMessage): void {
    if ('sec-fetch-mode' in message.headers) {
      message.socket.end('HTTP/1.1 200 OK\r\nContent-Length: 1\r\nContent-Length: 2\r\n\r\n');
    } else {
      message.socket.destroy();
    }
  }

  async _sendRealResponse(request: ServiceRequest, message: IncomingMessage, response: ServerResponse): Promise<void> {
    const { path } = request;
    if (API.test(path)) return sendText(response, this.callApi(request, message), 'application/json; charset=utf-8');
    if (path.startsWith('/api/v2/sdk/')) {
      const { status, body } = this.chat.call(request);
      return sendText(response, withOrigin(JSON.stringify(body), message), 'application/json; charset=utf-8', status);
    }
    if (path === '/telemetry/events') {
      this.events.push(...readEvents(request.body));
      return sendJson(response, { code: 200, server_upload_time: Date.now() });
    }
    if (path === '/telemetry/errors') {
      this.errors.push(...readErrors(request.body));
      return sendJson(response, {});
    }
    if (path === '/telemetry/sessions') return sendJson(response, {}, 202);

    const upload = this.state.uploads.get(path);
    if (upload) return sendBytes(message, response, upload.data, upload.type);
    const media =
      path === '/assets/img/default-chatgroup-avatar.png' ? '/media/default-chatgroup-avatar.png' : (videoPicture(path) ?? path);
    if (media.startsWith('/media/')) {
      const file = fileIn(MEDIA, media.slice('/media/'.length));
      if (file && (await sendFile(message, response, file, 'public, max-age=300'))) return undefined;
      return sendJson(response, { message: 'Not found' }, 404);
    }

    const page = findPage(request, this.state);
    if (page) {
      for (const [name, value] of Object.entries(page.headers ?? {})) response.setHeader(name, value);
      return sendText(response, withOrigin(page.html, message), undefined, page.status);
    }
    return this._sendApp(path, message, response);
  }

  async _sendApp(path: string, message: IncomingMessage, response: ServerResponse): Promise<void> {
    const { dist } = this._options;
    if (!dist) {
      return sendJson(response, { message: 'This is the local service. It does not serve the app.' }, path === '/' ? 200 : 404);
    }
    const file = fileIn(dist, path);
    // The names of exported bundles, pictures and fonts change with their content. So browsers can cache these files for
    // ever.
    const isExported = path.startsWith('/_expo/') || path.startsWith('/assets/');
    const cache = isExported ? 'public, max-age=31536000, immutable' : 'no-cache';
    if (file && (await sendFile(message, response, file, cache))) return undefined;
    if (!isExported && (await sendFile(message, response, join(dist, 'index.html')))) return undefined;
    return sendJson(response, { message: 'Not found' }, 404);
  }

  /** Returns the response body for an API request, as text. */
  callApi(request: Omit<ServiceRequest, 'headers' | 'at'>, message: Pick<IncomingMessage, 'headers'>): string {
    const handler = findHandler(request.method, request.path);
    const body = this._handle(() => {
      if (!handler) throw new ApiError(`Unknown endpoint: ${request.method} ${request.path}`);
      const result = handler(new ApiRequest(request), this.state);
      // The real service refuses some requests if the list is empty. The local service refuses all of them, so that tests find
      // screens that can't handle this.
      if (request.method === 'GET' && Array.isArray(result) && !result.length) throw new ApiError('Data not found');
      return result;
    });
    return withOrigin(JSON.stringify(varyForms(request.path.toLowerCase(), body)), message);
  }

  _handle(call: () => unknown): unknown {
    try {
      const result = call();
      return (result instanceof FullResponse ? result : success(result ?? null)).body;
    } catch (error) {
      if (!(error instanceof ApiError)) throw error;
      return { code: 500, status: 'failed', message: error.message, result: [], ...error.more };
    }
  }
}
