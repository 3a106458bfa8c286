import { HttpError } from '@/core/api/clientHttp';
import type { ApiResponse, CallOptions, Endpoint } from '@/core/api/endpoint';
import { isAccepted, NoResponseError } from '@/core/api/envelope';
import { isEqualObject } from '@/core/util/isEqualObject';

import { confirmDuplicate } from '../alerts/alertWithTwoButton';
import type { DuplicateKind } from '../alerts/alertWithTwoButton';
import { onMemberSwitch } from '../switchMember';

/** Shown if the member has decided not to send a request again, although the service may not have received it. */
export const CHECK_FIRST_MESSAGE = 'Cek dulu yang tadi sudah berhasil atau belum, ya. Kalau belum, coba lagi.';

/** A request without a response. The service may have processed it, and created its record. */
interface LostRequest<P> {
  readonly sent: P;
  /**
   * True as long as the member's next request may be a correction of this one. It becomes false when a later request was
   * accepted, or its record was found. From then on, the app only searches for the record of this request if the member sends
   * exactly the same request again.
   */
  mayBeCorrected: boolean;
}

/** "unknown" means that the app couldn't check whether there is a record. */
type NothingFound = 'none' | 'unknown';

interface FoundRecord<R> {
  /** The result that the lost response would have contained. */
  result: R;
  /**
   * Only set if it isn't certain that a lost request has created this record. The app then asks the member whether to send
   * the current request. `confirmDuplicate` explains the values.
   */
  question?: { existingName: string; isAnother: boolean };
}

export interface GuardOptions<P> {
  kind?: DuplicateKind;
  /**
   * Returns a text that identifies the target of a request, for example the id of the reward that a member claims. Lost
   * requests with a different target are ignored. Without `targetOf`, all requests have the same target.
   */
  targetOf?: (sent: P) => string;
}

interface Guard<P, R> extends GuardOptions<P> {
  /**
   * Searches for a record that one of the lost requests has created. `lost` contains the parameters of these requests, and
   * `parameters` those of the current one.
   */
  find: (parameters: P, lost: readonly P[]) => Promise<FoundRecord<R> | NothingFound>;
}

/** Sends the requests of one member, and remembers the lost ones. */
class MemberRequests<P extends object, R> {
  /** True after the member has signed out. From then on, nothing is asked or sent. */
  isClosed = false;
  _lost: readonly LostRequest<P>[] = [];

  constructor(
    readonly _endpoint: Endpoint<P, R>,
    readonly _guard: Guard<P, R>,
  ) {}

  async send(parameters: P, options?: CallOptions): Promise<ApiResponse<R>> {
    const { targetOf = () => '' } = this._guard;
    /** The lost requests that the member may now be repeating or correcting. */
    const related = this._lost.filter(
      (one) => isEqualObject(one.sent, parameters) || (one.mayBeCorrected && targetOf(one.sent) === targetOf(parameters)),
    );
    if (related.length) {
      const earlier = await this._findResponse(parameters, related);
      if (earlier === 'send again') return this.send(parameters, options);
      if (typeof earlier === 'object') return earlier;
      const isRepeated = related.some((one) => isEqualObject(one.sent, parameters));
      if (earlier === 'unknown' && !(await this._ask(undefined, !isRepeated))) throw new NoResponseError(CHECK_FIRST_MESSAGE);
    }
    try {
      const response = await this._endpoint(parameters, options);
      if (isAccepted(response.data)) this._closeLostRequests(parameters, related);
      return response;
    } catch (failure) {
      const current = { sent: parameters, mayBeCorrected: true };
      this._lost = [...this._lost, current];
      // After a cancelled request, the app only searches before the next one.
      const isCancelled = failure instanceof HttpError && failure.isCancelled;
      if (isCancelled || this.isClosed) throw failure;
      const lost = await this._findResponse(parameters, [...related, current]);
      if (lost === 'send again') return this.send(parameters, options);
      if (typeof lost === 'object') return lost;
      throw failure;
    }
  }

  /**
   * Searches for a record that one of the lost requests has created, and resolves with the response that this request would have
   * got. Resolves with "send again" if there is a record, but the member wants a second one.
   */
  async _findResponse(parameters: P, related: readonly LostRequest<P>[]): Promise<ApiResponse<R> | NothingFound | 'send again'> {
    const found = await this._guard.find(
      parameters,
      related.map((one) => one.sent),
    );
    if (this.isClosed) throw new NoResponseError();
    if (typeof found === 'string') return found;
    const { result, question } = found;
    const isSecondWanted = question !== undefined && (await this._ask(question.existingName, question.isAnother));
    this._closeLostRequests(parameters, related);
    return isSecondWanted ? 'send again' : { data: { code: 200, result } };
  }

  /** Asks the member whether to send the request. `confirmDuplicate` explains the parameters. */
  async _ask(existingName: string | undefined, isAnother: boolean): Promise<boolean> {
    const isWanted = await confirmDuplicate(existingName, isAnother, this._guard.kind ?? 'post');
    // Don't send anything if the member has signed out, or couldn't answer because another dialog has replaced this one.
    if (isWanted === undefined || this.isClosed) throw new NoResponseError();
    return isWanted;
  }

  /**
   * Call this when the service has accepted a request, or when its record was found and the member has answered the question
   * about it, if there was one. `related` are the lost requests that the app no longer has to check.
   */
  _closeLostRequests(parameters: P, related: readonly LostRequest<P>[]): void {
    this._lost = this._lost.filter((one) => !isEqualObject(one.sent, parameters));
    for (const one of related) one.mayBeCorrected = false;
  }
}

/**
 * Wraps an endpoint. If the same request is still running, sends nothing, and returns the promise of the running request. This
 * never mixes up two members, because the parameters identify the member.
 */
function shareRunning<P extends object, R>(endpoint: Endpoint<P, R>): Endpoint<P, R> {
  const running = new Map<P, Promise<ApiResponse<R>>>();
  return (sent, options) => {
    const [, shared] = [...running].find(([one]) => isEqualObject(one, sent)) ?? [];
    if (shared) return shared;
    const response = endpoint(sent, options).finally(() => running.delete(sent));
    running.set(sent, response);
    return response;
  };
}

/**
 * Wraps an endpoint that creates something, so that a retry doesn't create it twice.
 *
 * If there is no response, the service may still have created the record. So the app searches for it immediately. If it finds the
 * record, the request succeeds, or the app first asks the member. Otherwise, the request fails. Before the next request, the app
 * searches again. If that search fails, the member decides whether to send.
 *
 * Don't use this function directly, but `idempotentSend` or `idempotentCreate`. They define how to search.
 */
export function guardAgainstDuplicates<P extends object, R>(endpoint: Endpoint<P, R>, guard: Guard<P, R>): Endpoint<P, R> {
  let requests = new MemberRequests(endpoint, guard);
  onMemberSwitch(() => {
    requests.isClosed = true;
    requests = new MemberRequests(endpoint, guard);
  });
  return shareRunning((sent, options) => requests.send(sent, options));
}
