// What members make, buy and book: each as an endpoint that is safe to try again, with where the service shows it.

import { ask } from '@/core/api/ask';
import type { Endpoint } from '@/core/api/endpoint';
import { postAdsSubmission } from '@/core/api/endpoints/auditions';
import { getCreatedProject, postCollabPost } from '@/core/api/endpoints/collaborations';
import { postCreateSession, postJoinSession } from '@/core/api/endpoints/learning';
import { getAdsDetail, postPromoteBand } from '@/core/api/endpoints/listings';
import { getPaymentList, getVoucherUser, postMembershipPlan } from '@/core/api/endpoints/membership';
import { getNotification } from '@/core/api/endpoints/notifications';
import type { Asker } from '@/core/api/endpoints/parameters';
import {
  getJourneyV2, getSchedule, postMusicJourney, postPerformanceJourney, postProfileAddArt, postProfileAddVideo, postSchedule,
  postSongFile, postSongLink,
} from '@/core/api/endpoints/portfolio';
import { getRewardDetail, postCheckClaim, postClaim, postClaimReward } from '@/core/api/endpoints/rewards';
import { getUserFeed, postJourney, postShareTimeline } from '@/core/api/endpoints/timeline';
import { mapResult, outcomeOf } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import type { PlacedOrder } from '@/core/api/records/paymentOrder';
import type { CreatedProjects } from '@/core/api/records/project';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { Voucher } from '@/core/api/records/voucher';
import type { Id } from '@/core/util/read';

import { sendOnce } from './sendOnce';

/** The newest records; more can't have come since. */
const NEWEST = { start: 0, limit: 20 } as const;

const createdAt = ({ created_at: time }: { created_at: string }): string => time;
const idOfListing = ({ id_ads: id }: { id_ads: Id }): Id => id;
const byTitle = { sent: ({ title }: { title: string }) => title, row: ({ title }: { title: string }) => title };
const byDescription = {
  sent: ({ description }: { description: string }) => description,
  row: ({ description }: { description: string }) => description,
};

// The timeline

const ownPosts = (isShare: boolean) => async ({ id_user }: Asker) =>
  mapResult(await ask(getUserFeed, { timeline_from: id_user ?? '', id_user, ...NEWEST }), (posts) =>
    posts.filter(({ additional_data: data }) => (data.type_post === 'share') === isShare),
  );
const idOfPost = ({ id_timeline: id }: TimelinePost): Id => id;

export const publishPost = sendOnce(postJourney, {
  look: ownPosts(false),
  keyOf: idOfPost,
  madeAt: createdAt,
  nameOf: byDescription,
});

const SHARED = ['id_ads', 'id_journey', 'id_schedule', 'id_user'] as const;

/** The comment may be empty: what is shared belongs to the name. */
export const publishShare = sendOnce(postShareTimeline, {
  look: ownPosts(true),
  keyOf: idOfPost,
  madeAt: createdAt,
  nameOf: {
    sent: ({ description, related_to, id }) => `${description} ${related_to} ${id}`,
    row: ({ description, additional_data: data }) => {
      const kind = SHARED.find((name) => data[name]) ?? '';
      return `${description} ${kind} ${kind && data[kind]}`;
    },
  },
});

export const addConcert = sendOnce(postSchedule, {
  look: ({ id_user }: Asker) => ask(getSchedule, { id_user }),
  keyOf: ({ id_schedule: id }) => id,
  nameOf: { sent: ({ event_name: name }) => name, row: ({ event_name: name }) => name },
});

// The portfolio

/** All of them: nothing says that the newest come first, and an artwork has a row for each of its pictures. */
const works = (type: Parameters<typeof getJourneyV2>[0]['type']) => ({
  look: ({ id_user }: Asker) => ask(getJourneyV2, { id_user, id_viewer: id_user, type, start: 0, limit: 200 }),
  keyOf: ({ id_journey: id }: Journey) => id,
  madeAt: createdAt,
  nameOf: byTitle,
});

export const addSongLink = sendOnce(postSongLink, works('song'));
/** Each upload of the same file has another id. */
export const addSongFile = sendOnce(postSongFile, { ...works('song'), passing: ['id_song'] });
export const addVideo = sendOnce(postProfileAddVideo, works('video'));
export const addArtwork = sendOnce(postProfileAddArt, works('visual_art'));
export const addPerformance = sendOnce(postPerformanceJourney, works('performance_journey'));
export const addMusicExperience = sendOnce(postMusicJourney, {
  ...works('music_journey'),
  nameOf: byDescription,
});

