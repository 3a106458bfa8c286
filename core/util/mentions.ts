import { escapeHtml } from './escapeHtml';
import type { Id } from './read';
import { readHtml } from './readHtml';

export interface Mention {
  id: Id;
  name: string;
}

/** The position of a mention that is being typed, from its "@" to the end of the word at the cursor. */
export interface TypedMention {
  start: number;
  end: number;
  /** The typed text, including the "@". */
  keyword: string;
}

/** The minimum length of a `keyword`. The "@" counts, too, so the search for members starts after two letters. */
const MIN_KEYWORD_LENGTH = 3;
const REST_OF_WORD = /^[\p{L}\d_-]*/u;
/**
 * An "@" only counts at the start of a word, so that an e-mail address isn't taken for a mention. A name may consist of
 * several words.
 */
const TYPED_MENTION = /(?<=^|\s)@[\p{L}\d_-]*(?: \p{L}*)*$/u;

/** Returns the mention that is being typed at the cursor, or undefined if there is none. */
export function findTypedMention(text: string, cursor: number): TypedMention | undefined {
  const rest = REST_OF_WORD.exec(text.slice(cursor))?.[0] ?? '';
  // In "@Ana |sings", the cursor "|" is at the start of another word. So no mention is being typed.
  if (rest && /\s$/.test(text.slice(0, cursor))) return undefined;
  const end = cursor + rest.length;
  const keyword = TYPED_MENTION.exec(text.slice(0, end))?.[0] ?? '';
  return keyword.length < MIN_KEYWORD_LENGTH ? undefined : { start: end - keyword.length, end, keyword };
}

/** Replaces the typed mention with the chosen name and a space. `cursor` is the position after this space. */
export function insertMention(text: string, { start, end }: TypedMention, name: string): { text: string; cursor: number } {
  const written = `${text.slice(0, start)}${name.trim()} `;
  return { text: written + text.slice(end).replace(/^ /, ''), cursor: written.length };
}

interface Piece {
  text: string;
  mention?: Mention;
}

/**
 * Splits the text at the names of the mentioned members. Each mention is used only once. Longer names are searched first, so
 * that "Ana" isn't found in "Ana Sari". Members with the same name are used in the order in which they were chosen.
 */
function splitAtNames(text: string, mentions: readonly Mention[]): Piece[] {
  const unusedMentions = mentions.map(({ id, name }) => ({ id, name: name.trim() })).filter(({ name }) => name);
  if (!unusedMentions.length) return [{ text }];
  const names = unusedMentions
    .map(({ name }) => name.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'))
    .sort((one, other) => other.length - one.length);
  const word = '[\\p{L}\\p{N}_]';
  // The pattern has one capturing group, so `text.split` returns the names at the odd indexes.
  return text.split(new RegExp(`(?<!${word})(${names.join('|')})(?!${word})`, 'u')).map((part, index) => {
    const matchIndex = index % 2 ? unusedMentions.findIndex(({ name }) => name === part) : -1;
    return matchIndex < 0 ? { text: part } : { text: part, mention: unusedMentions.splice(matchIndex, 1)[0] };
  });
}

/**
 * Adds the chosen member to the mentions. The text must already contain the member's name. If another member with the same
 * name was mentioned before, this older mention is removed unless the text contains the name twice. Mentions with other names
 * are kept even if the text doesn't contain these names at the moment, because the author may just be correcting one of them.
 */
export function addMention(text: string, mentions: readonly Mention[], chosen: Mention): Mention[] {
  const isSame = ({ name }: Mention) => name.trim() === chosen.name.trim();
  const count = splitAtNames(text, [chosen, ...mentions.filter(isSame)]).filter(({ mention }) => mention).length;
  const kept = mentions.filter(isSame).slice(0, Math.max(0, count - 1));
  return [...mentions.filter((mention) => !isSame(mention)), ...kept, chosen];
}

/** Returns the text as HTML with `<mention>` tags, the format that the service expects. */
export const writeMentions = (text: string, mentions: readonly Mention[]): string =>
  splitAtNames(text.trim(), mentions)
    .map((piece) => {
      const html = escapeHtml(piece.text);
      return piece.mention ? `<mention id=${piece.mention.id}>${html}</mention>` : html;
    })
    .join('');

/** A part of a comment. `id` is only set for the name of a mentioned member. */
interface CommentPiece {
  text: string;
  id?: Id;
}

/**
 * Only this many mentions of a comment become links. Each mention is rendered separately, and thousands would block a phone
 * for seconds.
 */
const MAX_MENTIONS = 30;

/** Splits a comment's HTML into its text and its mentions. All other formatting is removed. */
export function readMentions(html: string): CommentPiece[] {
  const pieces: CommentPiece[] = [];
  let remaining = MAX_MENTIONS;
  const add = (text: string, idUser?: Id) => {
    const id = idUser && remaining > 0 ? idUser : undefined;
    if (id) remaining -= 1;
    const last = pieces.at(-1);
    if (last && !last.id && !id) last.text += text;
    else pieces.push(id ? { text, id } : { text });
  };
  readHtml(html, { keepsSpaces: true }).forEach((block, index) => {
    if (block.kind !== 'text') return;
    if (index) add('\n');
    for (const { text, idUser } of block.spans) add(text, idUser);
  });
  return pieces;
}
