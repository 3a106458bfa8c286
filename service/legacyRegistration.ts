import type { Member } from './state';

/** An older registration ends with the later of two things: the genres are chosen, and the address is verified. */
export function endLegacyRegistration(member: Member): void {
  const isLast = member.registration_version === '2.0' && member.registration_step === '4';
  if (isLast && member.interest.length > 0 && member.email_status === 'verified') member.registration_step = 'finish';
}
