import { readId, readList } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import { ApiError } from '../api';
import type { Handlers } from '../api';
import { publish, register } from '../publishing';
import { artworkRows, findJourney, serializeJourney } from '../serializers/journey';
import { findListing, isIn, isOpen, serializeListing, listingsOf, nameIn, newestFirst } from '../serializers/listing';
import { findMember, memberOf } from '../serializers/person';
import type { Listing, State } from '../state';
import { storeImage } from '../uploads';

/**
 * Returns the works that a member has submitted: songs and videos in the order in which they were sent, or a single picture
 * of an artwork.
 */
function worksOf(state: State, form: Fields, viewer: Id) {
  const picture = readId(form.id_file_attachment);
  if (!picture) {
    return readList(form.id_journey, readId).flatMap((id) => {
      const work = findJourney(state, id);
      return work ? [serializeJourney(state, work, viewer)] : [];
    });
  }
  return state.journeys
    .filter((one) => !one.deleted_at)
    .flatMap((one) => artworkRows(state, [one], viewer))
    .filter((one) => one.id_file_attachment === picture);
}

const submissionOf = (state: State, form: Fields, viewer: Id) => ({
  band_name: form.band_name,
  phone: form.phone,
  social_media: typeof form.social_media === 'string' ? form.social_media : JSON.stringify(form.social_media ?? []),
  journey: worksOf(state, form, viewer),
});

export function auditionDetail(state: State, { id_ads }: Listing, viewer: Id): Fields {
  const registration = state.registrations.find((one) => one.id_ads === id_ads && one.id_user === viewer);
  return registration ? { user_submission: submissionOf(state, registration.form, viewer) } : {};
}

const isoDate = (text: string): string => text.replace(/^(\d\d)\/(\d\d)\/(\d{4})$/, '$3-$2-$1');

export const auditions: Handlers = {
  'GET v2/ads/event_audition': (request, state) => {
    const city = request.text('location_name');
    const all = (status: string) =>
      [...listingsOf(state, 'submission', status), ...listingsOf(state, 'event', status)]
        .sort(newestFirst)
        .filter((one) => isIn(one, city));
    return {
      about: { title: 'Temukan panggung berikutnya', subtitle: 'Event dan audition di seluruh Indonesia' },
      event_audition: request.page(all('active')).map((one) => serializeListing(state, one)),
      prev_event_audition: all('expired').map((one) => serializeListing(state, one)),
    };
  },
  'GET v2/ads/submission_location': (_request, state) =>
    [
      ...new Set(
        [...listingsOf(state, 'submission'), ...listingsOf(state, 'event')]
          .map((one) => nameIn(one, 'location').split(', ').at(-1))
          .filter(Boolean),
      ),
    ].sort(),
  'POST v1/ads/apply_job_collaboration': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    const listing = findListing(state, request.id('id_ads'));
    if (!listing || listing.deleted_at) throw new ApiError('Ads is empty');
    if (!isOpen(listing)) throw new ApiError('Registration is closed');
    const hasWork = request.list('id_journey').length > 0 || request.text('id_file_attachment') !== '';
    if (!request.text('band_name') || !request.text('phone') || (listing.category === 'submission' && !hasWork)) {
      throw new ApiError('Please fill the form correctly');
    }
    if (listing.is_premium && findMember(state, id_user)?.account_type !== 'premium')
      throw new ApiError('Only for premium members');
    register(state, listing, id_user, { ...request.parameters }, 'Pendaftaran audition-mu kami terima');
    return {};
  },
  'POST v1/ads/create_ads': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    if (!request.text('title')) throw new ApiError('Title is required');
    return publish(
      state,
      id_user,
      {
        category: 'submission',
        // The editors review the audition first. Until then, only its owner can see it, in the list of activities.
        status: 'review',
        title: request.text('title'),
        description: request.text('description'),
        image: storeImage(state, request.text('image')),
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
      },
      'Audition-mu sedang kami tinjau',
      'Ditinjau',
    );
  },
};
