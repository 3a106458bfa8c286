import type { Id } from '@/core/util/read';
import type { ActionOf } from './action';

const SHOW_PUBLICATION = 'SHOW_PUBLICATION';
const END_PUBLICATION = 'END_PUBLICATION';

/** A photo of a post that is being written. */
interface DraftImage {
  uri: string;
  /** Without a "data:" prefix. */
  base64: string;
  fileName: string;
}

/** A post that is being written. */
export interface PostDraft {
  description: string;
  role: 'Community' | 'Circle';
  /** The newest first. */
  images: readonly DraftImage[];
  /** Its topics, in the order in which they were chosen. */
  selectedIds: readonly Id[];
}

/** Something that a member shares into their own timeline. */
export interface ShareParams {
  /** Of a post (`id_timeline`), a member, a journey or a listing. */
  id: Id | number;
  type: 'timeline' | 'profile' | 'song' | 'explore';
  title?: string;
  /** Given when `id` names a member. */
  id_artist?: Id | number;
  /** The one episode of the album `id`. */
  id_episode?: Id | number;
  /** The comment so far. */
  description?: string;
}

/** The form that something was published from, and the parameters that open it again as the member left it. */
export type PublicationForm =
  | { readonly route: 'FeedPostScreen'; readonly params: Partial<PostDraft> | undefined }
  | { readonly route: 'ShareScreen'; readonly params: ShareParams };

export interface Publication {
  readonly status: 'running' | 'succeeded' | 'failed';
  readonly form: PublicationForm;
}

export const publicationDispatcher = {
  /** The newest word of one: it begins, or how it ended. */
  showPublication: (response: Publication) => ({ type: SHOW_PUBLICATION, response }) as const,
  /** Nothing is left to say of it. */
  endPublication: (response: PublicationForm) => ({ type: END_PUBLICATION, response }) as const,
};

/**
 * What the strip of the timeline tells about: the last one. Those that failed wait below it until they are tried again.
 * It is kept in memory only, and goes with its member.
 */
type PublicationState = readonly Publication[];

export function publicationReducer(
  state: PublicationState = [],
  action: ActionOf<typeof publicationDispatcher>,
): PublicationState {
  switch (action.type) {
    case SHOW_PUBLICATION:
      // Good news is only told while it is the newest.
      return [...state.filter(({ status, form }) => status !== 'succeeded' && form !== action.response.form), action.response];
    case END_PUBLICATION:
      return state.filter(({ form }) => form !== action.response);
    default:
      return state;
  }
}
