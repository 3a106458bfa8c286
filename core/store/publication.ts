import type { Id } from '@/core/util/read';

import type { ActionOf } from './action';

const SHOW_PUBLICATION = 'SHOW_PUBLICATION';
const END_PUBLICATION = 'END_PUBLICATION';

interface DraftPhoto {
  uri: string;
  /** The content without the prefix "data:…;base64,". */
  base64: string;
  fileName: string;
}

export interface PostDraft {
  description: string;
  role: 'Community' | 'Circle';
  /** The photos of the post, the newest first. */
  images: readonly DraftPhoto[];
  /** The ids of the chosen topics, in the order in which they were chosen. */
  selectedIds: readonly Id[];
}

/** Content that a member shares in their own timeline. */
export interface ShareParams {
  /** The id of a post (`id_timeline`), a member, a portfolio item or a listing. */
  id: Id | number;
  type: 'timeline' | 'profile' | 'song' | 'explore';
  title?: string;
  /** Only set if a member is shared. It then equals `id`. Without `id_artist`, the type "profile" means a portfolio item. */
  id_artist?: Id | number;
  /** The id of a single episode. `id` is then the id of its album. */
  id_episode?: Id | number;
  /** The comment that the member has typed so far. */
  description?: string;
}

/** The form in which the member wrote a post, and the parameters that open this form again with the same content. */
export type PublicationForm =
  | { readonly route: 'FeedPostScreen'; readonly params: Partial<PostDraft> | undefined }
  | { readonly route: 'ShareScreen'; readonly params: ShareParams };

export interface Publication {
  readonly status: 'running' | 'succeeded' | 'failed';
  readonly form: PublicationForm;
}

export const publicationDispatcher = {
  /** Shows the status of a publication. Call this when it starts, and again when it has succeeded or failed. */
  showPublication: (response: Publication) => ({ type: SHOW_PUBLICATION, response }) as const,
  /** Removes a publication that no longer has to be shown. */
  endPublication: (response: PublicationForm) => ({ type: END_PUBLICATION, response }) as const,
};

/**
 * The posts that are being sent, were just sent or have failed, the latest one last. The progress bar on the timeline shows
 * only the last one. A failed post stays in the list until the member opens its form again.
 */
type PublicationState = readonly Publication[];

export function publicationReducer(
  state: PublicationState = [],
  action: ActionOf<typeof publicationDispatcher>,
): PublicationState {
  switch (action.type) {
    case SHOW_PUBLICATION:
      // Remove earlier posts that were sent successfully. The progress bar must not show them again later.
      return [...state.filter(({ status, form }) => status !== 'succeeded' && form !== action.response.form), action.response];
    case END_PUBLICATION:
      return state.filter(({ form }) => form !== action.response);
    default:
      return state;
  }
}
