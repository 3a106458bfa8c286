import type { postPromoteBand } from '@/core/api/endpoints/artistPage';
import type { ArtistPageDraft } from '@/core/services/routes/artistPage';
import type { Id } from '@/core/util/read';

const FIELDS = [
  'artist_picture',
  'banner_picture',
  'title',
  'genre',
  'members',
  'location',
  'phone',
  'description',
  'social_media',
] as const satisfies readonly (keyof ArtistPageDraft)[];

function isFilled(value: ArtistPageDraft[(typeof FIELDS)[number]]): boolean {
  // After the member has cleared the city, the location is still an object, but its `city_name` is empty.
  if (typeof value === 'object' && 'city_name' in value) return Boolean(value.city_name);
  return Boolean(value?.length);
}

export const isArtistPageComplete = (page: ArtistPageDraft): boolean => FIELDS.every((name) => isFilled(page[name]));

export const hasInput = (page: ArtistPageDraft): boolean => FIELDS.some((name) => isFilled(page[name]));

export const artistPageRequest = (page: ArtistPageDraft, idUser: Id | undefined): Parameters<typeof postPromoteBand>[0] => ({
  artist_picture: page.artist_picture ?? '',
  banner_picture: page.banner_picture ?? '',
  title: page.title ?? '',
  genre: page.genre ?? [],
  members: (page.members ?? []).map(({ name }) => name),
  phone: page.phone ?? '',
  description: (page.description ?? '').replace(/\r\n|\r|\n/g, '<br>'),
  social_media: page.social_media ?? [],
  songs: (page.songs ?? []).map(({ id_journey: id }) => id),
  id_user: idUser,
  location_name: page.location?.city_name ?? '',
});
