/** A part of a plain text. If it's a link, `url` or `email` is set. */
interface TextPiece {
  text: string;
  /** The complete URL, including "http://". */
  url?: string;
  email?: string;
}

/**
 * Top-level domains that turn a host without "http://" into a link. Not every domain is accepted, because then a missing space
 * after a full stop ("sampai jumpa.di sana") would also create a link.
 */
const TOP_LEVEL_DOMAINS =
  'com|net|org|id|io|co|me|tv|fm|info|biz|edu|gov|app|dev|link|site|store|shop|online|music|band|live|blog|page|xyz|' +
  'asia|be|ly|gg|gl|cc|us|uk|sg|my|au|nz|jp|kr|de|fr|nl|ee|gle|to|fi|ai|bio|click|ink|watch|gy|gd';

/** Members write emoji, "*" and "|" directly after a link. So a link only contains characters that are common in URLs. */
const CHARACTER = String.raw`[\w\-~:/?#[\]@!$&'+,;=%.]`;
/** A closing bracket only belongs to the link if it also contains the opening one, as in "lagu_(2020)". */
const REST = String.raw`(?:\(${CHARACTER}*\)|${CHARACTER})*(?<![.,:;!?'~])`;
const HOST = String.raw`(?:[a-z\d-]{1,63}\.){1,4}`;

const LINK = new RegExp(
  [
    String.raw`https?://(?=\w)${REST}`,
    String.raw`(?<email>(?<![\w.+&-])[\w.+&-]{1,64}@${HOST}[a-z]{2,})`,
    String.raw`(?<![\w@./-])${HOST}(?:${TOP_LEVEL_DOMAINS})(?![\w@-]|\.\w)(?:[/?#]${REST})?`,
  ].join('|'),
  'gi',
);

/**
 * Only this many links of a text become tappable. Each link is rendered separately, and thousands would block a phone for
 * seconds.
 */
const MAX_LINKS = 100;

/** Splits a plain text into links, e-mail addresses and the text between them. */
export function findLinks(text: string): TextPiece[] {
  const pieces: TextPiece[] = [];
  let end = 0;
  for (const { 0: link, index, groups } of [...text.matchAll(LINK)].slice(0, MAX_LINKS)) {
    const url = /^https?:/i.test(link) ? link : `http://${link}`;
    pieces.push({ text: text.slice(end, index) }, groups?.email ? { text: link, email: link } : { text: link, url });
    end = index + link.length;
  }
  return [...pieces, { text: text.slice(end) }].filter((piece) => piece.text);
}

/** Returns the first web address of a text. E-mail addresses don't count. */
export const firstLink = (text: string): string | undefined => findLinks(text).find(({ url }) => url)?.url;
