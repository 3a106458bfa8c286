import type { postCollabPost } from '@/core/api/endpoints/collaborations';
import { readId, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';

export interface CollaborationRoutes {
  PromoteCollab: undefined;
  PromoteCollab1: undefined;
  /** `collabData` contains the values from the first step. */
  PromoteCollab2: { collabData?: Omit<Parameters<typeof postCollabPost>[0], 'id_user'> };
  Collaboration: undefined;
  /** `id` is the project to edit. Without it, the form creates a new project. */
  CollaborationForm: { id?: Id } | undefined;
  CollaborationPreview: { id?: Id };
  ProjectDashboard: undefined;
  /** Shows the members who want to join the project. */
  AdRequests: { id_ads?: Id };
  /** `id_ads` is the id of a project that was just published. The screen then shows a message about this project. */
  CollaborationScreen: { id_ads?: Id } | undefined;
  CollaboratorListScreen: undefined;
  CollaborationListScreen: undefined;
  /** `location` is the city in which the screen searches at first. */
  SearchCollaborationScreen: { location?: string } | undefined;
}

export const collaborationLinks: LinkParameters<CollaborationRoutes> = {
  PromoteCollab: {},
  PromoteCollab1: {},
  PromoteCollab2: {},
  Collaboration: {},
  CollaborationForm: { id: readId },
  CollaborationPreview: { id: readId },
  ProjectDashboard: {},
  AdRequests: { id_ads: readId },
  CollaborationScreen: { id_ads: readId },
  CollaboratorListScreen: {},
  CollaborationListScreen: {},
  SearchCollaborationScreen: { location: readText },
};
