/*
 * Extends the common listing record for podcast albums and live sessions. `readSessionListing`
 * builds on `readAlbumListing`, which builds on `readAdRecord`, and each step reads its own fields
 * from the same raw value.
 */
import { readFields, readId, readList, readNumber, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readAdRecord } from './adRecord';
import type { AdRecord } from './adRecord';

export interface SpeakerSummary {
  /** Of the speaker's own listing. */
  id_ads: Id;
  title: string;
  image: string;
  job_title: string;
}

/** A podcast album. */
export interface AlbumListing extends AdRecord {
  speaker: readonly SpeakerSummary[];
}

/** A live session. */
export interface SessionListing extends AlbumListing {
  /** Missing where the service doesn't count them. */
  available_seats?: number;
}

const readSpeaker = (value: unknown): SpeakerSummary => {
  const { id_ads, title, image, job_title } = readFields(value);
  return { id_ads: readId(id_ads), title: readText(title), image: readText(image), job_title: readText(job_title) };
};

export function readAlbumListing(value: unknown): AlbumListing {
  // `speaker` must follow the spread to replace the field of the same name from `readAdRecord`.
  return { ...readAdRecord(value), speaker: readList(readFields(value).speaker, readSpeaker) };
}

export function readSessionListing(value: unknown): SessionListing {
  const { available_seats: seats } = readFields(value);
  // Missing, `null` and empty counts become `undefined`, but 0 is still read as a number.
  return { ...readAlbumListing(value), available_seats: (seats ?? '') === '' ? undefined : readNumber(seats) };
}
