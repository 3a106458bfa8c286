import { seedAnnouncements } from './announcements';
import { seedArtistPages } from './artistPages';
import { seedAuditions } from './auditions';
import { seedFriends } from './chatRooms';
import { seedCollaborations } from './collaborations';
import { seedCommunity } from './community';
import { seedFans } from './fans';
import { seedListingGaps } from './listingGaps';
import { seedMembership } from './membership';
import { seedNews } from './news';
import { seedNotifications } from './notifications';
import { seedPodcasts } from './podcasts';
import { seedProfiles } from './profiles';
import { seedRakasWorks } from './rakasWorks';
import { seedRewards } from './rewards';
import type { Seed } from './seed';
import { seedSessions } from './sessions';
import { seedVenues } from './venues';
import { seedVideos } from './videos';
import { seedVouchers } from './vouchers';

const SEEDS: (() => Seed)[] = [
  seedCommunity,
  seedAnnouncements,
  seedArtistPages,
  seedCollaborations,
  seedAuditions,
  seedVenues,
  seedListingGaps,
  seedNews,
  seedSessions,
  seedPodcasts,
  seedVideos,
  seedNotifications,
  seedVouchers,
  seedMembership,
  seedRewards,
  seedFriends,
  seedProfiles,
  seedFans,
  seedRakasWorks,
];

/**
 * Creates new data at each call, so that all dates are close to today. The data is copied, because some of it comes from
 * constants, which the handlers must not change.
 */
export function createSeed(): Required<Seed> {
  const seeds = SEEDS.map((make) => structuredClone(make()));
  const all = <T>(of: (seed: Seed) => Iterable<T> | undefined): T[] => seeds.flatMap((seed) => [...(of(seed) ?? [])]);
  return {
    members: all((seed) => seed.members),
    follows: all((seed) => seed.follows),
    journeys: all((seed) => seed.journeys),
    schedules: all((seed) => seed.schedules),
    posts: all((seed) => seed.posts),
    comments: all((seed) => seed.comments),
    likes: new Map(all((seed) => seed.likes)),
    listings: all((seed) => seed.listings),
    registrations: all((seed) => seed.registrations),
    logs: all((seed) => seed.logs),
    notifications: all((seed) => seed.notifications),
    orders: all((seed) => seed.orders),
    vouchers: all((seed) => seed.vouchers),
    points: new Map(all((seed) => seed.points)),
    gifts: all((seed) => seed.gifts),
    feedback: all((seed) => seed.feedback),
  };
}
