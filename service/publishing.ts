import type { Fields, Id } from '@/core/util/read';

import { ApiError } from './api';
import type { ApiRequest } from './api';
import { notify } from './notify';
import { now } from './seed/dates';
import { createListing } from './seed/listing';
import { findListing, serializeListing } from './serializers/listing';
import { findMember } from './serializers/person';
import type { Listing, State } from './state';

/**
 * Creates a member's listing, and adds it to the list of the member's activities. There, `content` is shown as the text and
 * `label_status` as the status.
 */
export function publish(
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
  const url = `${['collaboration', 'submission'].includes(listing.category) ? listing.category : 'ads'}/${listing.id_ads}`;
  notify(state, {
    id_user,
    id_sender: '',
    content,
    url,
    activity: { category: 'Created', id_ads: listing.id_ads, label_status },
  });
  return serializeListing(state, listing, id_user);
}

export function ownListing(request: ApiRequest, state: State): Listing {
  const listing = findListing(state, request.id('id_ads'));
  if (!listing || listing.deleted_at) throw new ApiError('Ads is empty');
  if (listing.id_user !== request.id('id_user')) throw new ApiError('This listing is not yours');
  return listing;
}

/** Registers a member for a listing. If the member is already registered, this only replaces the form's values. */
export function register(state: State, listing: Listing, id_user: Id, form: Fields, content: string): void {
  const before = state.registrations.find((one) => one.id_ads === listing.id_ads && one.id_user === id_user);
  if (before) {
    before.form = form;
    return;
  }
  state.registrations.push({ id_ads: listing.id_ads, id_user, created_at: now(), form });
  const url = `${listing.category === 'vm_session' ? 'session' : 'submission'}/${listing.id_ads}`;
  notify(state, {
    id_user,
    id_sender: '',
    content,
    url,
    activity: { category: 'Joined', id_ads: listing.id_ads, label_status: 'Terdaftar' },
  });
}
