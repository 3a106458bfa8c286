import { postLogCreateCollab } from '@/core/api/endpoints/logs';
import { sendRequest } from '@/core/api/sendRequest';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';

/** Opens the form for a new project. Guests must sign in first. */
export function openCollaborationForm({ userData, navigateTo }: Pick<MemberScreenProps, 'userData' | 'navigateTo'>): void {
  if (!userData.id_user) {
    navigateTo('AuthNavigator');
    return;
  }
  navigateTo('CollaborationForm');
  void sendRequest(postLogCreateCollab, { id_user: userData.id_user });
}
