import { localService } from './appConfig';
import type { PageResponse, OnChunk } from './webPage';

export type { PageResponse, OnChunk } from './webPage';

/** Browsers don't let the app read pages of other sites. So the local service returns copies of the pages that it knows. */
export async function requestPage(url: string, signal: AbortSignal, onChunk: OnChunk): Promise<PageResponse> {
  if (!localService) throw new Error("Without the local service, browsers can't read pages of other sites");
  const response = await fetch(`${localService}outside?url=${encodeURIComponent(url)}`, { signal });
  if (response.ok) onChunk(await response.text());
  return { status: response.status, location: null };
}
