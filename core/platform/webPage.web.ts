import { localService } from '@/core/services/appConfig';

import type { PageAnswer } from './webPage';

export type { PageAnswer } from './webPage';

/** Browsers don't read other sites' pages: the local service shows the ones that it knows. */
export async function requestPage(address: string, limit: number, signal: AbortSignal): Promise<PageAnswer> {
  if (!localService) throw new Error('Nobody reads pages for a browser here');
  const answer = await fetch(`${localService}outside?url=${encodeURIComponent(address)}`, { signal });
  return {
    status: answer.status,
    location: null,
    address: answer.headers.get('x-final-url') ?? address,
    contentType: answer.headers.get('content-type') ?? '',
    text: (await answer.text()).slice(0, limit),
  };
}
