import { Buffer } from 'node:buffer';
import { request as sendRequest } from 'node:http';
import type { ClientRequest } from 'node:http';

import type { System } from '../system';

import { SharedObject } from './expoObjects';

/** Simulates the native side of Expo's `fetch`: ExpoFetchModule. */
export function fetchModule(phone: System) {
  class NativeResponse extends SharedObject {
    state = 'initialized';
    status = -1;
    statusText = '';
    url = '';
    redirected = false;
    bodyUsed = false;
    _rawHeaders: [string, string][] = [];
    fullBody: Promise<Buffer> = new Promise(() => undefined);

    async text() {
      this.bodyUsed = true;
      return (await this.fullBody).toString();
    }
  }

  class NativeRequest extends SharedObject {
    _call?: ClientRequest;

    constructor(readonly _response: NativeResponse) {
      super();
    }
    async start(
      url: string,
      { headers = [], method = 'GET' }: { headers?: [string, string][]; method?: string },
      body?: Uint8Array,
    ) {
      const { _response: response } = this;
      phone.requestLog.push(`${method} ${url}`);
      if (body && url.endsWith('/telemetry/errors')) phone.readReport(body);
      await new Promise<void>((received, failed) => {
        this._call = sendRequest(
          phone.resolveUrl(url),
          { method, headers: Object.fromEntries(headers), agent: false },
          (incoming) => {
            const _rawHeaders = Object.entries(incoming.headers).map(([name, value]) => [name, String(value)]);
            Object.assign(response, {
              state: 'received',
              status: incoming.statusCode,
              statusText: incoming.statusMessage,
              url,
              _rawHeaders,
            });
            response.fullBody = incoming.toArray().then((parts) => {
              response.state = 'completed';
              phone.later(() => response.emit('readyForJSFinalization'));
              return Buffer.concat(parts as Buffer[]);
            });
            received();
          },
        );
        this._call.on('error', failed);
        this._call.end(body);
      });
    }
    async cancel() {
      this._call?.destroy(phone.createError('ERR_FETCH_REQUEST_CANCELED', 'Fetch request has been canceled'));
    }
  }

  return { NativeRequest, NativeResponse };
}
