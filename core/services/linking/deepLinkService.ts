import { onLink } from '@/core/platform/links';
import type { BranchLinkData } from '@/core/platform/links';
import { readText } from '@/core/util/read';

import type { RouteRequest } from './routeMapping';
import { addPendingTap, openTapped } from './tappedTarget';

const DeepLinkService = { subscribe: onLink };

/**
 * Returns the path of an opened link, in the format that `getNotifMappingAction` expects. Returns `undefined` if the app was
 * opened without a link.
 */
export function linkRequest(parameters: BranchLinkData | undefined): RouteRequest | undefined {
  if (!parameters?.['+clicked_branch_link']) return undefined;
  return { url_mobile: 'internal_link', url: readText(parameters.$deeplink_path) };
}

async function openLink(parameters: BranchLinkData | undefined): Promise<void> {
  const request = linkRequest(parameters);
  if (request) await openTapped(request);
}

let isListening = false;

/**
 * Starts listening for links and opens them in the app. Only the first call has an effect, because the link service sends
 * the first link again to every new listener.
 */
export function listenForLinks(): void {
  if (isListening) return;
  isListening = true;
  DeepLinkService.subscribe((parameters) => addPendingTap(openLink(parameters)));
}
