import type { FollowEntry } from '@/core/api/records/followEntry';

type Person = Partial<Pick<FollowEntry, 'account_type' | 'interest' | 'interest_name' | 'job_title' | 'company_name'>>;

/** What a list says about a member: the interests of a premium one, the work of the others. */
export function personSubtitle({ account_type, interest = [], interest_name, job_title, company_name }: Person): string {
  const interests = interest.join(', ');
  if (account_type === 'premium') return interests || interest_name || job_title || '';
  return [job_title, company_name].filter(Boolean).join(', ') || interests;
}
