import type { postAdsSubmission } from '@/core/api/endpoints/auditions';
import type { Journey } from '@/core/api/records/journey';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';

/** `onChange` is called with the selected works. */
interface WorkPickerParams {
  onChange?: (works: readonly Journey[]) => void;
}

/** The fields of the first step of the form for proposing an audition. */
export type AuditionDetails = Pick<
  Parameters<typeof postAdsSubmission>[0],
  'title' | 'location_name' | 'startDate' | 'endDate' | 'image' | 'genre' | 'benefits'
>;

export interface AuditionRoutes {
  SelectWorks: WorkPickerParams;
  Submission: undefined;
  SubmissionForm: undefined;
  /** `id_ads` and `idAds` are two names for the same parameter. */
  SubmissionPreview: { id_ads?: Id; idAds?: Id };
  SubmissionRegisterForm: { idAds?: Id };
  SelectVisual: WorkPickerParams;
  /** `submissionDetail` contains the values that the member has already entered in `SubmissionForm`. */
  CreateSubmissionDetailForm: { submissionDetail?: Partial<AuditionDetails> } | undefined;
  CreateSubmissionInfoForm: { submissionDetail?: AuditionDetails };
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
