import { switchMember } from '@/core/services/switchMember';
import { NavigationService } from '@/core/services/navigationService';

/** Signs the member out and restarts the app for a guest. */
export async function startAsGuest(): Promise<void> {
  await switchMember();
  NavigationService.startAnew();
}
