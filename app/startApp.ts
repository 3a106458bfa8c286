import { getProfileDetail } from '@/core/api/endpoints/memberRecord';
import { getCurrentSDKVersion } from '@/core/api/endpoints/settings';
import { isAccepted } from '@/core/api/envelope';
import { readUserRecord } from '@/core/api/records/userRecord';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { runtimeVersion } from '@/core/platform/updates';
import { forceUpdate } from '@/core/services/alerts/forceUpdate';
import { loadRouteMapping } from '@/core/services/linking/routeMapping';
import { openWaitingTarget } from '@/core/services/linking/tappedTarget';
import { refreshMember } from '@/core/services/refreshMember';
import { registerUser } from '@/core/services/registerUser';
import type { AuthRoute } from '@/core/services/routeParams';
import {
  KEY_COACHMARK_LEVEL,
  KEY_EXPLORE,
  KEY_FORGOT_PASSWROD_EMAIL,
  KEY_RECENT_SEARCH,
  KEY_UNREAD_MESSAGE_COUNT,
  KEY_USER_LAST_SKIPPED_STEP,
} from '@/core/storage/keys';
import {
  clearLocalStorage,
  getCollabLv1Cache,
  getExploreCache,
  getLocalStorage,
  getNotificationFlagCache,
  getRecent,
  getRegistrationData,
  getUserCache,
  getUserId,
  setUserCache,
} from '@/core/storage/localStorage';
import { readCollabCache, readExploreCache } from '@/core/storage/readCaches';
import { appDispatcher } from '@/core/store/app';
import { authDispatcher } from '@/core/store/auth';
import { collabDispatcher } from '@/core/store/collab';
import { exploreDispatcher } from '@/core/store/explore';
import { messageDispatcher } from '@/core/store/message';
import { notificationDispatcher } from '@/core/store/notification';
import { setRegistration } from '@/core/store/register';
import { searchActions } from '@/core/store/search';
import { settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';
import { readId, readJson, readNumber, readText, readTexts } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { withTimeout } from '@/core/util/withTimeout';

import { firstRoute } from './firstRoute';

/** The functions that open the first screen. They are different for `LoadingScreen` and `LoadingModalScreen`. */
interface FirstScreens {
  openApp: () => void;
  /** Opens the sign-in flow on top of the first tab. With `step`, the flow begins at this step of the registration. */
  openSignIn: (step?: AuthRoute) => void;
}

/** The maximum time that the start waits for the member's record. */
const MEMBER_TIMEOUT_MS = 5000;

/** Restores the data of the last run, opens the first screen, and connects the member to live events. */
export async function startApp({ openApp, openSignIn }: FirstScreens): Promise<void> {
  appStore.dispatch(appDispatcher.setIsLogin(false));
  void loadRouteMapping();
  void _checkSdkVersion();
  let openFirstScreen = openApp;
  try {
    const id = readId(await getUserId());
    await restoreStoredData().catch(ErrorReporter.notify);
    if (id) {
      const step = await restoreMember(id);
      if (step) openFirstScreen = () => openSignIn(step);
    } else if (await restoreRegistration()) {
      openFirstScreen = openSignIn;
    }
  } catch (error) {
    // The phone's storage can't be read.
    ErrorReporter.notify(error);
  }
  openFirstScreen();
  openWaitingTarget();
  const id = viewerId();
  if (!id) return;
  void registerUser(id);
  appStore.dispatch(appDispatcher.setLoading(false));
}

const firstNumber = (text: unknown): number => Number(/\d+/.exec(readText(text))?.[0] ?? NaN);

async function _checkSdkVersion(): Promise<void> {
  const response = await sendRequest(getCurrentSDKVersion, {});
  if (isAccepted(response) && firstNumber(runtimeVersion) < firstNumber(response.result.value)) forceUpdate();
}

/**
 * Signs the member in with their cached record, and requests the current one. Resolves with the step at which the member has to
 * continue the registration, or null if it is complete.
 */
async function restoreMember(id: Id): Promise<AuthRoute | null> {
  const [cache, lastSkipped] = await Promise.all([getUserCache(), getLocalStorage(KEY_USER_LAST_SKIPPED_STEP)]);
  const cached = readUserRecord(readJson(cache));
  const isCached = cached.id_user === id;
  // After a sign-in, the Redux store already contains the member's record, but the cache is still empty.
  if (viewerId() !== id) appStore.dispatch(authDispatcher.setUserDetail(isCached ? cached : { id_user: id }));

  const request = loadMember(id);
  if (isCached && !firstRoute(cached, lastSkipped)) return null;
  // Don't use the cached record here, because the member may have completed the registration on another phone. Without a
  // connection, they couldn't leave it here.
  return firstRoute((await withTimeout(request, MEMBER_TIMEOUT_MS)) ?? {}, lastSkipped);
}

/**
 * Stores and returns the member's current record. Returns an empty record if the request fails, and repeats it in the background.
 */
async function loadMember(id: Id): Promise<UserRecord> {
  const response = await sendRequest(getProfileDetail, { id_user: id, show: 'all' });
  // The member may have signed out in the meantime.
  if (viewerId() !== id) return {};
  if (!isAccepted(response) || !response.result.id_user) {
    refreshMember();
    return {};
  }
  appStore.dispatch(authDispatcher.setUserDetail(response.result));
  setUserCache(JSON.stringify(response.result)).catch(() => undefined);
  return response.result;
}

/**
 * Restores a registration that was interrupted after the account had been created. If there is none, resolves with false, and
 * deletes the stored data of the last member or guest.
 */
async function restoreRegistration(): Promise<boolean> {
  const registration = await getRegistrationData();
  if (registration?.data.id_user) {
    appStore.dispatch(setRegistration(registration));
    return true;
  }
  await clearLocalStorage([KEY_EXPLORE, KEY_FORGOT_PASSWROD_EMAIL]);
  return false;
}

/** Copies data of the last run from the phone's storage to the Redux store. */
async function restoreStoredData(): Promise<void> {
  const [exploreCache, collabCache, coachmarkLevel, notificationFlag, unreadCount, recents] = await Promise.all([
    getExploreCache(),
    getCollabLv1Cache(),
    getLocalStorage(KEY_COACHMARK_LEVEL),
    getNotificationFlagCache(),
    getLocalStorage(KEY_UNREAD_MESSAGE_COUNT),
    getRecent(KEY_RECENT_SEARCH),
  ]);
  if (exploreCache) appStore.dispatch(exploreDispatcher.setExploreData(readExploreCache(exploreCache)));
  if (collabCache) appStore.dispatch(collabDispatcher.setCollabData(readCollabCache(collabCache)));
  appStore.dispatch(settingDispatcher.setCoachmarkLevel(readNumber(coachmarkLevel)));
  appStore.dispatch(notificationDispatcher.setNotificationFlag(Boolean(notificationFlag)));
  appStore.dispatch(messageDispatcher.setUnreadMessage(readNumber(unreadCount)));
  appStore.dispatch(searchActions.setRecentSearch(readTexts(recents)));
}
