import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

/** A link in the text of a listing: to a member, written as "user/12", or to a page of the web. */
export function openListingLink(address: string, navigateTo: NavigateTo): void {
  if (!/^\/?user\//.test(address)) return NavigateToInternalBrowser({ url: address });
  const [, idUser] = /\/(\d+)$/.exec(address) ?? [];
  if (idUser) navigateTo('ProfileScreen', { idUser });
}
