import { Component } from 'react';

import type { Endpoint } from '@/core/api/endpoint';
import { getProfileDetail } from '@/core/api/endpoints/memberRecord';
import { getBannerPopup, getCurrentSDKVersion } from '@/core/api/endpoints/settings';
import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { readPopupBanner } from '@/core/api/records/popupBanner';
import { readUserRecord } from '@/core/api/records/userRecord';
import type { UserRecord } from '@/core/api/records/userRecord';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { runtimeVersion } from '@/core/platform/updates';
import { forceUpdate } from '@/core/services/alerts/forceUpdate';
import { switchMember } from '@/core/services/switchMember';
import { startUpBegan, startUpEnded, takeColdStartNotification } from '@/core/services/coldStartNotification';
import { NavigationService } from '@/core/services/navigationService';
import { refreshMember } from '@/core/services/refreshMember';
import { USER_NOT_FOUND } from '@/core/services/refusedRequests';
import { registerUser } from '@/core/services/registerUser';
import { loadRouteMapping } from '@/core/services/routeMapping';
import type { AuthRoute } from '@/core/services/routeParams';
import {
  KEY_COACHMARK_LEVEL, KEY_EXPLORE, KEY_FORGOT_PASSWROD_EMAIL, KEY_RECENT_SEARCH, KEY_UNREAD_MESSAGE_COUNT,
  KEY_USER_LAST_SKIPPED_STEP,
} from '@/core/storage/keys';
import {
  clearLocalStorage, getCollabLv1Cache, getExploreCache, getLocalStorage, getRecent, getRegistrationData, getUserCache,
  getUserId, setUserCache,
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
import { withTimeout } from '@/core/util/withTimeout';
import { readId, readJson, readNumber, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

import { firstRoute } from './firstRoute';
import { reserveBannerView } from './popupBanner';

export const startUpActions = {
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

type StartUpProps = EnhancedScreenProps & typeof startUpActions;

/** A cache that can't be read counts as none: the start goes on without it. */
const orNothing = <T,>(reading: Promise<T>): Promise<T | null> => reading.catch(() => null);

/** How long the first route waits for the service; after that what is stored decides. */
const FIRST_ROUTE_TIMEOUT_MS = 5000;

const firstNumber = (text: unknown): number => Number(/\d+/.exec(readText(text))?.[0] ?? NaN);

/**
 * Brings back what the last run knew, loads the member and decides where the app opens. It always opens somewhere:
 * every request below may be refused or stay without an answer, and every stored text may be broken.
 */
export abstract class StartUpScreen extends Component<StartUpProps> {
  abstract _openApp(): void;
  abstract _openRegistrationStep(route: AuthRoute): void;
  /** The sign-in flow over the app: a registration waits there, or a member whom the service no longer knows. */
  abstract _openSignIn(): void;

  /** What else starts beside the loads, if anything. */
  _startInParallel(_id: Id): void {}

  /** One request whose answer also counts when it comes after this screen has closed. */
  _sendRequest = <P, R>(endpoint: Endpoint<P, R>, parameters: P) =>
    new Promise<ApiResult<R>>((resolve) => {
      void this.props.dispatch(endpoint, parameters, resolve, true, false).then(resolve);
    });

  /** The member's record; empty for a guest and when none came; null when the service knows no such member. */
  getUserData = async (id: Id): Promise<UserRecord | null> => {
    if (!id) return {};
    const response = await this._sendRequest(getProfileDetail, { id_user: id, show: 'all' });
    if (response.message === USER_NOT_FOUND) return null;
    return isAccepted(response) ? response.result : {};
  };

  _checkSdkVersion = async () => {
    const response = await this._sendRequest(getCurrentSDKVersion, {});
    if (isAccepted(response) && firstNumber(runtimeVersion) < firstNumber(response.result.value)) forceUpdate();
  };

  _getBanner = async (id: Id) => {
    if (!id) return;
    const response = await this._sendRequest(getBannerPopup, { id_user: id });
    const value = isAccepted(response) ? response.result.value : undefined;
    if (!value) {
      this.props.clearBanner();
      return;
    }
    const banner = readPopupBanner(value);
    // Its picture may have taken longer than the member stayed.
    if (banner && (await reserveBannerView(banner)) && readId(await getUserId()) === id) this.props.setBanner(banner);
  };

  _bootstrapAsync = async () => {
    let id: Id = '';
    let isMember = false;
    startUpBegan();
    const mapping = orNothing(loadRouteMapping());
    try {
      this.props.setIsLogin(false);
      id = readId(await getUserId());
      this._startInParallel(id);
      const member = this.getUserData(id);
      const version = orNothing(this._checkSdkVersion());
      const [exploreCache, collabCache] = await Promise.all([orNothing(getExploreCache()), orNothing(getCollabLv1Cache())]);
      const timeoutMs = exploreCache && (await this._canStartFromCache(id)) ? 0 : FIRST_ROUTE_TIMEOUT_MS;
      const [loaded] = await Promise.all([
        withTimeout(member.then((record) => ({ record })), timeoutMs),
        withTimeout(mapping, timeoutMs),
        withTimeout(version, timeoutMs),
      ]);
      void this._restoreRecentSearch();
      await orNothing(this._restoreCachedLists(exploreCache, collabCache));
      this.props.setCoachmarkLevel(readNumber(await orNothing(getLocalStorage(KEY_COACHMARK_LEVEL))));
      this.props.setUnreadMessage(readNumber(await orNothing(getLocalStorage(KEY_UNREAD_MESSAGE_COUNT))));

      const isUnknown = loaded?.record === null;
      isMember = Boolean(id) && !isUnknown;
      if (!id) await this._startGuest();
      else if (isUnknown) await this._startDeletedMember();
      else await this._startMember(id, loaded?.record ?? {});
      if (isMember && !loaded?.record?.id_user) void member.then((record) => this._handleLateResponse(id, record));
    } catch (error) {
      ErrorReporter.notify(error);
      this._openApp();
    }
    startUpEnded(isMember);
    if (isMember) await this._connect(id, mapping);
  };

  /** Nobody waits for this: the member may still be asked about notifications. Links need the mapping to be opened. */
  async _connect(id: Id, mapping: Promise<unknown>) {
    await withTimeout(mapping, FIRST_ROUTE_TIMEOUT_MS);
    if (readId(await orNothing(getUserId())) !== id) return;
    void registerUser(id);
    this.props.setLoading(false);
  }

  async _restoreCachedLists(exploreCache: string | null, collabCache: string | null) {
    if (exploreCache) this.props.setExploreData(readExploreCache(exploreCache));
    if (collabCache) this.props.setCollabData(readCollabCache(collabCache));
  }

  async _restoreRecentSearch() {
    const recents = await orNothing(getRecent(KEY_RECENT_SEARCH));
    if (recents) this.props.setRecentSearch(recents.map((text) => readText(text)).filter(Boolean));
  }

  async _startMember(id: Id, loaded: UserRecord) {
    const lastSkipped = await orNothing(getLocalStorage(KEY_USER_LAST_SKIPPED_STEP));
    const member = loaded.id_user ? loaded : await this._cachedRecord(id);
    if (member.id_user) this._storeMember(member);
    // Without a record they are a member all the same.
    else this.props.setUserDetail({ id_user: id });

    const target = takeColdStartNotification();
    const step = firstRoute(member, lastSkipped);
    if (target) NavigationService.navigate(target.to, target.payload);
    else if (step) this._openRegistrationStep(step);
    else this._openApp();
  }

  _storeMember(member: UserRecord) {
    this.props.setUserDetail(member);
    void orNothing(setUserCache(JSON.stringify(member)));
  }

  /** The answer that the first route couldn't wait for, or that never came: then the record is asked for again. */
  async _handleLateResponse(id: Id, member: UserRecord | null) {
    if (readId(await orNothing(getUserId())) !== id) return;
    if (member?.id_user) {
      this._storeMember(member);
    } else if (member) {
      refreshMember();
    } else {
      await switchMember();
      NavigationService.startWithSignIn();
    }
  }

  /** What the sign-in has just given, or what is left of the last run. */
  async _cachedRecord(id: Id): Promise<UserRecord> {
    const { user } = appStore.getState().auth;
    return user.id_user === id ? user : this._readCachedMember(id);
  }

  /** Only the member's own: another one's record may be left from before. */
  async _readCachedMember(id: Id): Promise<UserRecord> {
    const cached = readUserRecord(readJson(await orNothing(getUserCache())));
    return cached.id_user === id ? cached : {};
  }

  /** Whether the last run's record is enough to open the app on its first tab, before any answer. */
  async _canStartFromCache(id: Id): Promise<boolean> {
    if (!id) return true;
    const member = await this._readCachedMember(id);
    return Boolean(member.id_user) && !firstRoute(member, await orNothing(getLocalStorage(KEY_USER_LAST_SKIPPED_STEP)));
  }

  async _startDeletedMember() {
    await switchMember();
    this._openSignIn();
  }

  async _startGuest() {
    const registration = await orNothing(getRegistrationData());
    if (registration?.data.id_user) {
      this.props.setRegistration(registration);
      this._openSignIn();
      return;
    }
    await clearLocalStorage([KEY_EXPLORE, KEY_FORGOT_PASSWROD_EMAIL]);
    this._openApp();
  }
}
