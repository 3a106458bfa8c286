import { ask } from '@/core/api/ask';
import { postLogCreateCollab } from '@/core/api/endpoints/logs';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';

/** Begins a new project; guests sign in first. */
export function createCollab({ userData, navigateTo }: Pick<MemberScreenProps, 'userData' | 'navigateTo'>): void {
  if (!userData.id_user) {
    navigateTo('AuthNavigator');
    return;
  }
  navigateTo('CollaborationForm');
  void ask(postLogCreateCollab, { id_user: userData.id_user });
}
