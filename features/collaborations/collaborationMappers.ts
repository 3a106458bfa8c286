import { object, string } from 'yup';

import type { FieldsFor } from '@/core/api/endpoint';
import type { postCollabPost } from '@/core/api/endpoints/collaborations';
import type { AdRecord } from '@/core/api/records/adRecord';
import { toRelativeTime } from '@/core/util/dates';
import { filledList } from '@/core/util/filledList';
import { objectMapper } from '@/core/util/objectMapper';
import type { Id } from '@/core/util/read';

/** The older form wrote its line breaks so. */
const withLineBreaks = (text: string | undefined): string => (text ?? '').replace(/<br\s*\/?>/gi, '\n');

/** From a listing to what the project's page shows and its form holds. */
const MAPPER_FROM_API = {
  id: 'id_ads',
  title: 'title',
  description: ({ description }: AdRecord) => withLineBreaks(description),
  professions: ['additional_data.profession', { name: 'name', notes: 'notes' }],
  locationName: ({ additional_data: { location } }: AdRecord) => location?.name ?? '',
  bannerPictureUri: 'image',
  specification: ({ additional_data: { specification } }: AdRecord) => withLineBreaks(specification),
  postDuration: ({ additional_data: { post_duration: duration } }: AdRecord) => duration ?? '',
  collaborationReference: 'additional_data.collaboration_reference',
  daysRemaining: 'day_left',
  createdBy: 'created_by',
  createdAt: ({ created_at: date }: AdRecord) => toRelativeTime(date),
  updatedBy: 'updated_by',
  updatedAt: 'updated_at',
  authorPicture: 'profile_picture',
  authorId: 'id_user',
  authorJobTitle: 'job_title',
  authorCompany: 'company',
  authorCityName: 'location.city_name',
  authorIsPremium: 'is_premium',
  comment: 'comment',
  totalComment: 'total_comment',
} as const;

export const projectOf = (listing: AdRecord) => objectMapper(listing, MAPPER_FROM_API);

/** What the form edits. */
export interface CollaborationFormData {
  id?: Id;
  title: string;
  description: string;
  professions: readonly { name: string; notes?: string }[];
  locationName: string;
  /** The picture to show: the stored one, or one just chosen. */
  bannerPictureUri: string;
  /** Only of a picture that was just chosen. */
  bannerPictureb64?: string;
  specification: string;
  postDuration: string;
  collaborationReference?: string;
}

export const EMPTY_PROJECT: CollaborationFormData = {
  title: '',
  description: '',
  professions: [],
  locationName: '',
  bannerPictureUri: '',
  specification: '',
  postDuration: '',
};

/** Back to the names that the service takes. */
export const MAPPER_FOR_API = {
  title: 'title',
  description: 'description',
  profession: 'professions',
  location_name: 'locationName',
  // Spelt so on the wire.
  spesification: 'specification',
  post_duration: 'postDuration',
  collaboration_reference: 'collaborationReference',
} as const satisfies FieldsFor<typeof postCollabPost>;

/** A project that is published already keeps its duration; older ones have none. */
export const EDIT_VALIDATION = object({
  title: string().required(),
  professions: filledList(),
  locationName: string().required(),
  specification: string().required(),
});

export const FORM_VALIDATION = EDIT_VALIDATION.shape({ postDuration: string().required() });
