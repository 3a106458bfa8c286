import { HttpError, serviceNow } from '@/core/api/clientHttp';
import type { ApiResponse, Endpoint } from '@/core/api/endpoint';
import { isAccepted, NO_ANSWER, outcomeOf, Unanswered } from '@/core/api/envelope';
import type { Answer } from '@/core/api/envelope';
import { dayjs } from '@/core/util/dayjs';
import { isEqualObject } from '@/core/util/isEqualObject';
import { inTime } from '@/core/util/inTime';
import { wordsOfHtml } from '@/core/util/wordsOfHtml';

import { askWhetherToSend } from './alerts/alertWithTwoButton';
import type { Kind } from './alerts/alertWithTwoButton';
import { onMemberChange } from './changeMember';

/** How something that was sent is found among what the service holds. */
interface Known<P, R, Row> {
  /** The member's own records of this kind: asked for only after an answer was lost. */
  look: (sent: NoInfer<P>) => Promise<Answer<readonly Row[]>>;
  /** What a record shows of what was sent: others may show the same. Without it, whatever `look` gives is what was sent. */
  sentAs?: (row: Row) => Partial<NoInfer<P>>;
  madeAt?: (row: Row) => string;
  /** What the member knows it by. */
  nameOf?: (row: Row) => string;
  kind?: Kind;
  /** What the lost answer would have told. */
  resultOf?: (row: Row) => R;
  /** Where records stand apart: comments under their post, for example. */
  placeOf?: (sent: NoInfer<P>) => string;
}

export const UNSURE = 'Belum pasti yang tadi sudah berhasil atau belum. Cek dulu, ya. Kalau belum, coba lagi.';

/** So long a form waits for a look. */
const PATIENCE = 10_000;

export const lookInTime = async <R>(look: Promise<Answer<R>>): Promise<Answer<R>> => (await inTime(look, PATIENCE)) ?? NO_ANSWER;

/** The service may clean texts, and lose signs that it doesn't know. */
function plain(value: unknown): string {
  const words = wordsOfHtml(String(value ?? '')).toLowerCase();
  return words.replace(/[^\p{L}\p{N}]+/gu, '') || words;
}

/** Counts the members, so that nothing goes on for a former one. */
let member = 0;
const forgetters = new Set<() => void>();
onMemberChange(() => {
  member += 1;
  forgetters.forEach((forget) => forget());
});

/**
 * For an endpoint that makes something. What got no answer may have arrived all the same: the member's records are looked at,
 * at once and before anything else is sent there. Where it seems to be among them, the member says whether it is.
 */
export function sendOnce<P extends object, R, Row>(endpoint: Endpoint<P, R>, known: Known<P, R, Row>): Endpoint<P, R> {
  const { look, sentAs, madeAt, nameOf, kind = 'post', resultOf, placeOf = () => '' } = known;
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
    if (madeAt && dayjs(serviceNow()).diff(madeAt(row), 'hour') >= 24) return false;
    return Object.entries(sentAs?.(row) ?? {}).every(([name, value]) => plain(value) === plain(sent[name as keyof P]));
  }

  const timeOf = (row: Row): number => (madeAt && dayjs(madeAt(row)).valueOf()) || 0;

  const send: Endpoint<P, R> = async (sent, options) => {
    const sender = member;
    const place = placeOf(sent);
    const isSent = (one: P) => isEqualObject(one, sent);
    const former = lost.filter((one) => placeOf(one) === place && (!passed.includes(one) || isSent(one)));
    const lookNow = () => lookInTime(look(sent));

    const forgetUnsure = () => {
      unsure = unsure.filter((one) => !former.includes(one));
    };

    const settle = () => {
      lost = lost.filter((one) => !former.includes(one) || !isSent(one));
      passed = lost.filter((one) => passed.includes(one) || former.includes(one));
      forgetUnsure();
    };

    /** Gives what an earlier try has made, if that will do. */
    const find = async (answer: Answer<readonly Row[]>): Promise<ApiResponse<R> | undefined> => {
      if (member !== sender) throw new Unanswered();
      // Some lists are refused when there is nothing in them.
      const rows = isAccepted(answer) ? answer.result : [];
      const [found] = rows
        .filter((row) => former.some((one) => mayBe(row, one)))
        .sort((a, b) => Number(mayBe(b, sent)) - Number(mayBe(a, sent)) || timeOf(b) - timeOf(a));
      if (!found) return undefined;
      // An order shows nothing of what was sent.
      const isAnother = !mayBe(found, sent) || !former.some(isSent);
      const isWanted = sentAs !== undefined && (await askWhetherToSend(nameOf?.(found) ?? '', isAnother, kind));
      // Nobody has said anything when another dialog took the question's place.
      if (isWanted === undefined || member !== sender) throw new Unanswered();
      settle();
      // Without `resultOf` nobody reads the result.
      return isWanted ? send(sent, options) : { status: 200, data: { code: 200, result: resultOf?.(found) as R } };
    };

    if (former.length) {
      const answer = await lookNow();
      const made = await find(answer);
      if (made) return made;
      if (outcomeOf(answer) !== 'none') {
        forgetUnsure();
      } else if (former.some((one) => !unsure.some((told) => isEqualObject(told, one)))) {
        unsure = [...unsure, ...former];
        throw new Unanswered(UNSURE);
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
      const made = await find(await lookNow());
      if (made) return made;
      throw failure;
    }
  };
  return Object.assign(send, { route: endpoint.route });
}
