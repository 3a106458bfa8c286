import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';

import { isFields } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

/** The limit is high because a post can contain several pictures, as Base64 text inside JSON. */
const MAX_BODY_BYTES = 40 * 1024 * 1024;

export interface SentFile {
  name: string;
  type: string;
  data: Buffer;
}

/** A request in the form that the handlers and the request log use. */
export interface ServiceRequest {
  method: string;
  /** Begins with exactly one "/" and doesn't end with one. Upper and lower case aren't changed. */
  path: string;
  query: Fields;
  body: Fields;
  headers: IncomingHttpHeaders;
  files: Record<string, SentFile>;
  at: string;
}

export class BodyTooLarge extends Error {}

export const cleanPath = (path: string): string => `/${path.split('/').filter(Boolean).join('/')}`;

/**
 * Returns the parameters by name. The value is a list if a parameter such as `id_user` occurs several times, or if its name
 * has brackets at the end, as in `id_user[]` and `id_user[0]`.
 */
function readFormText(text: string | URLSearchParams): Fields {
  const fields: Record<string, unknown> = {};
  for (const [name, value] of new URLSearchParams(text)) {
    const isList = /(\[\d*\])+$/.test(name);
    const key = name.replace(/(\[\d*\])+$/, '');
    if (['__proto__', 'constructor', 'prototype'].includes(key)) continue;
    const before = fields[key];
    if (Array.isArray(before)) before.push(value);
    else if (before !== undefined) fields[key] = [before, value];
    else fields[key] = isList ? [value] : value;
  }
  return fields;
}

function readBytes(message: IncomingMessage): Promise<Buffer> {
  return new Promise((resolve, reject) => {
    const chunks: Buffer[] = [];
    let size = 0;
    message.on('data', (chunk: Buffer) => {
      size += chunk.length;
      if (size <= MAX_BODY_BYTES) chunks.push(chunk);
      else chunks.length = 0;
    });
    message.on('end', () => (size > MAX_BODY_BYTES ? reject(new BodyTooLarge()) : resolve(Buffer.concat(chunks))));
    message.on('error', reject);
  });
}

function readMultipart(bytes: Buffer, boundary: string): { body: Fields; files: Record<string, SentFile> } {
  const body: Record<string, unknown> = {};
  const files: Record<string, SentFile> = {};
  const mark = Buffer.from(`--${boundary}`);
  let at = bytes.indexOf(mark);
  while (at >= 0) {
    const next = bytes.indexOf(mark, at + mark.length);
    if (next < 0) break;
    const part = bytes.subarray(at + mark.length + 2, next - 2);
    const split = part.indexOf('\r\n\r\n');
    const head = part.subarray(0, split).toString('utf8');
    const content = part.subarray(split + 4);
    const name = /\bname="([^"]*)"/i.exec(head)?.[1];
    const fileName = /\bfilename="([^"]*)"/i.exec(head)?.[1];
    if (name && fileName !== undefined) {
      const type = /^content-type:\s*(.+)$/im.exec(head)?.[1]?.trim() ?? 'application/octet-stream';
      files[name] = { name: fileName, type, data: content };
      body[name] = { name: fileName, type, size: content.length };
    } else if (name) {
      body[name] = content.toString('utf8');
    }
    at = next;
  }
  return { body, files };
}

function readBody(bytes: Buffer, contentType: string): { body: Fields; files: Record<string, SentFile> } {
  if (bytes.length === 0) return { body: {}, files: {} };
  const boundary = /multipart\/form-data;.*boundary="?([^";]+)"?/i.exec(contentType)?.[1];
  if (boundary) return readMultipart(bytes, boundary);
  const text = bytes.toString('utf8');
  if (contentType.includes('x-www-form-urlencoded')) return { body: readFormText(text), files: {} };
  try {
    const value: unknown = JSON.parse(text);
    return { body: isFields(value) ? value : { value }, files: {} };
  } catch {
    return { body: { text }, files: {} };
  }
}

export async function readRequest(message: IncomingMessage, url: URL): Promise<ServiceRequest> {
  const bytes = await readBytes(message);
  return {
    method: message.method ?? 'GET',
    path: cleanPath(url.pathname),
    query: readFormText(url.searchParams),
    ...readBody(bytes, message.headers['content-type'] ?? ''),
    headers: message.headers,
    at: new Date().toISOString(),
  };
}
