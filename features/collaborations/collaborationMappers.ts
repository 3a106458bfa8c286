import { object, string } from 'yup';

import type { FieldsFor } from '@/core/api/endpoint';
import type { postCollabPost } from '@/core/api/endpoints/collaborations';
import type { AdRecord } from '@/core/api/records/adRecord';
import { toRelativeTime } from '@/core/util/dates';
import { filledList } from '@/core/util/filledList';
import { objectMapper } from '@/core/util/objectMapper';
import type { Id } from '@/core/util/read';

/** Texts from the older form contain `<br>` instead of line breaks. */
const withLineBreaks = (text: string | undefined): string => (text ?? '').replace(/<br\s*\/?>/gi, '\n');

/** Maps the service's record to the fields of the project's page and form. */
const MAPPER_FROM_API = {
  id: 'id_ads',
  title: 'title',
  description: ({ description }: AdRecord) => withLineBreaks(description),
  professions: ['additional_data.profession', { name: 'name', notes: 'notes' }],
  locationName: ({ additional_data: { location } }: AdRecord) => location?.name ?? '',
  bannerPictureUri: 'image',
  specification: ({ additional_data: { specification } }: AdRecord) => withLineBreaks(specification),
  postDuration: 'additional_data.post_duration',
  collaborationReference: 'additional_data.collaboration_reference',
  createdBy: 'created_by',
  createdAt: ({ created_at: date }: AdRecord) => toRelativeTime(date),
  authorPicture: 'profile_picture',
  authorId: 'id_user',
  authorJobTitle: 'job_title',
  comment: 'comment',
  totalComment: 'total_comment',
} as const;

export const projectOf = (listing: AdRecord) => objectMapper(listing, MAPPER_FROM_API);

export interface CollaborationFormData {
  id?: Id;
  title: string;
  description: string;
  professions: readonly { name: string; notes?: string }[];
  locationName: string;
  /** The URI of the banner: the published one, or the one that was just chosen. */
  bannerPictureUri: string;
  /** Only set if the member has just chosen a new banner. */
  bannerPictureb64?: string;
  specification: string;
  postDuration?: string;
  collaborationReference?: string;
}

export const EMPTY_PROJECT: CollaborationFormData = {
  title: '',
  description: '',
  professions: [],
  locationName: '',
  bannerPictureUri: '',
  specification: '',
};

/** Maps each field that the service expects to the name of the form value that it gets. */
export const MAPPER_FOR_API = {
  title: 'title',
  description: 'description',
  profession: 'professions',
  location_name: 'locationName',
  // The service expects this misspelt name.
  spesification: 'specification',
  post_duration: 'postDuration',
  collaboration_reference: 'collaborationReference',
} as const satisfies FieldsFor<typeof postCollabPost>;

/**
 * `postDuration` isn't validated when a project is edited: it can't be changed after publishing, and older projects have
 * none.
 */
export const EDIT_VALIDATION = object({
  title: string().required(),
  professions: filledList(),
  locationName: string().required(),
  specification: string().required(),
});

export const FORM_VALIDATION = EDIT_VALIDATION.shape({ postDuration: string().required() });
