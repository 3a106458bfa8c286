import { HttpError, serverNow } from '@/core/api/clientHttp';
import type { ApiResponse, Endpoint } from '@/core/api/endpoint';
import { isAccepted, NO_RESPONSE, outcomeOf, NoResponseError } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { dayjs } from '@/core/util/dayjs';
import { isEqualObject } from '@/core/util/isEqualObject';
import { withTimeout } from '@/core/util/withTimeout';
import { htmlToText } from '@/core/util/htmlToText';

import { confirmDuplicate } from './alerts/alertWithTwoButton';
import type { Kind } from './alerts/alertWithTwoButton';
import { onMemberSwitch } from './switchMember';

/** How something that was sent is found among what the service holds. */
interface DuplicateCheck<P, R, Row> {
  /** The member's own records of this kind: asked for only after an answer was lost. */
  fetchExisting: (sent: NoInfer<P>) => Promise<ApiResult<readonly Row[]>>;
  /** What a record shows of what was sent: others may show the same. Without it, whatever `fetchExisting` gives is what was sent. */
  sentFields?: (row: Row) => Partial<NoInfer<P>>;
  createdAt?: (row: Row) => string;
  /** What the member knows it by. */
  displayName?: (row: Row) => string;
  kind?: Kind;
  /** What the lost answer would have told. */
  resultOf?: (row: Row) => R;
  /** Where records stand apart: comments under their post, for example. */
  placeOf?: (sent: NoInfer<P>) => string;
}

export const UNSURE = 'Belum pasti yang tadi sudah berhasil atau belum. Cek dulu, ya. Kalau belum, coba lagi.';

/** So long a form waits for a look. */
const CHECK_TIMEOUT_MS = 10_000;

export const fetchExistingInTime = async <R>(fetchExisting: Promise<ApiResult<R>>): Promise<ApiResult<R>> =>
  (await withTimeout(fetchExisting, CHECK_TIMEOUT_MS)) ?? NO_RESPONSE;

/** The service may clean texts, and lose signs that it doesn't know. */
function plain(value: unknown): string {
  const words = htmlToText(String(value ?? '')).toLowerCase();
  return words.replace(/[^\p{L}\p{N}]+/gu, '') || words;
}

/** Counts the members, so that nothing goes on for a former one. */
let member = 0;
const forgetters = new Set<() => void>();
onMemberSwitch(() => {
  member += 1;
  forgetters.forEach((forget) => forget());
});

/**
 * For an endpoint that makes something. What got no answer may have arrived all the same: the member's records are looked at,
 * at once and before anything else is sent there. Where it seems to be among them, the member says whether it is.
 */
export function idempotentCreate<P extends object, R, Row>(endpoint: Endpoint<P, R>, check: DuplicateCheck<P, R, Row>): Endpoint<P, R> {
  const { fetchExisting, sentFields, createdAt, displayName, kind = 'post', resultOf, placeOf = () => '' } = check;
  let lost: readonly P[] = [];
  /** Those of them that another one has followed: they matter only when they are sent again themselves. */
  let passed: readonly P[] = [];
  /** Those of which the member has read that nobody can tell. */
  let unsure: readonly P[] = [];
  forgetters.add(() => {
    lost = [];
    passed = [];
    unsure = [];
  });

  function mayBe(row: Row, sent: P): boolean {
    // A whole day, since the service writes the time of its own zone.
    if (createdAt && dayjs(serverNow()).diff(createdAt(row), 'hour') >= 24) return false;
    return Object.entries(sentFields?.(row) ?? {}).every(([name, value]) => plain(value) === plain(sent[name as keyof P]));
  }

  const timeOf = (row: Row): number => (createdAt && dayjs(createdAt(row)).valueOf()) || 0;

  const send: Endpoint<P, R> = async (sent, options) => {
    const sender = member;
    const place = placeOf(sent);
    const isSent = (one: P) => isEqualObject(one, sent);
    const former = lost.filter((one) => placeOf(one) === place && (!passed.includes(one) || isSent(one)));
    const fetchExistingNow = () => fetchExistingInTime(fetchExisting(sent));

    const forgetUnsure = () => {
      unsure = unsure.filter((one) => !former.includes(one));
    };

    const settle = () => {
      lost = lost.filter((one) => !former.includes(one) || !isSent(one));
      passed = lost.filter((one) => passed.includes(one) || former.includes(one));
      forgetUnsure();
    };

    /** Gives what an earlier try has made, if that will do. */
    const find = async (response: ApiResult<readonly Row[]>): Promise<ApiResponse<R> | undefined> => {
      if (member !== sender) throw new NoResponseError();
      // Some lists are refused when there is nothing in them.
      const rows = isAccepted(response) ? response.result : [];
      const [found] = rows
        .filter((row) => former.some((one) => mayBe(row, one)))
        .sort((a, b) => Number(mayBe(b, sent)) - Number(mayBe(a, sent)) || timeOf(b) - timeOf(a));
      if (!found) return undefined;
      // An order shows nothing of what was sent.
      const isAnother = !mayBe(found, sent) || !former.some(isSent);
      const isWanted = sentFields !== undefined && (await confirmDuplicate(displayName?.(found) ?? '', isAnother, kind));
      // Nobody has said anything when another dialog took the question's place.
      if (isWanted === undefined || member !== sender) throw new NoResponseError();
      settle();
      // Without `resultOf` nobody reads the result.
      return isWanted ? send(sent, options) : { status: 200, data: { code: 200, result: resultOf?.(found) as R } };
    };

    if (former.length) {
      const answer = await fetchExistingNow();
      const made = await find(answer);
      if (made) return made;
      if (outcomeOf(answer) !== 'none') {
        forgetUnsure();
      } else if (former.some((one) => !unsure.some((told) => isEqualObject(told, one)))) {
        unsure = [...unsure, ...former];
        throw new NoResponseError(UNSURE);
      }
    }
    try {
      const response = await endpoint(sent, options);
      if (isAccepted(response.data)) settle();
      return response;
    } catch (failure) {
      if (member !== sender) throw failure;
      lost = [...lost, sent];
      former.push(sent);
      if (failure instanceof HttpError && failure.isCancelled) throw failure;
      const made = await find(await fetchExistingNow());
      if (made) return made;
      throw failure;
    }
  };
  return Object.assign(send, { route: endpoint.route });
}
