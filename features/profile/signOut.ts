import { NavigationService } from '@/core/services/navigationService';
import { switchMember } from '@/core/services/switchMember';

/** Signs the member out and restarts the app for a guest. */
export async function signOut(): Promise<void> {
  await switchMember();
  NavigationService.restart();
}
