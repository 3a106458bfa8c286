import { switchMember } from '@/core/services/switchMember';
import { NavigationService } from '@/core/services/navigationService';

/** Signs the member out and restarts the app for a guest. */
export async function signOut(): Promise<void> {
  await switchMember();
  NavigationService.restart();
}
