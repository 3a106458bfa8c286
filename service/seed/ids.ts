import type { Id } from '@/core/util/read';

/**
 * The first and the last id of each kind of seeded record. Tests refer to these ids by number, so the id of a record must
 * never change. Each kind has its own range. So a new record gets the next id of its range, and the ids of all other kinds
 * stay the same.
 */
export const RANGES = {
  // listings
  announcements: [2001, 2050],
  connectAnnouncements: [2051, 2100],
  artistPages: [2101, 2200],
  collaborations: [2201, 2300],
  jobs: [2301, 2400],
  auditions: [2401, 2500],
  events: [2501, 2600],
  venues: [2601, 2650],
  speakers: [2651, 2700],
  sessions: [2701, 2800],
  podcasts: [2801, 2900],
  videos: [2901, 2998],
  removedListings: [2999, 3000],
  news: [3001, 4000],
  /** 20 ids for each album. */
  episodes: [280100, 282099],

  // posts, works and other content of the community
  works: [5001, 6000],
  postWorks: [6001, 7000],
  pictures: [7001, 8000],
  concerts: [8001, 9000],
  posts: [9001, 10000],
  comments: [30001, 40000],
  updates: [40001, 40500],
  activities: [40501, 41000],

  // a range for each feature, for records that only this feature needs: members, works, posts, comments …
  accountRecords: [11001, 12000],
  profileRecords: [12001, 13000],
  portfolioRecords: [13001, 14000],
  chatRecords: [14001, 15000],
  noticeRecords: [15001, 16000],
  searchRecords: [16001, 17000],
  membershipRecords: [17001, 18000],
  auditionRecords: [18001, 19000],
  collaborationRecords: [19001, 20000],
  sessionRecords: [20001, 21000],
  learningRecords: [21001, 22000],
  rewardRecords: [22001, 23000],

  /** The files of uploaded songs. */
  songFiles: [24001, 25000],
} as const;

/** Returns the id of a seeded record: the first id of its range in `RANGES`, plus `index`. */
export function seedId(range: keyof typeof RANGES, index: number): Id {
  const [first, last] = RANGES[range];
  if (first + index > last) throw new Error(`The ids of ${range} are used up`);
  return String(first + index);
}
