import { NavigationService } from '@/core/services/navigationService';
import { openLink } from '@/core/services/opening/openLink';
import { getUserIdFromLink } from '@/core/util/getUserIdFromLink';

/** A link in a text: to a member, written as "user/12", or to any address. */
export function openTextLink(address: string): void {
  if (/^\/?user\//.test(address)) NavigationService.push('ProfileScreenNoTab', { idUser: getUserIdFromLink(address) });
  else openLink(address);
}
