import { changeMember } from '@/core/services/changeMember';
import { NavigationService } from '@/core/services/navigationService';

/** Lets the member go, and opens the app as it opens for a guest. */
export async function startAsGuest(): Promise<void> {
  await changeMember();
  NavigationService.startAnew();
}
