import { getSpeaker } from '@/core/util/lists';
import { isFields, listOf, optional, readId, readNumber, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readAdAdditionalData } from './adAdditionalData';
import type { AdAdditionalData } from './adAdditionalData';
import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';

/** Something that a member takes part in. */
export interface JoinedProject {
  id_ads: Id;
  /** "velumeet" for a live session; an audition's contains "submission". */
  category: string;
  title: string;
  image: string;
  /** Of a session: "confirm" once it is paid, "pending" until then. */
  status: string;
  /** One name, or several as a sentence has them. */
  speaker: string;
  /** The name that was given for an audition. */
  submission_by: string;
  /** When the member registered. */
  created_at: string;
  additional_data: AdAdditionalData;
}

/** Something that a member has published. */
export interface CreatedProject {
  id_ads: Id;
  title: string;
  image: string;
  total_request: number;
  /** Only artist pages count them. */
  total_viewers?: number;
  created_at: string;
  /** "active", or another state as it is shown. */
  status: string;
}

export interface CreatedProjects {
  collaboration: readonly CreatedProject[];
  submission: readonly CreatedProject[];
  band: readonly CreatedProject[];
}

/** Who wants to join a project. */
export interface ProjectRequests {
  title: string;
  image: string;
  /** As it is shown, such as "Aktif 12 hari lagi". */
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

export const readCreatedProjects = recordOf<CreatedProjects>({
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
