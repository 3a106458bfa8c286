// Endpoints for everything that members create, buy or book. After a lost response, the member can safely try again: the app
// first checks whether the service has already done it. This file defines how to check that for each endpoint.

import type { Endpoint } from '@/core/api/endpoint';
import { postPromoteBand } from '@/core/api/endpoints/artistPage';
import { postAdsSubmission } from '@/core/api/endpoints/auditions';
import { getCreatedProject, postCollabPost } from '@/core/api/endpoints/collaborations';
import { getAdsDetail } from '@/core/api/endpoints/listings';
import { getPaymentList, postMembershipPlan } from '@/core/api/endpoints/membership';
import { getNotification } from '@/core/api/endpoints/notifications';
import type { UserParams } from '@/core/api/endpoints/parameters';
import {
  getJourneyV2,
  postMusicJourney,
  postPerformanceJourney,
  postProfileAddArt,
  postProfileAddVideo,
  postSongFile,
  postSongLink,
} from '@/core/api/endpoints/portfolio';
import { getSchedule, postSchedule } from '@/core/api/endpoints/profile';
import { getRewardDetail, postClaimReward } from '@/core/api/endpoints/rewards';
import { postCreateSession, postJoinSession } from '@/core/api/endpoints/sessions';
import { getUserFeed, postJourney, postShareTimeline } from '@/core/api/endpoints/timeline';
import { mapResult } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import type { PlacedOrder } from '@/core/api/records/paymentOrder';
import type { CreatedProjectGroups } from '@/core/api/records/project';
import { sendRequest } from '@/core/api/sendRequest';
import { formatDate } from '@/core/util/dateText';

import { idempotentSend, idempotentCreate } from './idempotentCreate';

/** Only the newest records are needed, because the record that is searched for was created just now. */
const NEWEST = { start: 0, limit: 20 } as const;

const createdAt = ({ created_at: time }: { created_at: string }): string => time;

// The timeline

const fetchOwnPosts =
  (isShare: boolean) =>
  async ({ id_user }: UserParams) =>
    mapResult(await sendRequest(getUserFeed, { timeline_from: id_user ?? '', id_user, ...NEWEST }), (posts) =>
      posts.filter(({ additional_data: data }) => (data.type_post === 'share') === isShare),
    );

export const publishPost = idempotentCreate(postJourney, {
  fetchExisting: fetchOwnPosts(false),
  sentFields: ({ description }) => ({ description }),
  displayName: ({ description }) => description || 'Postingan foto',
  createdAt,
});

const SHARED = ['id_ads', 'id_journey', 'id_schedule', 'id_user'] as const;

export const publishShare = idempotentCreate(postShareTimeline, {
  fetchExisting: fetchOwnPosts(true),
  sentFields: ({ description, additional_data: data }) => {
    const related_to = SHARED.find((name) => data[name]);
    return { description, related_to, id: related_to && data[related_to] };
  },
  displayName: ({ description, data_ads: shared }) => description || (shared?.title ?? ''),
  createdAt,
});

export const addConcert = idempotentCreate(postSchedule, {
  fetchExisting: ({ id_user }) => sendRequest(getSchedule, { id_user }),
  sentFields: ({ event_name, event_location, event_date }) => ({
    event_name,
    event_location,
    event_date: formatDate(event_date, 'YYYY-MM-DD HH:mm'),
  }),
  displayName: ({ event_name: name }) => name,
});

// The portfolio

/**
 * Defines how to check whether a new work is already in the member's portfolio. Loads the whole list of works, because new
 * works may not be at its start. The service sends an artwork once for each of its pictures, so these duplicates are removed.
 */
const workCheck = (type: Parameters<typeof getJourneyV2>[0]['type']) => ({
  fetchExisting: async ({ id_user }: UserParams) =>
    mapResult(await sendRequest(getJourneyV2, { id_user, id_viewer: id_user, type, start: 0, limit: 200 }), (rows) => [
      ...new Map(rows.map((row) => [row.id_journey, row])).values(),
    ]),
  sentFields: ({ title, description }: Journey) => ({ title, description }),
  createdAt,
  displayName: ({ title, description }: Journey) => title || description,
});

