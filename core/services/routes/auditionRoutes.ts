import type { postAdsSubmission } from '@/core/api/endpoints/auditions';
import type { Journey } from '@/core/api/records/journey';
import type { OutgoingDraft } from '@/core/util/outgoingDraft';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';

/** Takes the chosen works. */
interface WorkPickerParams {
  onChange?: (works: readonly Journey[]) => void;
}

/** The first of the two steps in which an audition is proposed. */
export type AuditionDetails = Pick<
  Parameters<typeof postAdsSubmission>[0],
  'title' | 'location_name' | 'startDate' | 'endDate' | 'image' | 'genre' | 'benefits'
>;

export interface AuditionRoutes {
  SelectWorks: WorkPickerParams;
  Submission: undefined;
  SubmissionForm: undefined;
  /** The same id under either name. */
  SubmissionPreview: { id_ads?: Id; idAds?: Id };
  SubmissionRegisterForm: { idAds?: Id };
  SelectVisual: WorkPickerParams;
  /** What was typed into another form already. */
  CreateSubmissionDetailForm: { submissionDetail?: Partial<AuditionDetails> } | undefined;
  CreateSubmissionInfoForm: { submissionDetail?: AuditionDetails; outgoing?: OutgoingDraft };
}

export const auditionLinks: LinkParameters<AuditionRoutes> = {
  SelectWorks: {},
  Submission: {},
  SubmissionForm: {},
  SubmissionPreview: { id_ads: readId, idAds: readId },
  SubmissionRegisterForm: { idAds: readId },
  SelectVisual: {},
  CreateSubmissionDetailForm: {},
  CreateSubmissionInfoForm: {},
};
