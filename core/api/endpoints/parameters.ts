import type { Paging } from '@/core/util/appConstants';
import type { Id } from '@/core/util/read';

/** The member who asks; a guest has no id. */
export interface UserParams {
  id_user?: Id;
}

/** The member who looks at somebody's lists; a guest has no id. */
export interface ViewerParams {
  id_viewer?: Id;
}

/** A request for the next records of a list; without it the service decides how many it sends. */
export type Page = Partial<Paging>;
