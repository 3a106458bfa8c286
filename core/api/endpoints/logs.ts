/*
 * Records what members do in the app, and reads or removes entries of that log. The calls made
 * with `activity` fix the `type` in the query string, while the caller's fields form the JSON
 * body. Callers therefore can't mix up the type and the fields that belong to it.
 */
import type { Id } from '@/core/util/read';

import { get, LIST, post } from '../endpoint';
import { readArtistSearches } from '../records/artistSearch';
import type { ArtistSearch } from '../records/artistSearch';

import type { UserParams, Page, ViewerParams } from './parameters';

/** Creates an endpoint that logs an action of the member. */
const activity = <P extends object>(path: string, type: string) => post<P>(path, undefined, { query: { type } });

/**
 * Requests `v1/log/activity?type=view_menu`, with `value` in the body.
 */
export const postLogActivity = activity<UserParams & { value: string }>('v1/log/activity', 'view_menu');
export const postLogMenuVideo = activity<UserParams & { value: 'video' }>('/v1/Log/activity', 'view_menu');
/**
 * Here `value` is an object, and not a text as in `postLogActivity`.
 */
export const postAdsFeedback = activity<UserParams & { value: { id_ads: Id; feedback: string } }>(
  '/v1/Log/activity',
  'news_feedback',
);
export const postLogMessaging = activity<UserParams & { id_target: Id }>('v1/log/activity', 'messaging');
export const postLogArtistSpotlight = activity<ViewerParams & { id_user: Id }>('v1/log/activity', 'search_artist');
export const postLogViewJourney = activity<UserParams & { id_journey: Id }>('v1/log/activity', 'view_journey');
export const postLogRequestSession = activity<UserParams & { id_ads: Id }>('v1/log/activity', 'session_request');
export const postLogCreateCollab = activity<UserParams>('v1/log/activity', 'view_create_collab');
/**
 * Uses `post` directly because this path takes no `type`.
 */
export const postLogCollab = post<UserParams & { id_ads: Id }>('/v1/Log/collaboration');
export const postLogPremium = post<UserParams & { previous_screen: string; id_ads?: Id | null }>('/v1/log/premium_screen');
export const postLogVelomuPlayEpisode = activity<UserParams & { id_ads: Id; id_episode: Id }>('v1/log/velumo_play', 'messaging');

/**
 * The caller passes `type` here, as a query parameter. It's the same `search_artist` that
 * `postLogArtistSpotlight` writes.
 */
export const getLogActivity = get<ViewerParams & Page & { type: 'search_artist' }, readonly ArtistSearch[]>(
  'v1/log/log_activity',
  readArtistSearches,
  LIST,
);
export const postDeleteLogActivity = post<{ id_log_activity: Id }>('v1/log/remove_activity');
