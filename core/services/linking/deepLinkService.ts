import { onLink } from '@/core/platform/links';
import type { BranchLinkData } from '@/core/platform/links';
import { readText } from '@/core/util/read';

import type { RouteRequest } from './routeMapping';
import { openTapped } from './tappedTarget';

/**
 * Returns the path of an opened link, in the format that `getNotifMappingAction` expects. Returns `undefined` if the app was
 * opened without a link.
 */
export function linkRequest(parameters: BranchLinkData | undefined): RouteRequest | undefined {
  if (!parameters?.['+clicked_branch_link']) return undefined;
  return { url_mobile: 'internal_link', url: readText(parameters.$deeplink_path) };
}

/** Opens the screen of each opened link. Call this only once while the app is running. */
export function listenForLinks(): void {
  onLink((parameters) => {
    const request = linkRequest(parameters);
    if (request) void openTapped(request);
  });
}
