import type { RouteParams } from '@/core/services/routeParams';
import type { ActionOf } from './action';

const SET_PUBLICATION = 'SET_PUBLICATION';

type FormRoute = 'FeedPostScreen' | 'ShareScreen';

/** The form that something was published from, and the parameters that open it again as the member left it. */
export type PublicationForm = { [K in FormRoute]: { readonly route: K; readonly params: RouteParams[K] } }[FormRoute];

export interface Publication {
  readonly status: 'running' | 'succeeded' | 'failed';
  readonly form: PublicationForm;
}

export const publicationDispatcher = {
  setPublication: (response: Publication | null) => ({ type: SET_PUBLICATION, response }) as const,
};

/** What the strip of the timeline tells about. It is kept in memory only, and goes with its member. */
type PublicationState = Publication | null;

export function publicationReducer(
  state: PublicationState = null,
  action: ActionOf<typeof publicationDispatcher>,
): PublicationState {
  return action.type === SET_PUBLICATION ? action.response : state;
}
