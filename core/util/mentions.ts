import { escapeHtml } from './escapeHtml';
import type { Id } from './read';
import { readHtml } from './readHtml';

export interface Mention {
  id: Id;
  name: string;
}

/** Where a mention is being typed, from its "@" to the end of the word at the cursor. */
export interface TypedMention {
  start: number;
  end: number;
  /** What stands there, "@" included. */
  keyword: string;
}

/** An "@" and one letter say too little to look for somebody. */
const MIN_NAME_LENGTH = 3;
const REST_OF_WORD = /^[\p{L}\d_-]*/u;
/** An "@" only counts at the start of a word, so that e-mail addresses mention nobody. Names may have several words. */
const TYPED = /(?<=^|\s)@[\p{L}\d_-]*(?: \p{L}*)*$/u;

export function findTypedMention(text: string, cursor: number): TypedMention | undefined {
  const rest = REST_OF_WORD.exec(text.slice(cursor))?.[0] ?? '';
  // A blank typed between two words ends the mention before it.
  if (rest && /\s$/.test(text.slice(0, cursor))) return undefined;
  const end = cursor + rest.length;
  const keyword = TYPED.exec(text.slice(0, end))?.[0] ?? '';
  return keyword.length < MIN_NAME_LENGTH ? undefined : { start: end - keyword.length, end, keyword };
}

/** Puts the chosen name in the place of what was typed; the cursor goes behind it. */
export function insertMention(text: string, { start, end }: TypedMention, name: string): { text: string; cursor: number } {
  const written = `${text.slice(0, start)}${name.trim()} `;
  return { text: written + text.slice(end).replace(/^ /, ''), cursor: written.length };
}

interface Piece {
  text: string;
  mention?: Mention;
}

/**
 * Finds each mention at one place of the text. The longest name comes first, so that "Ana" isn't found in "Ana Sari";
 * members of the same name come in the order in which they were chosen.
 */
function split(text: string, mentions: readonly Mention[]): Piece[] {
  const waiting = mentions.map(({ id, name }) => ({ id, name: name.trim() })).filter(({ name }) => name);
  if (!waiting.length) return [{ text }];
  const names = waiting
    .map(({ name }) => name.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'))
    .sort((one, other) => other.length - one.length);
  const word = '[\\p{L}\\p{N}_]';
  // With one capturing group the names stand at the odd places.
  return text.split(new RegExp(`(?<!${word})(${names.join('|')})(?!${word})`, 'u')).map((part, index) => {
    const place = index % 2 ? waiting.findIndex(({ name }) => name === part) : -1;
    return place < 0 ? { text: part } : { text: part, mention: waiting.splice(place, 1)[0] };
  });
}

/**
 * The mentions with one more, whose name now stands in the text. A name that is being corrected keeps its mention; only
 * one that was deleted makes room for another member of the same name.
 */
export function addMention(text: string, mentions: readonly Mention[], chosen: Mention): Mention[] {
  const isSame = ({ name }: Mention) => name.trim() === chosen.name.trim();
  const places = split(text, [chosen, ...mentions.filter(isSame)]).filter(({ mention }) => mention).length;
  const kept = mentions.filter(isSame).slice(0, Math.max(0, places - 1));
  return [...mentions.filter((mention) => !isSame(mention)), ...kept, chosen];
}

/** The text as the service takes it: HTML in which the chosen members are marked up. */
export const writeMentions = (text: string, mentions: readonly Mention[]): string =>
  split(text.trim(), mentions)
    .map((piece) => {
      const html = escapeHtml(piece.text);
      return piece.mention ? `<mention id=${piece.mention.id}>${html}</mention>` : html;
    })
    .join('');

/** A stretch of a comment; one with an id is the name of a member. */
interface CommentPiece {
  text: string;
  id?: Id;
}

/** Each is drawn by itself, and so are the links in the words between them: thousands would hold a phone up for seconds. */
const MAX_MENTIONS = 30;

/** Reads a comment's HTML back: its words and its mentions. Whatever else comes in it is left out. */
export function readMentions(html: string): CommentPiece[] {
  const pieces: CommentPiece[] = [];
  let left = MAX_MENTIONS;
  const add = (text: string, idUser?: Id) => {
    const id = idUser && left > 0 ? idUser : undefined;
    if (id) left -= 1;
    const last = pieces.at(-1);
    if (last && !last.id && !id) last.text += text;
    else pieces.push(id ? { text, id } : { text });
  };
  readHtml(html, { keepsBlanks: true }).forEach((block, index) => {
    if (block.kind !== 'text') return;
    if (index) add('\n');
    for (const { text, idUser } of block.spans) add(text, idUser);
  });
  return pieces;
}
