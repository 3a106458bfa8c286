import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';
import type { Id } from '@/core/util/read';
import type { ScreenNavigation } from '@/ui/kit/screenProps';

/** The end of an older registration: the sign-in flow closes over the app, which then knows the finished member. */
export function enterApp(navigation: ScreenNavigation, id_user: Id | undefined): void {
  if (id_user) appStore.dispatch(authDispatcher.authGetUserDetailDispatcher({ id_user }));
  navigation.getParent()?.goBack();
}
