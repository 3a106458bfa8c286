/*
 * Manages the items of a member's portfolio: songs, videos, artworks and experience. DATA has one
 * function per kind that turns a form into the item's additional data, and save wraps it into the
 * endpoints for creating and editing. A song file is uploaded first, and the song form then refers
 * to it by the returned id. Removed items stay in the state with a deletion time, and itemsOf
 * leaves them out of the lists.
 */
import { readList, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import { ApiError, FullResponse } from '../api';
import type { ApiRequest, Handler, Handlers } from '../api';
import { now } from '../seed/dates';
import { createJourney, songIcon } from '../seed/portfolio';
import { artworkRows, findJourney, serializeJourney } from '../serializers/journey';
import { memberOf } from '../serializers/person';
import type { Journey, State } from '../state';
import { storeFile, storeImage } from '../uploads';

/**
 * Items with the same creation time are ordered by id, the higher one first. The ids are compared
 * as numbers, because as text "10" would come before "9".
 */
const newestFirst = (one: Journey, other: Journey): number =>
  other.created_at.localeCompare(one.created_at) || Number(other.id_journey) - Number(one.id_journey);

/**
 * The filter creates a new array, so sorting it does not reorder the items in the state.
 */
const itemsOf = (state: State, id_user: Id, types: readonly string[]): Journey[] =>
  state.journeys.filter((one) => one.id_user === id_user && types.includes(one.type) && !one.deleted_at).sort(newestFirst);

const SOURCES = ['spotify', 'joox', 'soundcloud'];

/** A song is either an uploaded file, or a link to a page. */
function songData(request: ApiRequest, state: State, before: Fields): Fields {
  // The type in the query decides between the two forms. Everything except 'upload' is handled as
  // a link.
  if (readText(request.query.type) !== 'upload') {
    const url_song = request.text('url_song');
    if (!/^https?:\/\//i.test(url_song)) throw new ApiError('Link is not valid');
    // The first name that occurs anywhere in the link wins, regardless of case. A link without any
    // of them gets 'others'.
    const source_from = SOURCES.find((site) => url_song.toLowerCase().includes(site)) ?? 'others';
    return { ...before, in_app_player: 0, url_song, source_from, icon: songIcon(source_from) };
  }
  // The file was stored under this id by 'POST v1/music/upload'. An edit may omit it, because the
  // song then keeps its previous address. A new song has none, so there the file is required.
  const file = state.songFiles.get(request.id('id_song'));
  if (!file && !before.url_song) throw new ApiError('Song file is missing');
  return {
    ...before,
    in_app_player: 1,
    url_song: file ?? before.url_song,
    source_from: 'others',
    id_song: request.id('id_song') || before.id_song,
    cover_image: storeImage(state, request.text('cover_image'), readText(before.cover_image)),
    artist_name: request.text('artist_name'),
    year: request.text('year'),
    composer: request.text('composer'),
    genre: request.list('genre'),
  };
}

/**
 * Stores the pictures and drops empty results, so the list holds only usable entries.
 */
const mediaOf = (request: ApiRequest, state: State): string[] =>
  readList(request.parameters.media, (picture) => storeImage(state, readText(picture))).filter(Boolean);

/**
 * Builds the additional data for each kind. The last argument is the old data when editing and an
 * empty object when creating. Only songs carry it over. The other kinds replace their data
 * completely, so an edit has to send all fields again.
 */
const DATA: Record<string, (request: ApiRequest, state: State, before: Fields) => Fields> = {
  song: songData,
  video: (request) => {
    const url_video = request.text('url_video');
    if (!/^https?:\/\//i.test(url_video)) throw new ApiError('Link is not valid');
    return { url_video };
  },
  // The pictures of an artwork are not kept here. They become the item's attachments in save.
  visual_art: () => ({}),
  music_journey: (request, state) => ({
    role: request.text('role'),
    company: request.text('company'),
    date_join: { start: request.text('startJoin'), until: request.text('until') },
    media: mediaOf(request, state),
  }),
  performance_journey: (request, state) => ({
    role: request.text('role'),
    company: request.text('company'),
    event_date: request.text('event_date'),
    event_location: request.text('event_location'),
    media: mediaOf(request, state),
  }),
};

/**
 * Returns the item to edit, after checking that it exists and belongs to the member in the
 * request.
 */
function ownItem(request: ApiRequest, state: State): Journey {
  const item = findJourney(state, request.id('id_journey'));
  if (!item) throw new ApiError('Data not found');
  if (item.id_user !== request.id('id_user')) throw new ApiError('This item is not yours');
  return item;
}

/**
 * Makes the handler that creates or edits one kind of item. The checks and the new fields come
 * first, and the item itself is changed or added only at the end, so a rejected form leaves the
 * portfolio as it was.
 */
const save =
  (type: string, isEdit: boolean): Handler =>
  (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    const before = isEdit ? ownItem(request, state) : undefined;
    // Work experience is described by role and company, so it is the only kind that needs no
    // title.
    if (type !== 'music_journey' && !request.text('title')) throw new ApiError('Title is required');
    const additional_data = DATA[type]?.(request, state, before?.additional_data ?? {}) ?? {};
    const pictures = request
      .list('image')
      .map((picture) => storeImage(state, picture))
      .filter(Boolean);
    // An edit without pictures is allowed, because the artwork then keeps its old ones.
    if (type === 'visual_art' && !isEdit && pictures.length === 0) throw new ApiError('Picture is missing');
    // Without new pictures the object has no attachment field at all. When editing, the old
    // attachments therefore survive the assignment below.
    const fields = {
      title: request.text('title'),
      // Some forms have no field for the description. Then the old description is kept.
      description: request.has('description') ? request.text('description') : (before?.description ?? ''),
      album_name: request.has('album_name') ? request.text('album_name') : (before?.album_name ?? ''),
      additional_data,
      ...(pictures.length > 0 && {
        attachment: pictures.map((attachment_file) => ({ id_file_attachment: state.nextId(), attachment_file })),
      }),
    };
    // The assignment changes the object that the state already holds, so nothing has to be added
    // to the list.
    if (before) return serializeJourney(state, Object.assign(before, fields), id_user);
    const item = createJourney({ id_journey: state.nextId(), id_user, type, ...fields });
    state.journeys.push(item);
    return serializeJourney(state, item, id_user);
  };

const kinds = Object.keys(DATA);
/**
 * Each kind in DATA gets two endpoints. For example, 'song' gives create_journey/song and
 * edit_journey/song.
 */
const forms: Handlers = Object.fromEntries(
  kinds.flatMap((kind) => [
    [`POST v1/journey/create_journey/${kind}`, save(kind, false)],
    [`POST v1/journey/edit_journey/${kind}`, save(kind, true)],
  ]),
);

export const portfolio: Handlers = {
  ...forms,
  'GET v1/journey': (request, state) => {
    const viewer = request.id('id_user');
    const id = request.id('id_journey');
    // With an id the response is a single item, otherwise a list of the member's own items of one
    // type.
    if (id) {
      const item = findJourney(state, id);
      if (!item) throw new ApiError('Data not found');
      return serializeJourney(state, item, viewer);
    }
    const items = itemsOf(state, viewer, [request.text('type')]);
    return request.text('type') === 'visual_art'
      ? artworkRows(state, items, viewer)
      : items.map((one) => serializeJourney(state, one, viewer));
  },
  'GET v1/journey/song_video': (request, state) => {
    const owner = request.id('id_user');
    return request.page(itemsOf(state, owner, ['song', 'video'])).map((one) => serializeJourney(state, one, owner));
  },
  'GET v1/journey/experience': (request, state) => {
    const owner = request.id('id_user');
    const rows = (type: string) => itemsOf(state, owner, [type]).map((one) => serializeJourney(state, one, owner));
    return { music: rows('music_journey'), performance: rows('performance_journey') };
  },
  'GET v2/profile/journey': (request, state) => {
    const viewer = request.id('id_viewer');
    const type = request.text('type');
    const items = itemsOf(state, request.id('id_user'), [type]);
    // Artworks are arranged into rows before paging, so a page counts rows there and single items
    // for the other types.
    return request.page(
      type === 'visual_art' ? artworkRows(state, items, viewer) : items.map((one) => serializeJourney(state, one, viewer)),
    );
  },
  'POST v1/journey/remove_journey': (request, state) => {
    const id = request.id('id_journey');
    // The id can also belong to a post on the timeline, which is tried when no portfolio item is
    // found.
    const item = findJourney(state, id) ?? state.posts.find((one) => one.id_journey === id && !one.deleted_at);
    if (!item) throw new ApiError('Data not found');
    if (request.has('id_user') && request.id('id_user') !== item.id_user) throw new ApiError('This item is not yours');
    item.deleted_at = now();
    return {};
  },
  'POST v1/music/upload': (request, state) => {
    memberOf(state, request.id('id_user'));
    const file = request.files.music_file;
    if (!file || file.data.length === 0) throw new ApiError('Song file is missing');
    const id_song = state.nextId();
    // The song form later finds the file under this id.
    state.songFiles.set(id_song, storeFile(state, file));
    // This is the only response of the API without `code` and `result`.
    return new FullResponse({ id_song });
  },
};
