import type { IncomingMessage } from 'node:http';

import { readText } from '@/core/util/read';

import { BASE } from './state';

/**
 * Puts the service's address into URLs that begin with `BASE`. Phones, tests and browsers reach the service at different
 * addresses, so this uses the address to which the request was sent.
 */
export function withOrigin(text: string, { headers }: Pick<IncomingMessage, 'headers'>): string {
  const host = readText(headers.host).replace(/[^\w.:[\]-]/g, '') || '127.0.0.1';
  return text.replaceAll(BASE, `http://${host}`);
}
