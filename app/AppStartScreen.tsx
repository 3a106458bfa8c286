import { Component } from 'react';

import { getProfileDetail } from '@/core/api/endpoints/memberRecord';
import { getBannerPopup, getCurrentSDKVersion } from '@/core/api/endpoints/settings';
import { isAccepted } from '@/core/api/envelope';
import { readPopupBanner } from '@/core/api/records/popupBanner';
import { readUserRecord } from '@/core/api/records/userRecord';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { runtimeVersion } from '@/core/platform/updates';
import { forceUpdate } from '@/core/services/alerts/forceUpdate';
import { listenForLinks } from '@/core/services/deepLinkService';
import { NavigationService } from '@/core/services/navigationService';
import { refreshMember } from '@/core/services/refreshMember';
import { USER_NOT_FOUND } from '@/core/services/refusedRequests';
import { registerUser } from '@/core/services/registerUser';
import { loadRouteMapping } from '@/core/services/routeMapping';
import type { AuthRoute } from '@/core/services/routeParams';
import { switchMember } from '@/core/services/switchMember';
import { holdTappedTargets, isScreenWaiting, openWaitingTarget } from '@/core/services/tappedTarget';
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
import { bannerDispatcher } from '@/core/store/banner';
import { collabDispatcher } from '@/core/store/collab';
import { exploreDispatcher } from '@/core/store/explore';
import { messageDispatcher } from '@/core/store/message';
import { setRegistration } from '@/core/store/register';
import { searchActions } from '@/core/store/search';
import { settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';
import { readId, readJson, readNumber, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { withTimeout } from '@/core/util/withTimeout';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

import { firstRoute } from './firstRoute';
import { reserveBannerView } from './reserveBannerView';

export const appStartActions = {
  setIsLogin: appDispatcher.setIsLogin,
  setLoading: appDispatcher.setLoading,
  setUserDetail: authDispatcher.setUserDetail,
  setCoachmarkLevel: settingDispatcher.setCoachmarkLevel,
  setUnreadMessage: messageDispatcher.setUnreadMessage,
  setExploreData: exploreDispatcher.setExploreData,
  setCollabData: collabDispatcher.setCollabData,
  setRecentSearch: searchActions.setRecentSearch,
  setRegistration,
  setBanner: bannerDispatcher.setBanner,
  clearBanner: bannerDispatcher.clearBanner,
};

type AppStartProps = EnhancedScreenProps & typeof appStartActions;

/** Resolves with null instead of rejecting, so that the start-up continues without the value. */
const orNull = <T,>(reading: Promise<T>): Promise<T | null> => reading.catch(() => null);

/**
 * The maximum time that the start-up waits for the service. After that, the data on the phone decides which screen opens
 * first.
 */
const FIRST_ROUTE_TIMEOUT_MS = 5000;

const firstNumber = (text: unknown): number => Number(/\d+/.exec(readText(text))?.[0] ?? NaN);

/**
 * Restores the data of the last run, loads the member and decides which screen opens first. A screen must always open, even
 * if requests are refused or get no response, or if stored data is corrupt.
 */
export abstract class AppStartScreen extends Component<AppStartProps> {
  abstract _openApp(): void;
  abstract _openRegistrationStep(route: AuthRoute): void;
  /**
   * Opens the sign-in flow over the app, for an unfinished registration or for a member whom the service no longer knows.
   */
  abstract _openSignIn(): void;

  /** Called before the member's record is loaded. Subclasses use it to start tasks that nothing has to wait for. */
  _startInParallel(_id: Id): void {}

  /**
   * Resolves with the member's record. Resolves with an empty record for guests and after a failed request, and with "deleted"
   * if the service doesn't know the member.
   */
  getUserData = async (id: Id): Promise<UserRecord | 'deleted'> => {
    if (!id) return {};
    const response = await sendRequest(getProfileDetail, { id_user: id, show: 'all' });
    if (response.message === USER_NOT_FOUND) return 'deleted';
    return isAccepted(response) ? response.result : {};
  };

  _checkSdkVersion = async () => {
    const response = await sendRequest(getCurrentSDKVersion, {});
    if (isAccepted(response) && firstNumber(runtimeVersion) < firstNumber(response.result.value)) forceUpdate();
  };

  _getBanner = async (id: Id) => {
    if (!id) return;
    const response = await sendRequest(getBannerPopup, { id_user: id });
    const value = isAccepted(response) ? response.result.value : undefined;
    if (!value) {
      this.props.clearBanner();
      return;
    }
    const banner = readPopupBanner(value);
    // The member may have signed out while the banner's picture was loading. In this case, ignore the banner.
    if (banner && (await reserveBannerView(banner)) && readId(await getUserId()) === id) this.props.setBanner(banner);
  };

  _bootstrapAsync = async () => {
    let id: Id = '';
    let isMember = false;
    holdTappedTargets();
    const mapping = orNull(loadRouteMapping());
    try {
      this.props.setIsLogin(false);
      id = readId(await getUserId());
      this._startInParallel(id);
      const member = this.getUserData(id);
      const version = orNull(this._checkSdkVersion());
      const [exploreCache, collabCache] = await Promise.all([orNull(getExploreCache()), orNull(getCollabLv1Cache())]);
      const timeoutMs = exploreCache && (await this._canStartFromCache(id)) ? 0 : FIRST_ROUTE_TIMEOUT_MS;
      const [loaded] = await Promise.all([
        withTimeout(member, timeoutMs),
        withTimeout(mapping, timeoutMs),
        withTimeout(version, timeoutMs),
      ]);
      void this._restoreRecentSearch();
      await orNull(this._restoreCachedLists(exploreCache, collabCache));
      this.props.setCoachmarkLevel(readNumber(await orNull(getLocalStorage(KEY_COACHMARK_LEVEL))));
      this.props.setUnreadMessage(readNumber(await orNull(getLocalStorage(KEY_UNREAD_MESSAGE_COUNT))));

      if (!id) {
        await this._startGuest();
      } else if (loaded === 'deleted') {
        await this._startDeletedMember();
      } else {
        isMember = true;
        await this._startMember(id, loaded ?? {});
        if (!loaded?.id_user) member.then((record) => this._handleLateResponse(id, record)).catch(ErrorReporter.notify);
      }
    } catch (error) {
      ErrorReporter.notify(error);
      this._openApp();
    }
    openWaitingTarget(isMember);
    if (isMember) await this._connect(id, mapping);
    // The link service forgets a link when the guest leaves the app, for example to verify their e-mail address. So receive the
    // link now. Its screen opens after the sign-in.
    else listenForLinks();
  };

  /**
   * Connects the member to push notifications, links and live events. Links can't be opened without the route mapping, so
   * this function waits for the mapping first. `registerUser` isn't awaited, because it may ask the member to allow
   * notifications.
   */
  async _connect(id: Id, mapping: Promise<unknown>) {
    await withTimeout(mapping, FIRST_ROUTE_TIMEOUT_MS);
    if (readId(await orNull(getUserId())) !== id) return;
    void registerUser(id);
    this.props.setLoading(false);
  }

  async _restoreCachedLists(exploreCache: string | null, collabCache: string | null) {
    if (exploreCache) this.props.setExploreData(readExploreCache(exploreCache));
    if (collabCache) this.props.setCollabData(readCollabCache(collabCache));
  }

  async _restoreRecentSearch() {
    const recents = await orNull(getRecent(KEY_RECENT_SEARCH));
    if (recents) this.props.setRecentSearch(recents.map((text) => readText(text)).filter(Boolean));
  }

  async _startMember(id: Id, loaded: UserRecord) {
    const lastSkipped = await orNull(getLocalStorage(KEY_USER_LAST_SKIPPED_STEP));
    const member = loaded.id_user ? loaded : await this._cachedRecord(id);
    if (member.id_user) this._storeMember(member);
    // The member is signed in even if no record could be loaded, so store at least the id.
    else this.props.setUserDetail({ id_user: id });

    // The screen of a tapped notification or link replaces the usual first screen, even if the registration is unfinished.
    if (isScreenWaiting()) {
      openWaitingTarget(true);
      return;
    }
    // Only use the record from the service here. The member may have completed the registration on another phone since the record
    // was cached. The app would then show an old registration step, and without a connection the member couldn't leave it.
    const step = firstRoute(loaded, lastSkipped);
    if (step) this._openRegistrationStep(step);
    else this._openApp();
  }

  _storeMember(member: UserRecord) {
    this.props.setUserDetail(member);
    void orNull(setUserCache(JSON.stringify(member)));
  }

  /**
   * Called if the first screen was opened without the member's record from the service. Stores the record if it has arrived
   * since then. If the request failed, requests the record again. If the service no longer knows the member, signs them out.
   */
  async _handleLateResponse(id: Id, member: UserRecord | 'deleted') {
    if (readId(await orNull(getUserId())) !== id) return;
    if (member === 'deleted') {
      await switchMember();
      NavigationService.resetToSignIn();
    } else if (member.id_user) {
      this._storeMember(member);
    } else {
      refreshMember();
    }
  }

  /**
   * Returns the record that the sign-in has just stored in the Redux store. If there is none, returns the record that the
   * phone has cached.
   */
  async _cachedRecord(id: Id): Promise<UserRecord> {
    const { user } = appStore.getState().auth;
    return user.id_user === id ? user : this._readCachedMember(id);
  }

  /** Returns an empty record if the cached one belongs to another member. */
  async _readCachedMember(id: Id): Promise<UserRecord> {
    const cached = readUserRecord(readJson(await orNull(getUserCache())));
    return cached.id_user === id ? cached : {};
  }

  /**
   * Returns true if the app can open its first tab before the service responds. This is possible for guests, and for members
   * whose cached record shows a complete registration.
   */
  async _canStartFromCache(id: Id): Promise<boolean> {
    if (!id) return true;
    const member = await this._readCachedMember(id);
    return Boolean(member.id_user) && !firstRoute(member, await orNull(getLocalStorage(KEY_USER_LAST_SKIPPED_STEP)));
  }

  async _startDeletedMember() {
    await switchMember();
    this._openSignIn();
  }

  async _startGuest() {
    const registration = await orNull(getRegistrationData());
    if (registration?.data.id_user) {
      this.props.setRegistration(registration);
      this._openSignIn();
      return;
    }
    await clearLocalStorage([KEY_EXPLORE, KEY_FORGOT_PASSWROD_EMAIL]);
    this._openApp();
  }
}
