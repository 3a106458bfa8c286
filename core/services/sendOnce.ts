import type { ApiResponse, Endpoint } from '@/core/api/endpoint';
import { HttpError } from '@/core/api/clientHttp';
import { isAccepted, outcomeOf, Unanswered } from '@/core/api/envelope';
import type { Answer } from '@/core/api/envelope';
import { dayjs } from '@/core/util/dayjs';
import type { Id } from '@/core/util/read';
import { wordsOfHtml } from '@/core/util/wordsOfHtml';

import { onMemberChange } from './changeMember';

/** How something that was sent is found among what the service holds. */
interface Known<S, P extends S, R, Row> {
  /** The member's own records of this kind, the newest first. */
  look: (place: S) => Promise<Answer<readonly Row[]>>;
  keyOf: (row: Row) => Id;
  /** What stands in both, such as a title; missing where the records show nothing of what was sent. */
  nameOf?: { sent: (sent: P) => string; row: (row: Row) => string };
  /** Tells old records from new ones when nobody could say before what was there. */
  madeAt?: (row: Row) => string;
  /** What the lost answer would have told. */
  resultOf?: (row: Row) => R;
  /** Fields that are others at each try. */
  passing?: readonly (keyof P)[];
  /** Where records stand apart: comments under their post, for example. */
  placeOf?: (place: S) => string;
}

/** What was there at some moment, and the names of all that were accepted since. */
interface Before {
  readonly at: number;
  /** Missing until the service has told: then the records' own times must do. */
  readonly ids?: ReadonlySet<Id>;
  readonly accepted: string[];
}

/** Something whose answer was lost. */
interface Lost {
  readonly print: string;
  readonly name: string;
  readonly before: Before;
  /** How many of `before.accepted` are older than this. */
  readonly older: number;
  /** The service was asked since, and didn't have it. */
  isAbsent: boolean;
}

interface Place {
  before: Before;
  readonly lost: Set<Lost>;
  running: number;
  /** Counts what was sent. */
  turn: number;
}

export interface SentOnce<S, P extends S, R> extends Endpoint<P, R> {
  /** For a form that opens: asks what is there already, so that nothing has to wait for that later. */
  prepare: (place: S) => Promise<void>;
}

const UNSURE = 'Belum pasti apakah kirimanmu tadi sudah sampai. Supaya tidak terkirim dua kali, coba lagi saat koneksimu kembali.';

/** Long texts, mostly pictures, go by their length and a part from the middle. */
function writePart(value: unknown): unknown {
  if (typeof value !== 'string' || value.length < 5000) return value;
  const middle = value.length >> 1;
  return `${value.length} ${value.slice(middle, middle + 200)}`;
}

/** The service may clean texts, and lose signs that it doesn't know. */
const bare = (text: string): string => wordsOfHtml(text).toLowerCase().replace(/[^\p{L}\p{N}]+/gu, '');

/** Clocks differ, and the service may write whole minutes. */
const SKEW = 60_000;

const forgetters = new Set<() => void>();
onMemberChange(() => forgetters.forEach((forget) => forget()));

/**
 * For an endpoint that makes something. When its answer is lost, what was sent may have arrived all the same: it is looked
 * for at once, and again before the same is sent another time. What is found counts as accepted. The same on purpose is
 * sent again, and stands twice.
 */
export function sendOnce<S, P extends S, R, Row>(endpoint: Endpoint<P, R>, known: Known<S, P, R, Row>): SentOnce<S, P, R> {
  const { look, keyOf, nameOf, madeAt, resultOf, passing = [], placeOf = () => '' } = known;
  const places = new Map<string, Place>();
  forgetters.add(() => places.clear());

  const nothingKnown = (): Before => ({ at: Date.now() - SKEW, accepted: [] });

  function placeFor(sent: S): Place {
    const key = placeOf(sent);
    const place = places.get(key) ?? { before: nothingKnown(), lost: new Set(), running: 0, turn: 0 };
    places.set(key, place);
    return place;
  }

  const printOf = (sent: P): string =>
    JSON.stringify(sent, (name, value: unknown) => ((passing as readonly string[]).includes(name) ? undefined : writePart(value)));

  const isNew = (row: Row, { ids, at }: Before): boolean => {
    if (ids) return !ids.has(keyOf(row));
    return !madeAt || dayjs(madeAt(row)).valueOf() >= at;
  };

  const countOf = (names: readonly string[], name: string): number => names.filter((other) => other === name).length;

  /** The record that the lost one has become. Rejects when nobody tells. */
  async function find(sent: P, place: Place, one: Lost): Promise<Row | undefined> {
    const answer = await look(sent);
    // Some lists are refused when there is nothing in them; one that was told before isn't.
    if (outcomeOf(answer) === 'none' || (!isAccepted(answer) && one.before.ids)) throw new Unanswered(UNSURE);
    const { name, before, older } = one;
    const rows = isAccepted(answer) ? answer.result : [];
    const matching = rows.filter((row) => isNew(row, before) && bare(nameOf?.row(row) ?? '') === name);
    // An artwork has a row for each of its pictures.
    const found = [...new Map(matching.map((row) => [keyOf(row), row])).values()];
    // Others of that name may have got lost as well. Then only what is there for each of them is sure.
    const rivals = [...place.lost].filter((other) => other !== one && other.name === name && !other.isAbsent);
    one.isAbsent = found.length <= countOf(before.accepted, name) + rivals.length;
    return one.isAbsent ? undefined : found[countOf(before.accepted.slice(older), name)];
  }

  function settle(place: Place, one: Lost): void {
    place.lost.delete(one);
    const all = new Set([place.before, one.before, ...[...place.lost].map(({ before }) => before)]);
    all.forEach(({ accepted }) => accepted.push(one.name));
  }

  function take(place: Place, one: Lost, row: Row): ApiResponse<R> {
    settle(place, one);
    // Without `resultOf` nobody reads the result.
    return { status: 200, data: { code: 200, result: resultOf?.(row) as R } };
  }

  const send: Endpoint<P, R> = async (sent, options) => {
    const place = placeFor(sent);
    const print = printOf(sent);
    const former = [...place.lost].find((one) => one.print === print);
    const { before } = place;
    const one = former ?? { print, name: bare(nameOf?.sent(sent) ?? ''), before, older: before.accepted.length, isAbsent: false };
    place.turn += 1;
    place.running += 1;
    try {
      const row = former && (await find(sent, place, former));
      if (row) return take(place, one, row);
      const response = await endpoint(sent, options);
      if (isAccepted(response.data)) settle(place, one);
      return response;
    } catch (failure) {
      if (failure instanceof Unanswered) throw failure;
      place.lost.add(one);
      one.isAbsent = false;
      if (failure instanceof HttpError && failure.isCancelled) throw failure;
      const row = await find(sent, place, one).catch(() => undefined);
      if (row) return take(place, one, row);
      throw failure;
    } finally {
      place.running -= 1;
    }
  };

  const prepare = async (where: S): Promise<void> => {
    const place = placeFor(where);
    const { running, turn } = place;
    const next = nothingKnown();
    const answer = await look(where);
    // What goes out meanwhile may be in the list already, or not yet.
    if (isAccepted(answer) && !running && place.turn === turn) place.before = { ...next, ids: new Set(answer.result.map(keyOf)) };
  };

  return Object.assign(send, { route: endpoint.route, prepare });
}
