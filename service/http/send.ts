/*
 * Writes HTTP responses for JSON, text, bytes in memory and files on disk. `sendFile` tries the
 * cheapest answer first: no body if the client's copy is current, then a compressed copy, then the
 * file as a stream, whole or in part. Compressed files stay in a map that all requests share. Byte
 * ranges are worked out in one place for both memory and disk.
 */
import { createReadStream } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.wasm': 'application/wasm',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.m4a': 'audio/mp4',
  '.ogg': 'audio/ogg',
  '.wav': 'audio/wav',
  '.mp4': 'video/mp4',
  '.webm': 'video/webm',
  '.pdf': 'application/pdf',
};
/**
 * Images, audio and video in formats that are already compressed are left out, as gzip would
 * hardly shrink them.
 */
const COMPRESSIBLE = /^(text\/|application\/(json|wasm)|image\/svg|font\/(ttf|otf))/;

const compress = promisify(gzip);
const compressedFiles = new Map<string, Buffer>();

const typeOf = (file: string): string => TYPES[extname(file).toLowerCase()] ?? 'application/octet-stream';

export function sendJson(response: ServerResponse, body: unknown, status = 200): void {
  sendText(response, JSON.stringify(body), 'application/json; charset=utf-8', status);
}

export function sendText(response: ServerResponse, text: string, type = TYPES['.html'], status = 200): void {
  // The length header counts bytes, not characters: "é" is one character but two bytes. So the
  // text is encoded first.
  const bytes = Buffer.from(text);
  response.writeHead(status, { 'Content-Type': type, 'Content-Length': bytes.length, 'Cache-Control': 'no-store' });
  response.end(bytes);
}

/**
 * Returns the positions of the first and the last byte that are requested. Audio and video players only request a part of a
 * file when the member seeks. Returns `undefined` if the whole file is requested.
 */
function readRange(header: string | undefined, size: number): { start: number; end: number } | undefined {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (!from && !to) return undefined;
  // Without a first number, the second is a count from the end. For a size of 1000, "bytes=-100"
  // gives 900 to 999, and "bytes=200-" gives 200 to 999.
  const start = from ? Number(from) : Math.max(0, size - Number(to));
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1;
  // A start beyond the end, such as "bytes=1000-" for 1000 bytes, is ignored, and the whole
  // content is sent with the status 200. A list of several ranges doesn't match the pattern and
  // ends the same way.
  return start <= end ? { start, end } : undefined;
}

export function sendBytes(request: IncomingMessage, response: ServerResponse, bytes: Buffer, type: string): void {
  const range = readRange(request.headers.range, bytes.length);
  // `end` is the last byte itself, but `subarray` stops before its second argument.
  const part = range ? bytes.subarray(range.start, range.end + 1) : bytes;
  response.writeHead(range ? 206 : 200, {
    'Content-Type': type,
    'Content-Length': part.length,
    'Accept-Ranges': 'bytes',
    ...(range && { 'Content-Range': `bytes ${range.start}-${range.end}/${bytes.length}` }),
  });
  response.end(part);
}

/** Sends a file. Returns false if the file doesn't exist, and then the caller has to send a response. */
export async function sendFile(
  request: IncomingMessage,
  response: ServerResponse,
  file: string,
  cache = 'no-cache',
): Promise<boolean> {
  // `stat` rejects if the file doesn't exist. That becomes `undefined`, and directories are
  // refused by the next line.
  const found = await stat(file).catch(() => undefined);
  if (!found?.isFile()) return false;
  const type = typeOf(file);
  // The tag changes with the file's size or modification time. It is also part of the key for
  // compressed files, so a changed file is never answered with its old compressed copy.
  const tag = `"${found.size.toString(36)}-${found.mtimeMs.toString(36)}"`;
  const headers = { 'Content-Type': type, 'Cache-Control': cache, ETag: tag };
  if (request.headers['if-none-match'] === tag) {
    response.writeHead(304, headers);
    response.end();
    return true;
  }
  // This branch comes before the range is read, so a compressed response always contains the whole
  // file.
  if (COMPRESSIBLE.test(type) && /\bgzip\b/.test(String(request.headers['accept-encoding']))) {
    const key = `${file} ${tag}`;
    const compressed = compressedFiles.get(key) ?? (await compress(await readFile(file)));
    compressedFiles.set(key, compressed);
    response.writeHead(200, {
      ...headers,
      'Content-Encoding': 'gzip',
      'Content-Length': compressed.length,
      Vary: 'Accept-Encoding',
    });
    response.end(compressed);
    return true;
  }
  const range = readRange(request.headers.range, found.size);
  // For an empty file `end` is -1. That is why the length is set separately and no stream is
  // opened below.
  const { start, end } = range ?? { start: 0, end: found.size - 1 };
  response.writeHead(range ? 206 : 200, {
    ...headers,
    'Accept-Ranges': 'bytes',
    'Content-Length': found.size === 0 ? 0 : end - start + 1,
    ...(range && { 'Content-Range': `bytes ${start}-${end}/${found.size}` }),
  });
  if (request.method === 'HEAD' || found.size === 0) response.end();
  else
    createReadStream(file, { start, end })
      .on('error', () => response.destroy())
      .pipe(response);
  return true;
}
