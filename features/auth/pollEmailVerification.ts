import { sendRequest } from '@/core/api/sendRequest';
import { getProfileDetail } from '@/core/api/endpoints/members';
import { isAccepted } from '@/core/api/envelope';
import type { Id } from '@/core/util/read';

interface PollOptions {
  intervalMs: number;
  /** The member who is waited for; nobody while nothing depends on the address. */
  getId: () => Id | null | undefined;
  /** Told again and again, until the watch ends or nobody is waited for. */
  onVerified: () => void;
}

/**
 * Asks the service until the member has followed the link in their mail. An answer that comes when somebody else is waited
 * for, or nobody, counts for nothing. Gives what ends the watch.
 */
export function pollEmailVerification({ intervalMs, getId, onVerified }: PollOptions): () => void {
  let isCancelled = false;
  const poll = async () => {
    const id = getId();
    if (!id) return;
    const response = await sendRequest(getProfileDetail, { id_user: id });
    const isStillPolled = !isCancelled && getId() === id;
    if (isStillPolled && isAccepted(response) && response.result.email_status === 'verified') onVerified();
  };
  const timer = setInterval(() => void poll(), intervalMs);
  return () => {
    isCancelled = true;
    clearInterval(timer);
  };
}
