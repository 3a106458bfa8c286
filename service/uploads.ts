import type { SentFile } from './http/request';
import { BASE } from './state';
import type { State } from './state';

const ENDINGS: Record<string, string> = { 'image/png': 'png', 'image/gif': 'gif', 'image/webp': 'webp', 'image/jpeg': 'jpg' };

function store(state: State, data: Buffer, type: string, ending: string): string {
  const path = `/uploads/${state.nextId()}.${ending}`;
  state.uploads.set(path, { type, data });
  return `${BASE}${path}`;
}

function typeOfPicture(data: Buffer): string {
  if (data[0] === 0x89 && data[1] === 0x50) return 'image/png';
  if (data[0] === 0x47 && data[1] === 0x49) return 'image/gif';
  return data[0] === 0x52 && data[1] === 0x49 ? 'image/webp' : 'image/jpeg';
}

/**
 * Saves a picture and returns its URL. `sent` can be Base64 text, a data URL, the URL of a saved picture, or "remove". If it
 * is empty, the old picture (`before`) stays.
 */
export function storeImage(state: State, sent: string, before = ''): string {
  if (!sent) return before;
  if (sent === 'remove') return '';
  if (/^https?:\/\//.test(sent)) return sent.replace(/^https?:\/\/[^/]+(?=\/(media|uploads)\/)/, BASE);
  const data = Buffer.from(sent.slice(sent.indexOf('base64,') + 1 ? sent.indexOf('base64,') + 7 : 0), 'base64');
  if (data.length === 0) return before;
  const type = typeOfPicture(data);
  return store(state, data, type, ENDINGS[type] ?? 'jpg');
}

/**
 * Matches the types of audio files and pictures, except for pictures that consist of XML, such as SVG. All files with other
 * types are stored with a neutral type. XML can contain scripts, which browsers would run with the service's own origin.
 */
const SAFE_TYPES = /^(audio|image)\/[\w.-]+$/i;

export const storeFile = (state: State, { data, type, name }: SentFile): string =>
  store(state, data, SAFE_TYPES.test(type) ? type : 'application/octet-stream', /\.(\w+)$/.exec(name)?.[1] ?? 'mp3');