export const addSongLink = idempotentCreate(postSongLink, workCheck('song'));
export const addSongFile = idempotentCreate(postSongFile, workCheck('song'));
export const addVideo = idempotentCreate(postProfileAddVideo, workCheck('video'));
export const addArtwork = idempotentCreate(postProfileAddArt, workCheck('visual_art'));
export const addPerformance = idempotentCreate(postPerformanceJourney, {
  ...workCheck('performance_journey'),
  sentFields: ({ title, additional_data: { company, role } }) => ({ title, company, role }),
});
export const addMusicExperience = idempotentCreate(postMusicJourney, {
  ...workCheck('music_journey'),
  sentFields: ({ description, additional_data: { company, role } }) => ({ description, company, role }),
  displayName: ({ additional_data: { company, role } }) => [role, company].filter(Boolean).join(', '),
});

// Listings

const sentFields = ({ title }: { title: string; created_at: string }) => ({ title });
const displayName = ({ title }: { title: string; created_at: string }) => title;
const listingCheck = (kind: keyof CreatedProjectGroups) => ({
  fetchExisting: async ({ id_user }: UserParams) =>
    mapResult(await sendRequest(getCreatedProject, { id_user }), (projects) => projects[kind]),
  sentFields,
  createdAt,
  displayName,
});

export const publishProject = idempotentCreate(postCollabPost, listingCheck('collaboration'));
export const publishAudition = idempotentCreate(postAdsSubmission, listingCheck('submission'));
export const publishArtistPage = idempotentCreate(postPromoteBand, listingCheck('band'));

/**
 * Proposes a session. After a lost response, the app searches the member's notifications for the session, because a proposed
 * session is listed only there until it is approved.
 */
export const proposeSession = idempotentCreate(postCreateSession, {
  fetchExisting: async ({ id_user }) =>
    mapResult(
      await sendRequest(getNotification, { id_user, type: 'Project', category: 'Created', sort_by: 'new' }),
      (activities) => activities.flatMap(({ ads, timestamp }) => (ads ? [{ title: ads.title, created_at: timestamp }] : [])),
    ),
  sentFields,
  createdAt,
  displayName,
});

// Orders

type Seat = Parameters<typeof postJoinSession>[0];
type Membership = Parameters<typeof postMembershipPlan>[0];

const submitOrder: Endpoint<Seat | Membership, PlacedOrder> = (order, options) =>
  'id_ads' in order ? postJoinSession(order, options) : postMembershipPlan(order, options);

/**
 * Orders a membership or a seat in a session. After a lost response, the app searches the payment history for the order. But
 * the history doesn't show what was ordered. So any new order may be the lost one, unless the member has already paid for it.
 */
export const placeOrder = idempotentCreate(submitOrder, {
  fetchExisting: async ({ id_user, payment_channel: channel }) =>
    mapResult(await sendRequest(getPaymentList, { id_user }), (orders) =>
      orders.filter(({ price_after_discount: price, payment_midtrans: page }) => !price || (channel && page)),
    ),
  sentFields: () => ({}),
  createdAt,
  displayName: ({ item_name: name }) => name,
  kind: 'order',
  resultOf: ({ payment_midtrans }) => ({ redirect_payment: payment_midtrans, payment_midtrans }),
});

// Things that a member can get only once. Rewards of the older programme (with stars instead of points) aren't here, because
// the app can't check whether they were already claimed. Sending such a claim twice does no harm: the service refuses the
// second one.

export const takeFreeSeat = idempotentSend(postJoinSession, {
  fetchResult: async ({ id_ads, id_user }) =>
    mapResult(await sendRequest(getAdsDetail, { id_ads, id_user }), (session) =>
      session.user_joined ? { redirect_payment: '', payment_midtrans: '' } : undefined,
    ),
  kind: 'order',
  targetOf: ({ id_ads }) => id_ads,
});

export const claimReward = idempotentSend(postClaimReward, {
  fetchResult: async ({ id_reward, id_user }) =>
    mapResult(await sendRequest(getRewardDetail, { id_reward, id_user }), ({ detail, user }) =>
      user.claimed ? detail : undefined,
    ),
  targetOf: ({ id_reward }) => id_reward,
});
