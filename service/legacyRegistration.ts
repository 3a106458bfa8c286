import type { Member } from './state';

/**
 * Completes a registration of the older version as soon as the genres are chosen and the e-mail address is verified. Members
 * can do these two steps in any order.
 */
export function endLegacyRegistration(member: Member): void {
  const isLast = member.registration_version === '2.0' && member.registration_step === '4';
  if (isLast && member.interest.length > 0 && member.email_status === 'verified') member.registration_step = 'finish';
}
