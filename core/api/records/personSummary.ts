import { readText } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

/** The details of a member that are shown in rows and cards. */
export interface PersonSummary {
  full_name: string;
  profile_picture: string;
  /** "verified" or "not verified" */
  verified_status: string;
  account_type: string;
  job_title: string;
  company_name: string;
}

export const readPersonSummary = (fields: Fields): PersonSummary => ({
  full_name: readText(fields.full_name),
  profile_picture: readText(fields.profile_picture),
  verified_status: readText(fields.verified_status),
  account_type: readText(fields.account_type),
  job_title: readText(fields.job_title),
  company_name: readText(fields.company_name),
});
