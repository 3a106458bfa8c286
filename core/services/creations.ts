// What members make, buy and book: each as an endpoint that is safe to try again, with where the service shows it.

import { ask } from '@/core/api/ask';
import type { Endpoint } from '@/core/api/endpoint';
import { postAdsSubmission } from '@/core/api/endpoints/auditions';
import { getCreatedProject, postCollabPost } from '@/core/api/endpoints/collaborations';
import { postCreateSession, postJoinSession } from '@/core/api/endpoints/learning';
import { getAdsDetail, postPromoteBand } from '@/core/api/endpoints/listings';
import { getPaymentList, postMembershipPlan } from '@/core/api/endpoints/membership';
import { getNotification } from '@/core/api/endpoints/notifications';
import type { Asker } from '@/core/api/endpoints/parameters';
import {
  getJourneyV2, getSchedule, postMusicJourney, postPerformanceJourney, postProfileAddArt, postProfileAddVideo, postSchedule,
  postSongFile, postSongLink,
} from '@/core/api/endpoints/portfolio';
import { getRewardDetail, postClaimReward } from '@/core/api/endpoints/rewards';
import { getUserFeed, postJourney, postShareTimeline } from '@/core/api/endpoints/timeline';
import { mapResult } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import type { PlacedOrder } from '@/core/api/records/paymentOrder';
import type { CreatedProjects } from '@/core/api/records/project';
import { formatDate } from '@/core/util/dateText';

import { sendOnce } from './sendOnce';

/** The newest records; more can't have come since. */
const NEWEST = { start: 0, limit: 20 } as const;

const madeAt = ({ created_at: time }: { created_at: string }): string => time;

// The timeline

const ownPosts = (isShare: boolean) => async ({ id_user }: Asker) =>
  mapResult(await ask(getUserFeed, { timeline_from: id_user ?? '', id_user, ...NEWEST }), (posts) =>
    posts.filter(({ additional_data: data }) => (data.type_post === 'share') === isShare),
  );

export const publishPost = sendOnce(postJourney, {
  look: ownPosts(false),
  sentAs: ({ description }) => ({ description }),
  nameOf: ({ description }) => description || 'Postingan foto',
  madeAt,
});

const SHARED = ['id_ads', 'id_journey', 'id_schedule', 'id_user'] as const;

export const publishShare = sendOnce(postShareTimeline, {
  look: ownPosts(true),
  sentAs: ({ description, additional_data: data }) => {
    const related_to = SHARED.find((name) => data[name]);
    return { description, related_to, id: related_to && data[related_to] };
  },
  nameOf: ({ description, data_ads: shared }) => description || (shared?.title ?? ''),
  madeAt,
});

export const addConcert = sendOnce(postSchedule, {
  look: ({ id_user }) => ask(getSchedule, { id_user }),
  sentAs: ({ event_name, event_location, event_date }) => ({
    event_name, event_location, event_date: formatDate(event_date, 'YYYY-MM-DD HH:mm'),
  }),
  nameOf: ({ event_name: name }) => name,
});

// The portfolio

/** All of them, since nothing says that the newest come first. An artwork has a row for each of its pictures. */
const works = (type: Parameters<typeof getJourneyV2>[0]['type']) => ({
  look: async ({ id_user }: Asker) =>
    mapResult(await ask(getJourneyV2, { id_user, id_viewer: id_user, type, start: 0, limit: 200 }), (rows) => [
      ...new Map(rows.map((row) => [row.id_journey, row])).values(),
    ]),
  sentAs: ({ title, description }: Journey) => ({ title, description }),
  madeAt,
  nameOf: ({ title, description }: Journey) => title || description,
});

export const addSongLink = sendOnce(postSongLink, works('song'));
export const addSongFile = sendOnce(postSongFile, works('song'));
export const addVideo = sendOnce(postProfileAddVideo, works('video'));
export const addArtwork = sendOnce(postProfileAddArt, works('visual_art'));
export const addPerformance = sendOnce(postPerformanceJourney, {
  ...works('performance_journey'),
  sentAs: ({ title, additional_data: { company, role } }) => ({ title, company, role }),
});
export const addMusicExperience = sendOnce(postMusicJourney, {
  ...works('music_journey'),
  sentAs: ({ description, additional_data: { company, role } }) => ({ description, company, role }),
  nameOf: ({ additional_data: { company, role } }) => [role, company].filter(Boolean).join(', '),
});

// Listings

const sentAs = ({ title }: { title: string; created_at: string }) => ({ title });
const nameOf = ({ title }: { title: string; created_at: string }) => title;
const created = (kind: keyof CreatedProjects) => ({
  look: async ({ id_user }: Asker) => mapResult(await ask(getCreatedProject, { id_user }), (projects) => projects[kind]),
  sentAs,
  madeAt,
  nameOf,
});

export const publishProject = sendOnce(postCollabPost, created('collaboration'));
export const publishAudition = sendOnce(postAdsSubmission, created('submission'));
export const publishArtistPage = sendOnce(postPromoteBand, created('band'));

/** A session that is still looked at stands among its proposer's activities only. */
export const proposeSession = sendOnce(postCreateSession, {
  look: async ({ id_user }) =>
    mapResult(await ask(getNotification, { id_user, type: 'Project', category: 'Created', sort_by: 'new' }), (activities) =>
      activities.flatMap(({ ads, timestamp }) => (ads ? [{ title: ads.title, created_at: timestamp }] : [])),
    ),
  sentAs,
  madeAt,
  nameOf,
});

// Orders

type Seat = Parameters<typeof postJoinSession>[0];
type Membership = Parameters<typeof postMembershipPlan>[0];

const place: Endpoint<Seat | Membership, PlacedOrder> = (order, options) =>
  'id_ads' in order ? postJoinSession(order, options) : postMembershipPlan(order, options);

/** Of a membership or a seat. The list doesn't show what was ordered: any new one that isn't paid may be it. */
export const placeOrder = sendOnce(place, {
  look: async ({ id_user, payment_channel: channel }) =>
    mapResult(await ask(getPaymentList, { id_user }), (orders) =>
      orders.filter(({ price_after_discount: price, payment_midtrans: page }) => !price || (channel && page)),
    ),
  sentAs: () => ({}),
  madeAt,
  nameOf: ({ item_name: name }) => name,
  kind: 'order',
  resultOf: ({ payment_midtrans }) => ({ redirect_payment: payment_midtrans, payment_midtrans }),
});

// Once for each member. What the stars give isn't here: the service alone knows whether it was claimed, and refuses a second claim.

export const takeFreeSeat = sendOnce(postJoinSession, {
  look: async ({ id_ads, id_user }) =>
    mapResult(await ask(getAdsDetail, { id_ads, id_user }), (session) => (session.user_joined ? [session] : [])),
  resultOf: () => ({ redirect_payment: '', payment_midtrans: '' }),
  placeOf: ({ id_ads }) => id_ads,
});

export const claimReward = sendOnce(postClaimReward, {
  look: async ({ id_reward, id_user }) =>
    mapResult(await ask(getRewardDetail, { id_reward, id_user }), ({ detail, user }) => (user.claimed ? [detail] : [])),
  placeOf: ({ id_reward }) => id_reward,
});
