import type { PageAnswer, OnChunk } from './webPage';

import { localService } from './appConfig';
export type { PageAnswer, OnChunk } from './webPage';

/** Browsers don't read other sites' pages: the local service shows the ones that it knows. */
export async function requestPage(address: string, signal: AbortSignal, onChunk: OnChunk): Promise<PageAnswer> {
  if (!localService) throw new Error('Nobody reads pages for a browser here');
  const answer = await fetch(`${localService}outside?url=${encodeURIComponent(address)}`, { signal });
  if (answer.ok) onChunk(await answer.text());
  return { status: answer.status, location: null };
}
