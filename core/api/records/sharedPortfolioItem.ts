import { readFields, readId, readText, readTexts } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readJourney } from './journey';
import type { Journey } from './journey';
import { readSharedTopics } from './sharedListing';

/** A work (such as a song), a member or a concert that is shared in a post, with the details that the post shows. */
export interface SharedPortfolioItem extends Journey {
  /** The id of the shared work, as in `id_journey`. */
  id: Id;
  topics: readonly string[];
  // The following fields are only used if a member or a concert is shared, not for works.
  full_name: string;
  profile_picture: string;
  image: string;
  interest: readonly string[];
  event_name: string;
  /** The time of a concert, such as "2021-03-01 19:30:00". */
  event_date: string;
  event_location: string;
}

export function readSharedPortfolioItem(value: unknown): SharedPortfolioItem {
  const fields = readFields(value);
  const journey = readJourney(value);
  const id = readId(fields.id) || journey.id_journey;
  return {
    ...journey,
    id,
    id_journey: journey.id_journey || id,
    full_name: readText(fields.full_name),
    profile_picture: readText(fields.profile_picture),
    image: readText(fields.image),
    interest: readTexts(fields.interest, 'interest_name'),
    event_name: readText(fields.event_name),
    event_date: readText(fields.event_date),
    event_location: readText(fields.event_location),
    topics: readSharedTopics(fields.topic_name),
  };
}
