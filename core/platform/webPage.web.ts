import type { PageAnswer, TakePart } from './webPage';

import { localService } from './appConfig';
export type { PageAnswer, TakePart } from './webPage';

/** Browsers don't read other sites' pages: the local service shows the ones that it knows. */
export async function requestPage(address: string, signal: AbortSignal, take: TakePart): Promise<PageAnswer> {
  if (!localService) throw new Error('Nobody reads pages for a browser here');
  const answer = await fetch(`${localService}outside?url=${encodeURIComponent(address)}`, { signal });
  if (answer.ok) take(await answer.text());
  return { status: answer.status, location: null };
}
