import type { FollowEntry } from '@/core/api/records/followEntry';

type Person = Partial<Pick<FollowEntry, 'account_type' | 'interest' | 'interest_name' | 'job_title' | 'company_name'>>;

/**
 * Returns the text below a member's name in lists. Premium members are shown with their interests, or with their job if they
 * have no interests. All other members are shown with their job, or with their interests if they have no job.
 */
export function personSubtitle({ account_type, interest = [], interest_name, job_title, company_name }: Person): string {
  const interests = interest.join(', ');
  if (account_type === 'premium') return interests || interest_name || job_title || '';
  return [job_title, company_name].filter(Boolean).join(', ') || interests;
}
