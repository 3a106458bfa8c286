import { getProfileDetail } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import type { Id } from '@/core/util/read';

interface PollOptions {
  intervalMs: number;
  /** Returns the id of the member who has to verify their e-mail address. While it returns no id, no requests are sent. */
  getId: () => Id | null | undefined;
  /** Called each time the service responds that the address is verified. */
  onVerified: () => void;
}

/**
 * Checks at regular intervals whether the member has opened the link in the verification e-mail. A response is ignored if
 * `getId` no longer returns the id for which the request was sent. Returns a function that stops the polling.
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
