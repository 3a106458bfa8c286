// Endpoints that create or buy something, for example posts, concerts and orders. If a response was lost, the service may still
// have created the record. So each endpoint defines how to search for this record before the request is sent again.

import type { Endpoint } from '@/core/api/endpoint';
import { postPromoteBand } from '@/core/api/endpoints/artistPage';
import { postAdsSubmission } from '@/core/api/endpoints/auditions';
import { postLogin, postRegisterV3 } from '@/core/api/endpoints/auth';
import { getCreatedProject, postCollabPost } from '@/core/api/endpoints/collaborations';
import { getPaymentList, postMembershipPlan } from '@/core/api/endpoints/membership';
import { getNotification } from '@/core/api/endpoints/notifications';
import type { UserParams } from '@/core/api/endpoints/parameters';
import {
  getJourneyV2,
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
import type { PlacedOrder } from '@/core/api/records/paymentOrder';
import type { CreatedProjectGroups } from '@/core/api/records/project';
import { sendRequest } from '@/core/api/sendRequest';
import { isRecent, toNormalDate } from '@/core/util/dates';

import { idempotentCreate, idempotentSend } from './idempotentCreate';

const titleOf = ({ title }: { title: string }): string => title;

/**
 * Returns the titles of the recent records. Members use some titles again, for example when they look for another drummer. So an
 * old record with the same title isn't a duplicate.
 */
const recentTitles = (records: readonly { title: string; created_at: string }[]): string[] =>
  records.filter(({ created_at: date }) => isRecent(date)).map(titleOf);

// The timeline

const fetchNewestPosts = ({ id_user }: UserParams) =>
  sendRequest(getUserFeed, { timeline_from: id_user ?? '', id_user, start: 0, limit: 5 });

const nameOfPost = ({ description }: { description: string }): string => description || 'Postingan foto';

export const publishPost = idempotentCreate(postJourney, nameOfPost, async (sent) =>
  mapResult(await fetchNewestPosts(sent), (posts) => posts.map(nameOfPost)),
);

export const publishShare = idempotentSend(postShareTimeline, async ({ id, description, title = '', ...sent }) =>
  mapResult(await fetchNewestPosts(sent), (posts) =>
    posts.some(({ additional_data: shared }) => Object.values(shared).includes(id))
      ? { result: undefined, name: description || title }
      : undefined,
  ),
);

/** Returns the name and the date, because concerts of the same series often have the same name. */
const nameOfConcert = ({ event_name: name, event_date: date }: { event_name: string; event_date: string }): string =>
  `${name}, ${toNormalDate(date)}`;

export const addConcert = idempotentCreate(postSchedule, nameOfConcert, async ({ id_user }) =>
  mapResult(await sendRequest(getSchedule, { id_user }), (concerts) => concerts.map(nameOfConcert)),
);

// The portfolio

/** Loads all works, because new works may not be at the start of the list. */
const fetchWorks =
  (type: Parameters<typeof getJourneyV2>[0]['type']) =>
  async ({ id_user }: UserParams) =>
    mapResult(await sendRequest(getJourneyV2, { id_user, id_viewer: id_user, type, start: 0, limit: 200 }), recentTitles);

export const addSongLink = idempotentCreate(postSongLink, titleOf, fetchWorks('song'));
export const addSongFile = idempotentCreate(postSongFile, titleOf, fetchWorks('song'));
export const addVideo = idempotentCreate(postProfileAddVideo, titleOf, fetchWorks('video'));
export const addArtwork = idempotentCreate(postProfileAddArt, titleOf, fetchWorks('visual_art'));
export const addPerformance = idempotentCreate(postPerformanceJourney, titleOf, fetchWorks('performance_journey'));

// Listings

const fetchListings =
  (kind: keyof CreatedProjectGroups) =>
  async ({ id_user }: UserParams) =>
    mapResult(await sendRequest(getCreatedProject, { id_user }), (listings) => recentTitles(listings[kind]));

export const publishProject = idempotentCreate(postCollabPost, titleOf, fetchListings('collaboration'));
export const publishAudition = idempotentCreate(postAdsSubmission, titleOf, fetchListings('submission'));
export const publishArtistPage = idempotentCreate(postPromoteBand, titleOf, fetchListings('band'));

/** Until a proposed session is approved, it is only listed in the member's notifications. */
export const proposeSession = idempotentCreate(postCreateSession, titleOf, async ({ id_user }) =>
  mapResult(await sendRequest(getNotification, { id_user, type: 'Project', category: 'Created', sort_by: 'new' }), (activities) =>
    activities.map(({ ads }) => ads?.title ?? ''),
  ),
);

// Orders

type Seat = Parameters<typeof postJoinSession>[0];
type Membership = Parameters<typeof postMembershipPlan>[0];

const submitOrder: Endpoint<Seat | Membership, PlacedOrder> = (order, options) =>
  'id_ads' in order ? postJoinSession(order, options) : postMembershipPlan(order, options);

/**
 * Orders a membership or a seat in a session. The payment history doesn't show what exactly was ordered. So after a lost
 * response, any recent order that is free or not yet paid may be the order from that request.
 */
export const placeOrder = idempotentSend(submitOrder, async ({ id_user, payment_channel: channel }) =>
  mapResult(await sendRequest(getPaymentList, { id_user }), (orders) => {
    const order = orders.find(
      ({ created_at: date, price_after_discount: price, payment_midtrans: page }) =>
        isRecent(date) && (!price || (channel && page)),
    );
    return order && { result: { ...order, redirect_payment: order.payment_midtrans }, name: order.item_name };
  }),
);

export const claimReward = idempotentSend(postClaimReward, async ({ id_reward, id_user }) =>
  mapResult(await sendRequest(getRewardDetail, { id_reward, id_user }), ({ detail, user }) =>
    user.claimed ? { result: detail } : undefined,
  ),
);

// Accounts

/** Creates an account. If the member can already sign in with the same data, the account was created by an earlier request. */
export const createAccount = idempotentSend(postRegisterV3, async ({ email, password }) =>
  mapResult(await sendRequest(postLogin, { email, password }), (member) => (member.id_user ? { result: member } : undefined)),
);
