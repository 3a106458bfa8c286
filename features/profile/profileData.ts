import { getSchedule } from '@/core/api/endpoints/profile';
import { getUserFeed } from '@/core/api/endpoints/timeline';
import { isAccepted, mapResult } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import type { ProfileDetail } from '@/core/api/records/profileDetail';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import { sendRequest } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { postsDispatcher } from '@/core/store/posts';
import { appStore } from '@/core/store/store';
import type { Id } from '@/core/util/read';

import { fetchAccountType, fetchProfile, fetchProfilePage, fetchWorks } from './profilePage';
import type { ProfileIds, ProfilePage } from './profilePage';

export interface LoadedProfile {
  page: LoadedRecord<ProfilePage>;
  posts: PagedRows<TimelinePost>;
  schedules: LoadedRecord<readonly PerformanceSchedule[]>;
}

interface Options {
  ids: ProfileIds;
  /**
   * If false, the owner's posts, concerts and subscription package aren't requested. The lists of posts and concerts are then
   * empty.
   */
  hasContent: boolean;
  onChange: (loaded: LoadedProfile) => void;
}

class ProfileData {
  _options: Options;
  /** Counts the requests for the profile, because their responses may arrive in a different order. */
  _requestId = 0;
  /** The number of the request that returned the shown profile. Responses to older requests are ignored. */
  _shownRequestId = 0;

  posts = createListLoader<TimelinePost>({
    limit: 10,
    nextLimit: 20,
    endsOnEmptyPage: true,
    keyExtractor: ({ id_timeline: id }) => id,
    onChange: (posts) => this._show({ posts }),
    load: async (paging) => {
      if (!this._options.hasContent) return [];
      const { idOwner, idViewer } = this._options.ids;
      const response = await sendRequest(getUserFeed, { timeline_from: idOwner, id_user: idViewer, ...paging });
      if (!isAccepted(response)) return undefined;
      appStore.dispatch(postsDispatcher.setPosts(response.result));
      return response.result;
    },
  });

  page = createRecordLoader<ProfilePage>({
    onChange: (page) => this._show({ page }),
    load: async () => {
      const { ids, hasContent } = this._options;
      this._requestId += 1;
      const requestId = this._requestId;
      const [response] = await Promise.all([
        fetchProfilePage(ids, { before: this.loaded.page.record, needsAccountType: hasContent }),
        this.posts.reloadAllPages(),
      ]);
      return mapResult(response, (page) => ({ ...page, profile: this._latestProfile(page.profile, requestId) }));
    },
  });

  schedules = createRecordLoader<readonly PerformanceSchedule[]>({
    onChange: (schedules) => this._show({ schedules }),
    load: async () => {
      const { ids, hasContent } = this._options;
      return hasContent ? sendRequest(getSchedule, { id_user: ids.idOwner }) : { code: 200, result: [] };
    },
  });

  /** Removes a deleted work from the lists without loading them again. If a reload failed, the work would stay visible. */
  removeWork = (id: Id): void => {
    const without = (works: readonly Journey[] | undefined) => works?.filter(({ id_journey }) => id_journey !== id);
    this.page.edit(({ works: { song, video, performance_journey, visual_art }, ...page }) => ({
      ...page,
      works: {
        song: without(song),
        video: without(video),
        performance_journey: without(performance_journey),
        visual_art: without(visual_art),
      },
    }));
  };

  /** Removes a deleted concert from the list at once, and then loads the list again. */
  removeSchedule = ({ id_schedule: id }: PerformanceSchedule): void => {
    this.schedules.update((all) => all.filter(({ id_schedule }) => id_schedule !== id));
    void this.schedules.load();
  };

  loaded: LoadedProfile = {
    page: this.page.loaded,
    posts: this.posts.page,
    schedules: this.schedules.loaded,
  };

  constructor(options: Options) {
    this._options = options;
  }

  _show(change: Partial<LoadedProfile>) {
    this.loaded = { ...this.loaded, ...change };
    this._options.onChange(this.loaded);
  }

  /** Loads only the profile, without its works. */
  refreshDetail = async (): Promise<void> => {
    this._requestId += 1;
    const requestId = this._requestId;
    const { ids, hasContent } = this._options;
    const isMine = ids.idOwner === ids.idViewer;
    const [response, accountType] = await Promise.all([
      fetchProfile(ids),
      hasContent && isMine ? fetchAccountType(ids.idOwner) : undefined,
    ]);
    if (!isAccepted(response)) return;
    this.page.update((page) => ({
      ...page,
      accountType: accountType ?? page.accountType,
      profile: this._latestProfile(response.result, requestId),
    }));
  };

  _latestProfile(profile: ProfileDetail, requestId: number): ProfileDetail {
    const { record } = this.loaded.page;
    if (record && requestId < this._shownRequestId) return record.profile;
    this._shownRequestId = requestId;
    return profile;
  }

  /**
   * Loads the artworks for the screen that shows all of them. If the request fails, resolves with the artworks that are
   * already loaded.
   */
  getArtwork = async (): Promise<readonly Journey[]> =>
    (await fetchWorks('visual_art', this._options.ids)) ?? this.loaded.page.record?.works.visual_art ?? [];
}

export type { ProfileData };

/** Creates an object that loads and stores everything that a profile shows. */
export const createProfileData = (options: Options): ProfileData => new ProfileData(options);
