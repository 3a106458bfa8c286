import { getSpeaker } from '@/core/util/lists';
import { isFields, listOf, optional, readId, readNumber, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readAdAdditionalData } from './adAdditionalData';
import type { AdAdditionalData } from './adAdditionalData';
import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';

/** A session, an audition or another listing that the member has registered for. */
export interface JoinedProject {
  id_ads: Id;
  /** "velumeet" for a live session. The category of an audition contains the word "submission". */
  category: string;
  title: string;
  image: string;
  /** For a session, "confirm" means that it is paid, and "pending" that it isn't paid yet. */
  status: string;
  /** The names of all speakers as one text. */
  speaker: string;
  /** The name that the member entered when registering for an audition. */
  submission_by: string;
  /** The time when the member registered for the listing. */
  created_at: string;
  additional_data: AdAdditionalData;
}

/** A collaboration, an audition or an artist page that the member has published. */
export interface CreatedProject {
  id_ads: Id;
  title: string;
  image: string;
  total_request: number;
  /** Only set for artist pages. */
  total_viewers?: number;
  created_at: string;
  /** For example "active" or "review". */
  status: string;
}

export interface CreatedProjectGroups {
  collaboration: readonly CreatedProject[];
  submission: readonly CreatedProject[];
  band: readonly CreatedProject[];
}

/** A project and the members who want to join it. */
export interface ProjectRequests {
  title: string;
  image: string;
  /** How long the project is still active, for example "Aktif 12 hari lagi" (active for 12 more days). */
  active_duration: string;
  list_user: readonly FollowEntry[];
}

export const readJoinedProjects = listOf(
  recordOf<JoinedProject>({
    id_ads: readId,
    category: readText,
    title: readText,
    image: readText,
    status: readText,
    speaker: (value) => getSpeaker(isFields(value) ? [value] : value),
    submission_by: readText,
    created_at: readText,
    additional_data: readAdAdditionalData,
  }),
);

const readProjects = listOf(
  recordOf<CreatedProject>({
    id_ads: readId,
    title: readText,
    image: readText,
    total_request: readNumber,
    total_viewers: optional(readNumber),
    created_at: readText,
    status: readText,
  }),
);

export const readCreatedProjectGroups = recordOf<CreatedProjectGroups>({
  collaboration: readProjects,
  submission: readProjects,
  band: readProjects,
});

export const readProjectRequests = recordOf<ProjectRequests>({
  title: readText,
  image: readText,
  active_duration: readText,
  list_user: listOf(readFollowEntry),
});
