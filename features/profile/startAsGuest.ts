import { switchMember } from '@/core/services/switchMember';
import { NavigationService } from '@/core/services/navigationService';

/** Lets the member go, and opens the app as it opens for a guest. */
export async function startAsGuest(): Promise<void> {
  await switchMember();
  NavigationService.startAnew();
}
