import { refreshMember } from '@/core/services/refreshMember';
import type { ScreenNavigation } from '@/ui/kit/screen/screenProps';

/** Closes the sign-in flow after the last step of the old registration, version 2. New members use version 3. */
export function closeSignIn(navigation: ScreenNavigation): void {
  refreshMember();
  navigation.getParent()?.goBack();
}
