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
import { NavigationService } from '@/core/services/navigationService';
import { refreshMember } from '@/core/services/refreshMember';
import { USER_NOT_FOUND } from '@/core/services/refusedRequests';
import { registerUser } from '@/core/services/registerUser';
import type { AuthRoute } from '@/core/services/routeParams';
import { switchMember } from '@/core/services/switchMember';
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

/**
 * The maximum time that the start waits for the service. After that, the data on the phone decides which screen opens first.
 */
const FIRST_ROUTE_TIMEOUT_MS = 5000;

/**
 * Restores the data of the last run, loads the member, opens the first screen, and connects the member to Pusher's events.
 * A screen must always open, even if requests are refused or get no response, or if stored data is corrupt.
 */
export async function startApp(firstScreens: FirstScreens): Promise<void> {
  const mapping = loadRouteMapping();
  const openFirstScreen = await prepareFirstScreen(firstScreens, mapping).catch((error: unknown) => {
    ErrorReporter.notify(error);
    return firstScreens.openApp;
  });

  const id = viewerId();
  openFirstScreen();
  openWaitingTarget();
  if (id) await connect(id);
}

/** Restores the data of the last run, and loads the member. Resolves with the function that opens the first screen. */
async function prepareFirstScreen(firstScreens: FirstScreens, mapping: Promise<void>): Promise<() => void> {
  const { openApp, openSignIn } = firstScreens;
  appStore.dispatch(appDispatcher.setIsLogin(false));
  const id = readId(await getUserId());
  const request = getUserData(id);
  const versionCheck = orNull(_checkSdkVersion());
  const [exploreCache, cachedMember, lastSkipped] = await Promise.all([
    orNull(getExploreCache()),
    readCachedMember(id),
    orNull(getLocalStorage(KEY_USER_LAST_SKIPPED_STEP)),
  ]);

  // Don't wait for the service if the first tab has cached content. The only exception is a member who may have to continue
  // their registration.
  const isRegistered = Boolean(cachedMember.id_user) && !firstRoute(cachedMember, lastSkipped);
  const timeoutMs = exploreCache && (!id || isRegistered) ? 0 : FIRST_ROUTE_TIMEOUT_MS;
  const [loaded] = await Promise.all([
    withTimeout(request, timeoutMs),
    withTimeout(mapping, timeoutMs),
    withTimeout(versionCheck, timeoutMs),
    orNull(restoreStoredData(exploreCache)),
  ]);

  // If somebody has signed in or out while the data was loading, it belongs to another user. So begin again.
  if (!(await isSignedIn(id))) return prepareFirstScreen(firstScreens, mapping);
  if (!id) return (await restoreRegistration()) ? openSignIn : openApp;
  if (loaded === 'deleted') {
    await switchMember();
    return openSignIn;
  }
  if (loaded?.id_user) {
    storeMember(loaded);
  } else {
    storeKnownMember(id, cachedMember);
    request.then((late) => handleLateResponse(id, late)).catch(ErrorReporter.notify);
  }
  // Only use the record from the service here. The member may have completed the registration on another phone since the record
  // was cached. The app would then show an old registration step, and without a connection the member couldn't leave it.
  const step = firstRoute(loaded ?? {}, lastSkipped);
  return step ? () => openSignIn(step) : openApp;
}

/**
 * Connects the member to push notifications and live events. `registerUser` isn't awaited, because it may ask the member to allow
 * notifications.
 */
async function connect(id: Id): Promise<void> {
  if (!(await isSignedIn(id))) return;
  void registerUser(id);
  appStore.dispatch(appDispatcher.setLoading(false));
}

/**
 * Called if the first screen was opened without the member's record from the service. Stores the record if it has arrived
 * since then. If the request failed, requests the record again. If the service no longer knows the member, signs them out.
 */