// Listings

const created = (kind: keyof CreatedProjects) => ({
  look: async ({ id_user }: Asker) => mapResult(await ask(getCreatedProject, { id_user }), (projects) => projects[kind]),
  keyOf: idOfListing,
  madeAt: createdAt,
  nameOf: byTitle,
});

export const publishProject = sendOnce(postCollabPost, created('collaboration'));
export const publishAudition = sendOnce(postAdsSubmission, created('submission'));
export const publishArtistPage = sendOnce(postPromoteBand, created('band'));

/** A session that is still looked at stands among its proposer's activities only. */
export const proposeSession = sendOnce(postCreateSession, {
  look: async ({ id_user }: Asker) =>
    mapResult(await ask(getNotification, { id_user, type: 'Project', category: 'Created', sort_by: 'new' }), (activities) =>
      activities.flatMap(({ ads, timestamp }) => (ads ? [{ ...ads, created_at: timestamp }] : [])),
    ),
  keyOf: idOfListing,
  madeAt: createdAt,
  nameOf: byTitle,
});

// Orders

/** A voucher gets another token at each check: its code, which isn't sent, tells orders apart. */
export interface Vouched {
  voucher_code?: string;
}
type Seat = Parameters<typeof postJoinSession>[0];

const takeSeat: Endpoint<Seat & Vouched, PlacedOrder> = ({ voucher_code: _code, ...seat }, options) => postJoinSession(seat, options);
const place: Endpoint<(Seat | Parameters<typeof postMembershipPlan>[0]) & Vouched, PlacedOrder> = (order, options) => {
  if ('id_ads' in order) return takeSeat(order, options);
  const { voucher_code: _code, ...membership } = order;
  return postMembershipPlan(membership, options);
};

/** Of a membership or a seat. */
export const placeOrder = sendOnce(place, {
  look: ({ id_user }: Asker) => ask(getPaymentList, { id_user }),
  keyOf: ({ order_id: id }) => id,
  madeAt: createdAt,
  resultOf: ({ payment_midtrans }) => ({ redirect_payment: payment_midtrans, payment_midtrans }),
  passing: ['token_voucher'],
});

// Once for each member: nothing was there before.

export const takeFreeSeat = sendOnce(takeSeat, {
  look: async ({ id_ads, id_user }: Asker & { id_ads: Id }) =>
    mapResult(await ask(getAdsDetail, { id_ads, id_user }), (session) => (session.user_joined ? [session] : [])),
  keyOf: idOfListing,
  placeOf: ({ id_ads }) => id_ads,
  passing: ['token_voucher'],
});

export const claimReward = sendOnce(postClaimReward, {
  look: async ({ id_reward, id_user }: Asker & { id_reward: Id }) =>
    mapResult(await ask(getRewardDetail, { id_reward, id_user }), ({ detail, user }) => (user.claimed ? [detail] : [])),
  keyOf: ({ id_reward: id }) => id,
  placeOf: ({ id_reward }) => id_reward,
});

/** The newest of the member's tickets for a session. */
const ticketOf = (vouchers: readonly Voucher[]): Voucher | undefined =>
  vouchers
    .filter(({ voucher_category: category }) => category === 'velumo_connect')
    .reduce<Voucher | undefined>((newest, one) => (Number(one.id_voucher_code) > Number(newest?.id_voucher_code ?? 0) ? one : newest), undefined);

/** Whether a reward of the stars can be had was asked before its form opened: a refusal since says that it was claimed. */
export const claimStarReward = sendOnce(postClaim, {
  look: async ({ id_user, feature }: Asker & { feature: string }) => {
    const check = await ask(postCheckClaim, { id_user, feature });
    if (outcomeOf(check) !== 'refused') return mapResult(check, () => []);
    if (!feature.includes('vl_connect')) return { code: 200, result: [{ ticket: undefined }] };
    return mapResult(await ask(getVoucherUser, { id_user }), (vouchers) => [{ ticket: ticketOf(vouchers) }]);
  },
  keyOf: () => '',
  placeOf: ({ feature }) => feature,
  resultOf: ({ ticket }) => ticket,
});
