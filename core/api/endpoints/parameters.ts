import type { Paging } from '@/core/util/appConstants';
import type { Id } from '@/core/util/read';

/** The member whom the request is about, usually the signed-in member. Guests have no id. */
export interface UserParams {
  id_user?: Id;
}

/** The signed-in member who views the requested data. Guests have no id. */
export interface ViewerParams {
  id_viewer?: Id;
}

/** Selects one page of a list. Without these parameters, the service decides how many records it sends. */
export type Page = Partial<Paging>;
