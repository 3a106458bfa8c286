import type { IncomingMessage } from 'node:http';

import { readText } from '@/core/util/read';

import { BASE } from './state';

/**
 * Own addresses are kept without an origin, since phones, tests and the browser reach the service under different ones;
 * this puts in the one that a request came to.
 */
export function withOrigin(text: string, { headers }: Pick<IncomingMessage, 'headers'>): string {
  const host = readText(headers.host).replace(/[^\w.:[\]-]/g, '') || '127.0.0.1';
  return text.replaceAll(BASE, `http://${host}`);
}
