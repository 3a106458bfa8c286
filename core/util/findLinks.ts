/** A stretch of plain text; one that is a link says where it leads. */
interface TextPiece {
  text: string;
  /** The complete web address. */
  url?: string;
  email?: string;
}

/**
 * Endings that make a bare host a link. Any two letters would do for a country, but then a forgotten blank after a full
 * stop ("sampai jumpa.di sana") would be one too.
 */
const ENDINGS =
  'com|net|org|id|io|co|me|tv|fm|info|biz|edu|gov|app|dev|link|site|store|shop|online|music|band|live|blog|page|xyz|' +
  'asia|be|ly|gg|gl|cc|us|uk|sg|my|au|nz|jp|kr|de|fr|nl';

const HOST = String.raw`(?:[a-z\d](?:[a-z\d-]*[a-z\d])?\.)+(?:${ENDINGS})(?![\w@-]|\.\w)`;

const LINK = new RegExp(
  [
    String.raw`(?<email>[\w.+-]+@(?:[a-z\d-]+\.)+[a-z]{2,})`,
    String.raw`(?<address>\bhttps?:\/\/[^\s<>"]+)`,
    String.raw`(?<![\w@.\/-])(?<bare>${HOST}(?::\d+)?(?:[\/?#][^\s<>"]*)?)`,
  ].join('|'),
  'gi',
);

/** Signs that end the sentence and not the address; a bracket belongs to it when it was opened there. */
function withoutEnd(address: string): string {
  const cut = address.replace(/[.,;:!?'*_~\]}]+$/, '');
  const isClosedTooOften = cut.endsWith(')') && cut.split(')').length > cut.split('(').length;
  if (isClosedTooOften) return withoutEnd(cut.slice(0, -1));
  return cut;
}

/** Splits plain text at its web and e-mail addresses. */
export function findLinks(text: string): TextPiece[] {
  const pieces: TextPiece[] = [];
  let done = 0;
  for (const match of text.matchAll(LINK)) {
    const { email, address, bare } = match.groups ?? {};
    const found = email ?? withoutEnd(address ?? bare ?? '');
    if (/^https?:\/*$/i.test(found)) continue;
    if (match.index > done) pieces.push({ text: text.slice(done, match.index) });
    pieces.push(email ? { text: found, email } : { text: found, url: address ? found : `http://${found}` });
    done = match.index + found.length;
  }
  if (done < text.length) pieces.push({ text: text.slice(done) });
  return pieces;
}

/** The first web address of a text. */
export const firstLink = (text: string): string | undefined => findLinks(text).find(({ url }) => url)?.url;
