/*
 * Serves the learning screen, the list of videos, and the part of an album's details that depends
 * on the viewer. The rows are built from the listings in the state through the shared serializer,
 * while episodes are read from the additional data of each album.
 */
import { readFields, readId, readList } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import { ApiError } from '../api';
import type { Handlers } from '../api';
import { ALBUM_CATEGORIES } from '../seed/podcasts';
import { serializeListing, listingsOf } from '../serializers/listing';
import type { Listing, State } from '../state';

/**
 * Adds the first feedback that this viewer has sent for the album, or null. Feedback entries are
 * copies of request parameters, so their ids go through readId before they are compared.
 */
export const albumDetail = (state: State, { id_ads }: Listing, viewer: Id): Fields => ({
  feedback: state.feedback.find((one) => readId(one.id_ads) === id_ads && readId(one.id_user) === viewer) ?? null,
});

export const learn: Handlers = {
  'GET v2/ads/velumo_learn': (_request, state) => {
    // Three sections below use this array. The popular ones sort a copy, so that the other two
    // keep the original order. Categories without albums are dropped, and slice(1, 3) recommends
    // the second and third episode of each album.
    const albums = listingsOf(state, 'vc_album');
    const rows = (found: Listing[]) => found.map((one) => serializeListing(state, one));
    return {
      about: { title: 'Podcasts & Videos', subtitle: 'Belajar musik di mana saja' },
      podcast: {
        popular_album: rows([...albums].sort((one, other) => other.total_view - one.total_view).slice(0, 6)),
        category: ALBUM_CATEGORIES.map(({ id_vc_album_category, category_name }) => ({
          title: category_name,
          data: rows(albums.filter((one) => readId(one.additional_data.id_vc_album_category) === id_vc_album_category)),
        })).filter(({ data }) => data.length > 0),
        recommend_episode: albums.flatMap((album) =>
          readList(album.additional_data.episodeList, readFields)
            .slice(1, 3)
            .map(({ id_episode, title, speaker_name, is_premium }) => ({
              id_ads: album.id_ads,
              image: album.image,
              id_episode,
              title,
              speaker_name,
              is_premium,
            })),
        ),
      },
      video: rows(listingsOf(state, 'video')),
    };
  },
  'GET v2/ads/video': (request, state) => {
    const videos = state.listings.filter((one) => one.category === 'video' && one.platform === request.text('platform'));
    // This tests all matches, before a page is taken from them.
    if (videos.length === 0) throw new ApiError('Ads is empty');
    return request.page(videos).map((one) => serializeListing(state, one));
  },
};