async function handleLateResponse(id: Id, member: UserRecord | 'deleted'): Promise<void> {
  if (!(await isSignedIn(id))) return;
  if (member === 'deleted') {
    await switchMember();
    NavigationService.resetToSignIn();
  } else if (member.id_user) {
    storeMember(member);
  } else {
    refreshMember();
  }
}

/**
 * Resolves with the member's record. Resolves with an empty record for guests and after a failed request, and with "deleted"
 * if the service doesn't know the member.
 */
async function getUserData(id: Id): Promise<UserRecord | 'deleted'> {
  if (!id) return {};
  const response = await sendRequest(getProfileDetail, { id_user: id, show: 'all' });
  if (response.message === USER_NOT_FOUND) return 'deleted';
  return isAccepted(response) ? response.result : {};
}

const firstNumber = (text: unknown): number => Number(/\d+/.exec(readText(text))?.[0] ?? NaN);

async function _checkSdkVersion(): Promise<void> {
  const response = await sendRequest(getCurrentSDKVersion, {});
  if (isAccepted(response) && firstNumber(runtimeVersion) < firstNumber(response.result.value)) forceUpdate();
}

/** Resolves with null instead of rejecting, so that the start continues without the value. */
const orNull = <T>(reading: Promise<T>): Promise<T | null> => reading.catch(() => null);

/** Resolves with true if the current user still has this id. The id of a guest is empty. */
const isSignedIn = async (id: Id): Promise<boolean> => readId(await orNull(getUserId())) === id;

/** Resolves with an empty record if the cached one belongs to another member. */
async function readCachedMember(id: Id): Promise<UserRecord> {
  const cached = readUserRecord(readJson(await orNull(getUserCache())));
  return cached.id_user === id ? cached : {};
}

/** Call this if the service hasn't responded. Uses the member's record from the Redux store or the cache. */
function storeKnownMember(id: Id, cached: UserRecord): void {
  // After a sign-in, the Redux store already contains the member's record, but the cache is still empty.
  const { user } = appStore.getState().auth;
  const member = user.id_user === id ? user : cached;
  if (member.id_user) storeMember(member);
  // The member is signed in even if there is no record, so store at least the id.
  else appStore.dispatch(authDispatcher.setUserDetail({ id_user: id }));
}

function storeMember(member: UserRecord): void {
  appStore.dispatch(authDispatcher.setUserDetail(member));
  void orNull(setUserCache(JSON.stringify(member)));
}

/**
 * Restores a registration that was interrupted after the account had been created. If there is none, resolves with false, and
 * deletes the stored data of the last member or guest.
 */
async function restoreRegistration(): Promise<boolean> {
  const registration = await orNull(getRegistrationData());
  if (registration?.data.id_user) {
    appStore.dispatch(setRegistration(registration));
    return true;
  }
  await clearLocalStorage([KEY_EXPLORE, KEY_FORGOT_PASSWROD_EMAIL]);
  return false;
}

/** Copies data of the last run from the phone's storage to the Redux store. */
async function restoreStoredData(exploreCache: string | null): Promise<void> {
  const [collabCache, coachmarkLevel, unreadCount, recents] = await Promise.all([
    orNull(getCollabLv1Cache()),
    orNull(getLocalStorage(KEY_COACHMARK_LEVEL)),
    orNull(getLocalStorage(KEY_UNREAD_MESSAGE_COUNT)),
    orNull(getRecent(KEY_RECENT_SEARCH)),
  ]);
  if (exploreCache) appStore.dispatch(exploreDispatcher.setExploreData(readExploreCache(exploreCache)));
  if (collabCache) appStore.dispatch(collabDispatcher.setCollabData(readCollabCache(collabCache)));
  appStore.dispatch(settingDispatcher.setCoachmarkLevel(readNumber(coachmarkLevel)));
  appStore.dispatch(messageDispatcher.setUnreadMessage(readNumber(unreadCount)));
  if (recents) appStore.dispatch(searchActions.setRecentSearch(readTexts(recents)));
}
