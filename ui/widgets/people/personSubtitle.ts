import type { FollowEntry } from '@/core/api/records/followEntry';

type Person = Partial<Pick<FollowEntry, 'account_type' | 'interest' | 'interest_name' | 'job_title' | 'company_name'>>;

/**
 * Returns the text below a member's name in lists: the interests of premium members, and the job of all others. If this
 * information is missing, returns the other one.
 */
export function personSubtitle({ account_type, interest = [], interest_name, job_title, company_name }: Person): string {
  const interests = interest.join(', ');
  if (account_type === 'premium') return interests || interest_name || job_title || '';
  return [job_title, company_name].filter(Boolean).join(', ') || interests;
}
