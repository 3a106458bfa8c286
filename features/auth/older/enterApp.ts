import { ErrorReporter } from '@/core/services/errorReporter';
import { KEY_USER_CACHE } from '@/core/storage/keys';
import { removeLocalStorage } from '@/core/storage/localStorage';
import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';
import type { Id } from '@/core/util/read';
import type { ScreenNavigation } from '@/ui/kit/screen/screenProps';

/** After the last step of an older registration the app knows the finished member. */
export function takeInFinished(id_user: Id): void {
  // What the last start has kept would lead the next one back to a step that is done, if the service doesn't answer then.
  removeLocalStorage([KEY_USER_CACHE]).catch(ErrorReporter.notify);
  appStore.dispatch(authDispatcher.authGetUserDetailDispatcher({ id_user }));
}

/** The sign-in flow closes over the app. */
export function enterApp(navigation: ScreenNavigation, id_user: Id | undefined): void {
  if (id_user) takeInFinished(id_user);
  navigation.getParent()?.goBack();
}
