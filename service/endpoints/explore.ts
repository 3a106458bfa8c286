import type { Fields, Id } from '@/core/util/read';

import { ApiError } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { serializeJourney } from '../serializers/journey';
import { listingsOf, newestFirst, serializeListing } from '../serializers/listing';
import { newestArtists, peopleRows, visibleMembers } from '../serializers/person';
import type { Listing, State } from '../state';

import { matching } from './pickLists';

const SEARCHED: Record<string, string[]> = {
  activity: ['band', 'collaboration', 'event', 'vm_session', 'submission'],
  video: ['video'],
  podcast: ['vc_album'],
  news: ['news_update'],
};

interface Found {
  full_name: string;
  job_title: string;
  city_name: string;
  interest: readonly string[];
}

/**
 * Returns the text that is compared with the member's search text. The returned text begins with the name, so that people
 * whose name begins with the search text are listed first.
 */
const wordsOf = ({ full_name, job_title, interest, city_name }: Found) =>
  [full_name, job_title, ...interest, city_name].join(' ');

/** Returns the people or the artists that match the search text and the filters. */
function foundPeople(request: ApiRequest, state: State, kind: string) {
  const viewer = request.id('id_user') || request.id('id_viewer');
  const isArtist = (id: Id): boolean => state.journeys.filter((one) => one.id_user === id && one.type === 'song').length > 1;
  const rows = peopleRows(
    state,
    visibleMembers(state)
      .filter(({ id_user }) => id_user !== viewer && isArtist(id_user) === (kind === 'artist'))
      .map((member) => member.id_user),
    viewer,
  );
  const fits = (text: string, name: string): boolean =>
    !request.text(name) || text.toLowerCase().includes(request.text(name).toLowerCase());
  const found = rows.filter(
    (row) => fits(row.city_name, 'city_name') && fits(row.job_title, 'job_title') && fits(row.interest.join(), 'interest_name'),
  );
  return request.page(matching(found, request.text('search'), wordsOf)).map((row) => ({ ...row, country_name: 'Indonesia' }));
}

export function newsDetail(state: State, listing: Listing, viewer: Id): Fields {
  const answered = state.logs.some(
    (log) => log.type === 'news_feedback' && log.id_user === viewer && log.id_ads === listing.id_ads,
  );
  return {
    other_news: listingsOf(state, 'news_update')
      .filter((one) => one !== listing)
      .slice(0, 4)
      .map((one) => serializeListing(state, one)),
    additional_data: JSON.stringify({ ...listing.additional_data, news_feedback: answered ? { is_feedback: 1 } : {} }),
  };
}

/** Returns the content of the explore tab: a few artists, bands, sessions, videos and so on. */
function getAllAds(request: ApiRequest, state: State) {
  const rows = (listings: Listing[]) => request.page(listings).map((one) => serializeListing(state, one));
  const auditions = [...listingsOf(state, 'event'), ...listingsOf(state, 'submission')];
  return {
    category: CATEGORY_TILES,
    artist: request.page(newestArtists(state)).map(({ id_user, full_name, interest, profile_picture, created_at }) => ({
      id_user,
      full_name,
      interest,
      profile_picture,
      created_at,
    })),
    band: rows(listingsOf(state, 'band')),
    gamification: { title: 'Lucky Tovo', subtitle: 'Check-in tiap hari, kumpulkan poinnya' },
    vm_session: rows([...listingsOf(state, 'vm_session'), ...listingsOf(state, 'vm_session', 'expired')]),
    video: rows(listingsOf(state, 'video')),
    vc_album: rows(listingsOf(state, 'vc_album')),
    event_audition: rows(auditions.sort(newestFirst)),
    collaboration: rows(listingsOf(state, 'collaboration')),
    // The app shows two articles in each row, so four articles leave no gap.
    news_update: rows(listingsOf(state, 'news_update')).slice(0, 4),
  };
}

const CATEGORY_TILES = ['artist', 'vm_session', 'vm_learn', 'event_audition', 'collaboration', 'news_update'].map(
  (category_name) => ({
    category_name,
    image: `http://velumo.service/media/tiles/${category_name}.jpg`,
  }),
);

export const explore: Handlers = {
  'GET v2/ads': getAllAds,
  'GET v2/search': (request, state) => {
    const type = request.text('type');
    const show = request.text('show');
    const categories = type ? (SEARCHED[type] ?? []) : Object.values(SEARCHED).flat();
    const hasPeople = !type || type === 'people';
    const result: Record<string, unknown[]> = {};
    if (hasPeople && show !== 'artist') result.people = foundPeople(request, state, 'people');
    if (hasPeople && show !== 'people') result.artist = foundPeople(request, state, 'artist');
    for (const category of categories) {
      const found = matching(listingsOf(state, category), request.text('search'), (one) => one.title);
      result[category] = request.page(found).map((one) => serializeListing(state, one));
    }
    return Object.values(result).some((list) => list.length > 0) ? result : [];
  },
  'GET v2/artist/find_friend': (request, state) => {
    const show = request.text('show') === 'artist' ? 'artist' : 'people';
    return { [show]: foundPeople(request, state, show) };
  },
  'GET v2/artist': (request, state) => {
    const viewer = request.id('id_viewer');
    const show = request.text('show') || 'all';
    const artists = newestArtists(state);
    const songs = state.journeys
      .filter((one) => one.type === 'song' && !one.deleted_at)
      .sort((one, other) => other.created_at.localeCompare(one.created_at))
      .map((one) => serializeJourney(state, one, viewer));
    const listeners = (id: Id): number =>
      songs.reduce((sum, song) => sum + (song.id_user === id ? Number(song.total_view) : 0), 0);
    const people = (members: typeof artists) =>
      peopleRows(
        state,
        members.map((member) => member.id_user),
        viewer,
      );
    const popular = people([...artists].sort((one, other) => listeners(other.id_user) - listeners(one.id_user)));
    const newest = people(artists);
    const lists: Record<string, () => object> = {
      popular_artist: () => ({ popular_artist: request.page(popular) }),
      new_artist: () => ({ new_artist: request.page(newest) }),
      new_music: () => ({ new_music: songs.slice(0, 5), all_music: request.page(songs.slice(5)) }),
      search_artist: () => ({ artist: request.page(matching(people(artists), request.text('search'), (row) => row.full_name)) }),
      search_suggestion: () => ({ suggestion: request.page(popular.slice(5)) }),
      all: () => ({
        about: { title: 'Artist Spotlight', subtitle: 'Tunjukkan karyamu ke seluruh Indonesia' },
        popular_artist: popular.slice(0, 8),
        new_music: songs.slice(0, 5),
        new_playlist: [],
        top_artist: popular
          .slice(0, 5)
          .map((row) => ({ ...row, song: songs.filter((song) => song.id_user === row.id_user).slice(0, 5) })),
        new_artist: newest.slice(0, 8),
      }),
    };
    const list = Object.hasOwn(lists, show) ? lists[show] : undefined;
    if (!list) throw new ApiError('Nothing to show');
    return list();
  },
  'GET v2/ads/news': (request, state) => {
    const news = listingsOf(state, 'news_update').map((one) => serializeListing(state, one));
    return { latest_news: news.slice(0, 5), all_news: request.page(news.slice(5)) };
  },
};
