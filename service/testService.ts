import { request as send } from 'node:http';
import type { IncomingHttpHeaders } from 'node:http';

import { readFields, readJsonFields, readList } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

import { Service } from './service';

interface TestResponse {
  status: number;
  headers: IncomingHttpHeaders;
  text: string;
  body: Fields;
}

let port = 0;

/** Starts a service for the tests of a file. Its data is reset before each test. */
export function startService(options: { lan?: boolean } = {}): void {
  const service = new Service({ port: 0, ...options });
  beforeAll(async () => {
    port = await service.listen();
  });
  beforeEach(() => service.reset());
  afterAll(() => service.close());
}

export function sendRequest(
  method: string,
  path: string,
  body?: unknown,
  headers: Record<string, string> = {},
): Promise<TestResponse> {
  return new Promise((resolve, reject) => {
    const text = body === undefined ? '' : typeof body === 'string' ? body : JSON.stringify(body);
    const length = { 'Content-Type': 'application/json', 'Content-Length': String(Buffer.byteLength(text)) };
    const request = send({ port, host: '127.0.0.1', method, path, headers: { ...length, ...headers } }, (response) => {
      const chunks: Buffer[] = [];
      response.on('data', (chunk: Buffer) => chunks.push(chunk));
      response.on('end', () => {
        const responseText = Buffer.concat(chunks).toString('utf8');
        resolve({
          status: response.statusCode ?? 0,
          headers: response.headers,
          text: responseText,
          body: readJsonFields(responseText),
        });
      });
    });
    request.on('error', reject);
    request.end(text);
  });
}

export const get = (path: string) => sendRequest('GET', path);
export const post = (path: string, body: unknown = {}) => sendRequest('POST', path, body);
export const control = (method: string, path: string, body?: unknown) => sendRequest(method, `/__control/${path}`, body);
export const listOf = async (path: string): Promise<Fields[]> => readList((await get(path)).body.result, readFields);
