import { readFields, readId, readList, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import { Refusal } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { addComment, removeComment, toggleLike } from '../discussion';
import { boldName, notify } from '../notify';
import { now } from '../seed/dates';
import { ALBUM_CATEGORIES, createListing } from '../seed/listings';
import { POST_DURATIONS } from '../seed/settings';
import { journeyRow } from '../shapes/journey';
import { findListing, isJoined, listingRow, listingsOf, newestFirst, sessionRowsOf } from '../shapes/listing';
import { findMember, memberOf, newestArtists, peopleRows, visibleMembers } from '../shapes/person';
import { commentRow } from '../shapes/post';
import type { Listing, State } from '../state';
import { keepPicture } from '../uploads';

const nameIn = (listing: Listing, field: string): string => readText(readFields(listing.additional_data[field]).name);

const isIn = (listing: Listing, city: string): boolean =>
  !city || nameIn(listing, 'location').toLowerCase().includes(city.toLowerCase());

const professionsOf = (listing: Listing): string[] =>
  readList(listing.additional_data.profession, (item) => readText(readFields(item).name).toLowerCase());

function getAds(request: ApiRequest, state: State) {
  const categories = request.list('id_vc_album_category');
  const sessionType = request.text('session_type');
  const profession = request.text('profession_name').toLowerCase();
  const found = listingsOf(state, request.text('category'), request.text('status'))
    .filter((one) => categories.length === 0 || categories.includes(readId(one.additional_data.id_vc_album_category)))
    .filter((one) => !sessionType || one.additional_data.session_type === sessionType)
    .filter((one) => !profession || professionsOf(one).some((name) => name.includes(profession)))
    .filter((one) => isIn(one, request.text('location_name')));
  const page = request.page(found);
  if (page.length === 0) throw new Refusal('Ads is empty');
  return page.map((one) => listingRow(state, one, request.id('id_viewer')));
}

function getDetail(request: ApiRequest, state: State) {
  const viewer = request.id('id_user');
  const listing = findListing(state, request.id('id_ads'));
  if (!listing || listing.deleted_at) throw new Refusal('Ads is empty');
  listing.total_view += 1;
  const registration = state.registrations.find((one) => one.id_ads === listing.id_ads && one.id_user === viewer);
  const comments = state.comments.filter((one) => one.related_to === 'id_ads' && one.id_related_to === listing.id_ads && !one.id_parent);
  const feedback = state.feedback.find((one) => readId(one.id_ads) === listing.id_ads && readId(one.id_user) === viewer);
  const answered = state.logs.some((log) => log.type === 'news_feedback' && log.id_user === viewer && log.id_ads === listing.id_ads);
  const row = listingRow(state, listing, viewer);
  const owner = findMember(state, listing.id_user);
  return {
    ...row,
    user_joined: isJoined(state, listing, viewer),
    ...(listing.category === 'submission' && registration && { user_submission: submissionOf(state, registration.form, viewer) }),
    ...(listing.category === 'collaboration' && {
      location: { city_name: nameIn(listing, 'location') },
      company: owner?.company ?? '',
      comment: comments.map((comment) => commentRow(state, comment, viewer)),
    }),
    ...(listing.category === 'news_update' && {
      other_news: listingsOf(state, 'news_update').filter((one) => one !== listing).slice(0, 4).map((one) => listingRow(state, one)),
      additional_data: JSON.stringify({ ...listing.additional_data, news_feedback: answered ? { is_feedback: 1 } : {} }),
    }),
    ...(listing.category === 'vm_speaker' && { data_session: sessionRowsOf(state, listing, viewer) }),
    ...(listing.category === 'vc_album' && { feedback: feedback ?? null }),
  };
}

function submissionOf(state: State, form: Fields, viewer: Id) {
  const pictures = readList(form.id_file_attachment, readId);
  const works = readList(form.id_journey, readId);
  const chosen = state.journeys.filter(({ id_journey, attachment }) =>
    works.includes(id_journey) || attachment.some((one) => [...pictures, readId(form.id_file_attachment)].includes(one.id_file_attachment)));
  return {
    band_name: form.band_name,
    phone: form.phone,
    social_media: typeof form.social_media === 'string' ? form.social_media : JSON.stringify(form.social_media ?? []),
    journey: chosen.map((journey) => journeyRow(state, journey, viewer)),
  };
}

/** The first page that every member sees: a few of everything. */
function getAllAds(request: ApiRequest, state: State) {
  const rows = (listings: Listing[]) => request.page(listings).map((one) => listingRow(state, one));
  const auditions = [...listingsOf(state, 'event'), ...listingsOf(state, 'submission')];
  return {
    category: CATEGORY_TILES,
    artist: request.page(newestArtists(state)).map(({ id_user, full_name, interest, profile_picture, created_at }) =>
      ({ id_user, full_name, interest, profile_picture, created_at })),
    band: rows(listingsOf(state, 'band')),
    gamification: { title: 'Lucky Tovo', subtitle: 'Check-in tiap hari, kumpulkan poinnya' },
    vm_session: rows([...listingsOf(state, 'vm_session'), ...listingsOf(state, 'vm_session', 'expired')]),
    video: rows(listingsOf(state, 'video')),
    vc_album: rows(listingsOf(state, 'vc_album')),
    event_audition: rows(auditions.sort(newestFirst)),
    collaboration: rows(listingsOf(state, 'collaboration')),
    // Two full rows of the app's grid.
    news_update: rows(listingsOf(state, 'news_update')).slice(0, 4),
  };
}

const CATEGORY_TILES = ['artist', 'vm_session', 'vm_learn', 'event_audition', 'collaboration', 'news_update'].map((category_name) => ({
  category_name,
  image: `http://velumo.service/media/tiles/${category_name}.jpg`,
}));

function getCollaborations(request: ApiRequest, state: State) {
  const me = findMember(state, request.id('id_user'));
  const show = request.text('show') || 'all';
  const search = request.text('search').toLowerCase();
  const city = request.text('location_name');
  const filter = request.text('filter');
  const has = (...texts: string[]): boolean => !search || texts.some((text) => text.toLowerCase().includes(search));
  const ownCity = listingCity(state, me?.id_user ?? '');
  const projects = listingsOf(state, 'collaboration')
    .filter((one) => has(one.title, one.created_by, ...professionsOf(one)) && isIn(one, city))
    .filter((one) => filter !== 'location' || isIn(one, ownCity))
    .filter((one) => filter !== 'profession' || professionsOf(one).includes((me?.job_title ?? '').toLowerCase()));
  if (request.text('sort_by') === 'popular') projects.sort((one, other) => other.total_view - one.total_view);
  const people = peopleRows(state, visibleMembers(state).filter((member) => member !== me && member.job_title).map((member) => member.id_user), '')
    .filter((row) => has(row.full_name, row.job_title) && (!city || row.city_name.toLowerCase() === city.toLowerCase()));
  const limit = request.has('limit') ? undefined : 5;
  return {
    about: { title: 'Collaboration', subtitle: 'Temukan teman untuk berkarya bersama' },
    ...(show !== 'collaboration' && { collaborator: request.page(people).slice(0, limit) }),
    ...(show !== 'collaborator' && { collaboration: request.page(projects).map((one) => listingRow(state, one)) }),
  };
}

const listingCity = (state: State, id: Id): string => peopleRows(state, [id], '')[0]?.city_name ?? '';

function saveCollaboration(request: ApiRequest, state: State) {
  const member = memberOf(state, request.id('id_user'));
  const before = request.id('id_ads') ? ownListing(request, state) : undefined;
  if (!request.text('title')) throw new Refusal('Title is required', 400);
  const post_duration = request.text('post_duration') || readText(before?.additional_data.post_duration) || '14 hari';
  const isPremiumOnly = POST_DURATIONS.some((one) => one.duration === post_duration.toLowerCase() && one.is_premium);
  if (!before && isPremiumOnly && member.account_type !== 'premium') throw new Refusal('Only for premium members', 403);
  const length = Number.parseInt(post_duration, 10) || 14;
  const start = new Date(before ? before.created_at.replace(' ', 'T') : Date.now());
  const end = new Date(start.getTime() + length * 86400000);
  const fields = {
    title: request.text('title'),
    description: request.text('description'),
    image: keepPicture(state, request.text('banner_picture'), before?.image),
    updated_at: now(),
    additional_data: {
      profession: readList(request.parameters.profession, (item) => (typeof item === 'string' ? { name: item } : item)),
      location: { name: request.text('location_name') },
      specification: request.text('spesification'),
      post_duration,
      collaboration_reference: request.text('collaboration_reference'),
      date: { start: start.toISOString().slice(0, 10), end: end.toISOString().slice(0, 10) },
    },
  };
  if (before) return listingRow(state, Object.assign(before, fields), member.id_user);
  return publish(state, member.id_user, { category: 'collaboration', ...fields }, 'Proyek kolaborasimu sudah tayang', 'Aktif');
}

/** Puts a member's own listing up and notes it among their activities. */
function publish(
  state: State,
  id_user: Id,
  fields: Partial<Listing> & Pick<Listing, 'category' | 'title'>,
  content: string,
  label_status: string,
) {
  const listing = createListing({
    id_ads: state.nextId(),
    id_user,
    created_by: findMember(state, id_user)?.full_name,
    ...fields,
  });
  state.listings.push(listing);
  const url = `${listing.category === 'collaboration' ? 'collaboration' : 'ads'}/${listing.id_ads}`;
  notify(state, { id_user, id_sender: '', content, url, activity: { category: 'Created', id_ads: listing.id_ads, label_status } });
  return listingRow(state, listing, id_user);
}

function ownListing(request: ApiRequest, state: State): Listing {
  const listing = findListing(state, request.id('id_ads'));
  if (!listing || listing.deleted_at) throw new Refusal('Ads is empty');
  if (listing.id_user !== request.id('id_user')) throw new Refusal('This listing is not yours', 403);
  return listing;
}

/** Registers a member for a listing, or changes what they had filled in. */
export function register(state: State, listing: Listing, id_user: Id, form: Fields, content: string): void {
  const before = state.registrations.find((one) => one.id_ads === listing.id_ads && one.id_user === id_user);
  if (before) {
    before.form = form;
    return;
  }
  state.registrations.push({ id_ads: listing.id_ads, id_user, created_at: now(), form });
  const url = `${listing.category === 'vm_session' ? 'session' : 'submission'}/${listing.id_ads}`;
  notify(state, { id_user, id_sender: '', content, url, activity: { category: 'Joined', id_ads: listing.id_ads, label_status: 'Terdaftar' } });
}

const isoDate = (text: string): string => text.replace(/^(\d\d)\/(\d\d)\/(\d{4})$/, '$3-$2-$1');

export const listings: Handlers = {
  'GET v1/ads': getAds,
  'GET v1/ads/detail': getDetail,
  'GET v1/ads/artist_showcase': (_request, state) => {
    const [band] = listingsOf(state, 'band');
    if (!band) throw new Refusal('Ads is empty');
    return { ...listingRow(state, band), type: 'ads' };
  },
  'GET v2/ads': getAllAds,
  'GET v2/ads/collaboration': getCollaborations,
  'GET v2/ads/event_audition': (request, state) => {
    const city = request.text('location_name');
    const all = (status: string) =>
      [...listingsOf(state, 'submission', status), ...listingsOf(state, 'event', status)].sort(newestFirst).filter((one) => isIn(one, city));
    return {
      about: { title: 'Temukan panggung berikutnya', subtitle: 'Event dan audisi di seluruh Indonesia' },
      event_audition: request.page(all('active')).map((one) => listingRow(state, one)),
      prev_event_audition: all('expired').map((one) => listingRow(state, one)),
    };
  },
  'GET v2/ads/submission_location': (_request, state) => [
    ...new Set([...listingsOf(state, 'submission'), ...listingsOf(state, 'event')].map((one) => nameIn(one, 'location').split(', ').at(-1)).filter(Boolean)),
  ].sort(),
  'GET v2/ads/news': (request, state) => {
    const news = listingsOf(state, 'news_update').map((one) => listingRow(state, one));
    return { latest_news: news.slice(0, 5), all_news: request.page(news.slice(5)) };
  },
  'GET v2/ads/velumo_learn': (_request, state) => {
    const albums = listingsOf(state, 'vc_album');
    const rows = (found: Listing[]) => found.map((one) => listingRow(state, one));
    return {
      about: { title: 'Podcasts & Videos', subtitle: 'Belajar musik di mana saja' },
      podcast: {
        popular_album: rows([...albums].sort((one, other) => other.total_view - one.total_view).slice(0, 6)),
        category: ALBUM_CATEGORIES.map(({ id_vc_album_category, category_name }) => ({
          title: category_name,
          data: rows(albums.filter((one) => readId(one.additional_data.id_vc_album_category) === id_vc_album_category)),
        })).filter(({ data }) => data.length > 0),
        recommend_episode: albums.flatMap((album) => readList(album.additional_data.episodeList, readFields).slice(1, 3)
          .map(({ id_episode, title, speaker_name, is_premium }) => ({ id_ads: album.id_ads, image: album.image, id_episode, title, speaker_name, is_premium }))),
      },
      video: rows(listingsOf(state, 'video')),
    };
  },
  'GET v2/ads/video': (request, state) => {
    const videos = state.listings.filter((one) => one.category === 'video' && one.platform === request.text('platform'));
    if (videos.length === 0) throw new Refusal('Ads is empty');
    return request.page(videos).map((one) => listingRow(state, one));
  },

  'POST v1/ads/apply_collaboration': saveCollaboration,
  'POST v1/ads/edit_collaboration': saveCollaboration,
  'POST v1/ads/apply_job_collaboration': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    const listing = findListing(state, request.id('id_ads'));
    if (!listing || listing.status !== 'active') throw new Refusal('Ads is empty');
    if (!request.text('band_name') || !request.text('phone')) throw new Refusal('Please fill the form correctly', 400);
    if (listing.is_premium && findMember(state, id_user)?.account_type !== 'premium') throw new Refusal('Only for premium members', 403);
    register(state, listing, id_user, { ...request.parameters }, 'Pendaftaran audisimu kami terima');
    return {};
  },
  'POST v1/ads/promote_band': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    const songs = request.list('songs').flatMap((id) => state.journeys.find((one) => one.id_journey === id) ?? []);
    const members = readList(request.parameters.members, (item) => (typeof item === 'string' ? item : readText(readFields(item).name)));
    return publish(state, id_user, {
      category: 'band',
      title: request.text('title'),
      description: request.text('description'),
      image: keepPicture(state, request.text('artist_picture')),
      additional_data: {
        genre: request.list('genre').map((name) => ({ name })),
        location: { name: request.text('location_name'), link: '' },
        members: members.map((name) => ({ name })),
        song: songs.map(({ title, additional_data }) => ({
          name: title,
          link: additional_data.url_song,
          image: additional_data.cover_image,
          description: additional_data.artist_name,
          in_app_player: Number(additional_data.in_app_player),
        })),
        video: [],
        social_media: readList(request.parameters.social_media, readFields),
        photos: [{ link: keepPicture(state, request.text('banner_picture')) }],
      },
    }, 'Halaman artismu sedang kami siapkan', 'Menunggu Pembayaran');
  },
  'POST v1/ads/create_ads': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    if (!request.text('title')) throw new Refusal('Title is required', 400);
    return publish(state, id_user, {
      category: 'submission',
      // Our editors look at it first; until then only its owner finds it, among the activities.
      status: 'review',
      title: request.text('title'),
      description: request.text('description'),
      image: keepPicture(state, request.text('image')),
      additional_data: {
        date: { start: isoDate(request.text('startDate')), end: isoDate(request.text('endDate')) },
        location: { name: request.text('location_name'), link: '' },
        benefit: request.list('benefits'),
        genre: request.list('genre'),
        terms_condition: request.text('term_condition'),
        submission_reference: request.text('submission_reference'),
        submission_type: 'song',
        redirect: { link: '', name: '' },
      },
    }, 'Audisimu sedang kami tinjau', 'Ditinjau');
  },
  'POST v1/ads/create_session': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    if (!request.text('title') || !request.text('speaker_name')) throw new Refusal('Please fill the form correctly', 400);
    const price = Number(request.text('price').replace(/\D/g, ''));
    return publish(state, id_user, {
      category: 'vm_session',
      status: 'review',
      title: request.text('title'),
      description: request.text('description'),
      image: keepPicture(state, request.text('speaker_photo')),
      seats: request.number('total_seats', 10),
      additional_data: {
        session_type: 'standard',
        date: { start: request.text('date_schedule') },
        price: { currency: 'IDR', normal_price: price, discount_price: price, discount: '' },
        speaker_name: request.text('speaker_name'),
        url: '',
        redirect: { internal_link: 'true', link: '' },
      },
    }, 'Usulan sesimu sedang kami tinjau', 'Ditinjau');
  },
  'POST v2/ads/remove_ads': (request, state) => {
    ownListing(request, state).deleted_at = now();
    return {};
  },
  'POST v2/ads/create_comment': addComment,
  'POST v2/ads/remove_comment': removeComment,
  'POST v2/ads/send_like': toggleLike,
  'POST v1/booking/send': (request, state) => {
    const venue = findListing(state, request.id('id_ads'));
    const { id_user } = memberOf(state, request.id('id_user'));
    if (venue?.category !== 'venue') throw new Refusal('Ads is empty');
    if (!request.text('event_name') || !request.text('start_date')) throw new Refusal('Please fill the form correctly', 400);
    state.registrations.push({ id_ads: venue.id_ads, id_user, created_at: now(), form: { ...request.parameters } });
    notify(state, { id_user: venue.id_user, id_sender: id_user, content: `${boldName(state, id_user)} ingin menyewa ${venue.title}`, url: `venue/${venue.id_ads}` });
    return {};
  },
};
