import type { RouteParams } from '@/core/services/routeParams';
import type { ActionOf } from './action';

const SHOW_PUBLICATION = 'SHOW_PUBLICATION';
const END_PUBLICATION = 'END_PUBLICATION';

type FormRoute = 'FeedPostScreen' | 'ShareScreen';

/** The form that something was published from, and the parameters that open it again as the member left it. */
export type PublicationForm = { [K in FormRoute]: { readonly route: K; readonly params: RouteParams[K] } }[FormRoute];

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
