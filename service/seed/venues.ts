/*
 * Creates the listings of the venues that can be booked, one for each row of title, city, capacity
 * and price.
 */
import { seedId } from './ids';
import { dateTimeInDays, createListing, paragraphs, place } from './listing';
import { mediaFile } from './media';
import type { Seed } from './seed';

/**
 * The position of a row affects more than its id: the first venue is priced per day ("hari") and
 * any later one per hour ("jam"), and the street number is 7 plus the index. Put new rows at the
 * end to keep the existing venues unchanged.
 */
const venues = () =>
  (
    [
      ['Ruang Putih', 'Bandung', 150, 2500000],
      ['Studio Teguh', 'Makassar', 12, 125000],
    ] as const
  ).map(([title, city, capacity, value], index) =>
    createListing({
      id_ads: seedId('venues', index),
      category: 'venue',
      title,
      description: paragraphs('Lengkap dengan sistem suara, lampu dan teknisi.'),
      image: mediaFile('venues', index, title),
      created_by: title,
      created_at: dateTimeInDays(-40),
      additional_data: {
        price: { currency: 'Rp', value, time: index ? 'jam' : 'hari' },
        redirect: { name: 'Pesan Sekarang' },
        location: place(city),
        address: place(`Jl. Melodi No. ${7 + index}, ${city}`),
        owner: { name: 'Teguh Santoso', link: 'https://velumo.example.com/profile/848' },
        capacity,
        photos: [0, 1, 2].map((photo) => ({ link: mediaFile('venues', index + photo) })),
      },
    }),
  );

export const seedVenues = (): Seed => ({ listings: venues() });
