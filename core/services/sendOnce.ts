import { HttpError } from '@/core/api/clientHttp';
import type { Endpoint } from '@/core/api/endpoint';
import { isAccepted, NO_ANSWER, outcomeOf, Unanswered } from '@/core/api/envelope';
import type { Answer } from '@/core/api/envelope';
import { dayjs } from '@/core/util/dayjs';
import { inTime } from '@/core/util/inTime';
import { wordsOfHtml } from '@/core/util/wordsOfHtml';

import { askWhetherToSend } from './alerts/alertWithTwoButton';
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
  /** What the lost answer would have told. */
  resultOf?: (row: Row) => R;
  /** Where records stand apart: comments under their post, for example. */
  placeOf?: (sent: NoInfer<P>) => string;
}

const UNSURE = 'Belum pasti apakah kirimanmu tadi sudah sampai. Periksa dulu, ya. Kalau belum ada, coba kirim sekali lagi.';

/** So long a form waits for the look after a lost answer. */
const PATIENCE = 10_000;

/** The service may clean texts, and lose signs that it doesn't know. */
const plain = (value: unknown): string => wordsOfHtml(String(value ?? '')).toLowerCase().replace(/[^\p{L}\p{N}]+/gu, '');

const forgetters = new Set<() => void>();
onMemberChange(() => forgetters.forEach((forget) => forget()));

/**
 * For an endpoint that makes something. What got no answer may have arrived all the same: the member's records are looked at,
 * at once and before anything else is sent there. Where it seems to be among them, the member says whether it is.
 */
export function sendOnce<P, R, Row>(endpoint: Endpoint<P, R>, known: Known<P, R, Row>): Endpoint<P, R> {
  const { look, sentAs, madeAt, nameOf, resultOf, placeOf = () => '' } = known;
  let lost: readonly P[] = [];
  forgetters.add(() => (lost = []));

  function mayBe(row: Row, sent: P): boolean {
    // A whole day, since the service writes the time of its own zone.
    if (madeAt && dayjs().diff(madeAt(row), 'hour') >= 24) return false;
    return Object.entries(sentAs?.(row) ?? {}).every(([name, value]) => plain(value) === plain(sent[name as keyof P]));
  }

  const send: Endpoint<P, R> = async (sent, options) => {
    const former = lost.filter((one) => placeOf(one) === placeOf(sent));
    const forget = () => (lost = lost.filter((one) => !former.includes(one)));

    /** Gives what an earlier try has made, if that will do. */
    const find = async (answer: Answer<readonly Row[]>) => {
      // Some lists are refused when there is nothing in them.
      const found = isAccepted(answer) ? answer.result.find((row) => former.some((one) => mayBe(row, one))) : undefined;
      if (!found) return undefined;
      forget();
      if (sentAs && (await askWhetherToSend(nameOf?.(found) ?? ''))) return send(sent, options);
      // Without `resultOf` nobody reads the result.
      return { status: 200, data: { code: 200, result: resultOf?.(found) as R } };
    };

    if (former.length) {
      const answer = await look(sent);
      const found = await find(answer);
      if (found) return found;
      forget();
      if (outcomeOf(answer) === 'none') throw new Unanswered(UNSURE);
    }
    try {
      return await endpoint(sent, options);
    } catch (failure) {
      lost = [...lost, sent];
      former.push(sent);
      if (failure instanceof HttpError && failure.isCancelled) throw failure;
      const found = await find((await inTime(look(sent), PATIENCE)) ?? NO_ANSWER);
      if (found) return found;
      throw failure;
    }
  };
  return Object.assign(send, { route: endpoint.route });
}
