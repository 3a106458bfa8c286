import { readFields, readList, readText } from '@/core/util/read';

import { ApiError } from '../api';
import type { Handlers } from '../api';
import { UNPAID_PAGE } from '../orders';
import { publish } from '../publishing';
import { PAGE_IN_REVIEW } from '../seed/notifications';
import { serializeListing, listingsOf } from '../serializers/listing';
import { memberOf } from '../serializers/person';
import { storeImage } from '../uploads';

export const artistPage: Handlers = {
  'GET v1/ads/artist_showcase': (_request, state) => {
    const [band] = listingsOf(state, 'band');
    if (!band) throw new ApiError('Ads is empty');
    return { ...serializeListing(state, band), type: 'ads' };
  },
  'POST v1/ads/promote_band': (request, state) => {
    const { id_user, account_type } = memberOf(state, request.id('id_user'));
    const isPaid = account_type === 'premium';
    const songs = request.list('songs').flatMap((id) => state.journeys.find((one) => one.id_journey === id) ?? []);
    const members = readList(request.parameters.members, (item) =>
      typeof item === 'string' ? item : readText(readFields(item).name),
    );
    return publish(
      state,
      id_user,
      {
        category: 'band',
        status: isPaid ? 'review' : UNPAID_PAGE,
        title: request.text('title'),
        description: request.text('description'),
        image: storeImage(state, request.text('artist_picture')),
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
          photos: [{ link: storeImage(state, request.text('banner_picture')) }],
        },
      },
      isPaid ? PAGE_IN_REVIEW : 'Selesaikan pembayaran supaya Artist Page-mu bisa tayang',
      isPaid ? 'Ditinjau' : 'Menunggu Pembayaran',
    );
  },
};
