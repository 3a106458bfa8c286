/*
 * Covers collaborations from the listing to the project: finding and posting them, commenting on
 * them, and loading the projects that came from them. The loading calls pass `LIST`. If a request
 * is refused with "Ads is empty", for example, `correctCode` changes the code to 200 and the
 * result to `[]`, and the reader then converts that array. The readers must therefore cope with an
 * array even where they normally get an object.
 */
import type { Id } from '@/core/util/read';

import { get, LIST, LONG_TIMEOUT, post } from '../endpoint';
import { readCollabScreenData } from '../records/collabScreenData';
import type { CollabScreenData } from '../records/collabScreenData';
import { readCreatedProjectGroups, readJoinedProjects, readProjectRequests } from '../records/project';
import type { CreatedProjectGroups, JoinedProject, ProjectRequests } from '../records/project';

import type { UserParams, Page } from './parameters';

interface CollaborationList extends UserParams, Page {
  show: 'all' | 'collaborator' | 'collaboration';
  sort_by?: string;
  filter?: string | readonly string[];
  search?: string;
  location_name?: string | readonly string[];
}
export const getAdsCollab = get<CollaborationList, CollabScreenData>('v2/ads/collaboration', readCollabScreenData, LIST);

interface CollaborationForm extends UserParams {
  title: string;
  description: string;
  profession: readonly (string | { name: string; notes?: string })[];
  location_name: string;
  /** The picture as Base64. */
  banner_picture?: string;
  /** The web API uses this spelling. */
  spesification: string;
  post_duration?: string;
  collaboration_reference?: string;
  startDate?: string;
  phone?: string;
}
export const postCollabPost = post<CollaborationForm>('/v1/ads/apply_collaboration', undefined, LONG_TIMEOUT);

/**
 * Despite its name, this sends a POST request. It takes the whole form again, plus the `id_ads` of
 * the collaboration to change.
 */
export const putCollabPost = post<CollaborationForm & { id_ads: Id }>('/v1/ads/edit_collaboration');

/**
 * `related_to` says what kind of id `id_related_to` holds. With `id_ads` the comment belongs to a
 * listing, and with `id_comment` to another comment, so the two fields must be set together.
 */
interface CommentForm extends UserParams {
  related_to: 'id_ads' | 'id_comment';
  id_related_to: Id;
  comment: string;
}
export const postAdsComment = post<CommentForm>('/v2/ads/create_comment', undefined, LONG_TIMEOUT);

export const postDeleteAdsComment = post<{ id_comment: Id }>('/v2/ads/remove_comment');

/** Adds a like to the comment, or removes the existing one. */
export const postLikeAdsComment = post<UserParams & { related_to: 'id_comment'; id_related_to: Id }>('/v2/ads/send_like');

export const getCreatedProject = get<UserParams, CreatedProjectGroups>('v1/project/created', readCreatedProjectGroups, LIST);

export const getJoinedProject = get<UserParams, readonly JoinedProject[]>('v1/project/joined', readJoinedProjects, LIST);

/** If nobody has asked to join the project, the service may send an error. With `LIST`, the result is then an empty record. */
export const getCollaborationDetailProject = get<{ id_ads: Id }, ProjectRequests>(
  'v1/project/collaboration',
  readProjectRequests,
  LIST,
);
