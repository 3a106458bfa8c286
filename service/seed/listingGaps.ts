/*
 * Turns five sparse rows into seed listings through `createListing`, which fills in the fields
 * that a row leaves out.
 */
import { seedId } from './ids';
import { dateTimeInDays, createListing } from './listing';
import type { Seed } from './seed';

/**
 * A row without `age` is dated 400 days back. `age` is split off before the spread, so it doesn't
 * become a field of the listing.
 */
const GAPS = [
  { category: 'band', title: 'duo tanpa nama', additional_data: { genre: [], members: [{ name: 'Lia' }] } },
  { category: 'venue', title: 'Garasi Pak Darto', additional_data: { capacity: 20 } },
  {
    category: 'collaboration',
    title: 'Cari teman main musik',
    additional_data: { profession: [], location: { name: 'Bandung' } },
  },
  { category: 'submission', title: 'Audisi yang masih disusun', age: 25 },
  { category: 'event', title: 'Acara yang masih disusun', age: 25 },
];

/** Listings whose authors have left many fields empty. */
export const seedListingGaps = (): Seed => ({
  listings: GAPS.map(({ age = 400, ...fields }, index) =>
    createListing({ id_ads: seedId('noticeRecords', 100 + index), created_at: dateTimeInDays(-age), ...fields }),
  ),
});
