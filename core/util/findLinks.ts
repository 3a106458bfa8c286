import { LinkifyIt, REBuilder } from 'linkify-it';

import { getYoutubeId } from './getYoutubeId';

/** A part of a plain text. If it's a link, `url` or `email` is set. */
interface TextPiece {
  text: string;
  /** The complete URL, including "http://". */
  url?: string;
  email?: string;
}

/**
 * Top-level domains that turn a host without "http://" into a link. Not every two-letter domain is accepted, because then a
 * missing space after a full stop ("sampai jumpa.di sana") would also create a link.
 */
const TOP_LEVEL_DOMAINS =
  'com|net|org|id|io|co|me|tv|fm|info|biz|edu|gov|app|dev|link|site|store|shop|online|music|band|live|blog|page|xyz|' +
  'asia|be|ly|gg|gl|cc|us|uk|sg|my|au|nz|jp|kr|de|fr|nl';

/**
 * Link shorteners and similar sites on which musicians publish songs, tickets and forms. Many of their top-level domains are
 * also common words, as in "iya.to" and "kopi.es". So these domains aren't accepted in general: only the hosts in this list
 * become links.
 */
const SHORT_HOSTS = [
  'linktr.ee',
  'found.ee',
  'shope.ee',
  'forms.gle',
  'lnk.to',
  'ffm.to',
  'fanlink.to',
  'sten.to',
  'solo.to',
  'amzn.to',
  'spoti.fi',
  'smarturl.it',
  'itun.es',
  'lnkfi.re',
  'beacons.ai',
  'msha.ke',
  'tap.bio',
  'campsite.bio',
  'ffm.bio',
  'snd.click',
  'ampl.ink',
  'hypel.ink',
  'fb.watch',
  'rb.gy',
  'is.gd',
];

const shortHosts = SHORT_HOSTS.join('|').replaceAll('.', String.raw`\.`);
const KNOWN_HOST = new RegExp(String.raw`^[^/?#:]*(?:\.(?:${TOP_LEVEL_DOMAINS})|(?<![^.])(?:${shortHosts}))(?![^/?#:])`, 'i');

/** Arrows, symbols and emoji. */
const EMOJI = String.raw`[\u200d\u2190-\u2bff\ufe0f]|[\ud83c-\ud83e][\udc00-\udfff]`;

/**
 * Symbols that can be directly before or after a link, but never in a host name. Without this list, the link library would
 * search for a host name at each symbol of a text such as "=======", which is slow.
 */
const SYMBOLS = '[$+<=>^|~`＝｜～]';

/**
 * Members write emoji, "Info:" and "*" directly before or after a link. With the link library's own patterns, the link would
 * then include these characters or wouldn't be found at all. This class replaces the patterns.
 */
class MemberTextPatterns extends REBuilder {
  src_ZPCc = [this.src_Z, this.src_P, this.src_Cc, EMOJI].join('|');

  get_pseudo_letter() {
    return (this.cache.src_pseudo_letter ??= new RegExp(`(?:(?!${SYMBOLS}|${this.src_ZPCc})[^])`));
  }

  get_host_terminator() {
    const end = `$|${SYMBOLS}|${this.src_ZPCc}`;
    return (this.cache.src_host_terminator ??= new RegExp(String.raw`(?=${end})(?!-|_(?!${end})|:\d|\.-|\.(?!${end}))`));
  }

  get_schema_search() {
    return (this.cache.schema_search ??= new RegExp(`(^|${SYMBOLS}|${this.src_ZPCc})(${this.get_schema_names().source})`, 'gi'));
  }

  get_fuzzy_link_search() {
    const before = String.raw`(^|(?<![a-z\d./\-@_])_|(?![./\-_@])(?:${SYMBOLS}|${this.src_ZPCc}))`;
    const link = `(${this.get_fuzzy_url_host_port().source}${this.get_path().source})`;
    return (this.cache.link_fuzzy_search ??= new RegExp(before + link, 'gi'));
  }

  get_mail_name_validator() {
    const name = String.raw`[a-z\d](?:[-+%&'\w]|\.(?=[-+%&'\w])){0,63}`;
    return (this.cache.mail_name_validator ??= new RegExp(`(?:^|(?!@)(?:${SYMBOLS}|${this.src_ZPCc}))(${name})$`, 'i'));
  }
}

const detector = new LinkifyIt({
  fuzzyLink: true,
  tlds: [...TOP_LEVEL_DOMAINS.split('|'), ...SHORT_HOSTS.map((host) => host.replace(/.*\./, ''))],
  rebuilder: new MemberTextPatterns(),
})
  .add('ftp:', null)
  .add('//', null);

/**
 * Only this many links of a text become tappable. Each link is rendered separately, and thousands would block a phone for
 * seconds.
 */
const MAX_LINKS = 100;

/**
 * Matches a separator directly before a URL, because "https://a.id,https://b.id" contains two links. After any other
 * character, as in "https://a.id?u=https://b.id", the second URL is part of the first.
 */
const LINK_SEPARATOR = /([|,;*])(?=https?:\/\/)/i;

/**
 * Number of characters before a link that are searched for an opening "*", "_" or "~", as in "*Daftar: https://…*". If there
 * is one, the same character at the end isn't part of the link.
 */
const CONTEXT_LENGTH = 300;

/**
 * The characters after which a "_", "~" or "*" starts formatted text. After other characters, a "_" or "~" is part of a name,
 * as in "@_senja" or "/~raka". If formatted text started there, a later link such as "tiktok.com/@senja_" would lose its last
 * character. A "*" is never part of a name, so it can also follow other symbols, such as ":" or an emoji.
 */
const OPENS_AFTER = { _: String.raw`\s(*~`, '~': String.raw`\s(*_`, '*': String.raw`^a-z\d*@./=` };

const OPENED = new Map(
  Object.entries(OPENS_AFTER).map(([mark, after]) => {
    const beforeWords = String.raw`[${after}][${mark}]+[^\s${mark}][^${mark}\n]*`;
    const beforeAddress = String.raw`[^a-z\d${mark}][${mark}][*_~]*`;
    return [mark, new RegExp(`(?:${beforeWords}|${beforeAddress})$`, 'i')];
  }),
);

/**
 * Returns the link without the separators and formatting characters that follow it. `before` is the text before the link.
 */
function trimLink(link: string, before: string): string {
  // Members also put links between separators, as in "Tiket|https://…|Jakarta". The link then ends at the second separator.
  const separator = /[|`]$/.exec(before)?.[0];
  if (separator) return link.split(separator, 1)[0] ?? link;
  let end = link.length;
  while (OPENED.get(link.charAt(end - 1))?.test(before)) end -= 1;
  // A YouTube video id may end with "_", so keep it.
  return /_$/.test(getYoutubeId(link) || '') ? link : link.slice(0, end);
}

function* linksOf(text: string): Generator<TextPiece & { index: number }> {
  let start = 0;
  for (const part of text.split(LINK_SEPARATOR)) {
    for (const { schema, index, raw, url } of detector.match(part) ?? []) {
      const at = start + index;
      if (schema === 'mailto:') {
        yield { index: at, text: raw, email: url.slice(schema.length) };
      } else if (schema || KNOWN_HOST.test(raw)) {
        // The patterns for formatted text expect a character before a "*", so add a space at the start of the text.
        const link = trimLink(raw, at > CONTEXT_LENGTH ? text.slice(at - CONTEXT_LENGTH, at) : ` ${text.slice(0, at)}`);
        yield { index: at, text: link, url: url.slice(0, url.length - raw.length + link.length) };
      }
    }
    start += part.length;
  }
}

/** Splits a plain text into links, e-mail addresses and the text between them. */
export function findLinks(text: string): TextPiece[] {
  const pieces: TextPiece[] = [];
  let done = 0;
  let count = 0;
  for (const { index, ...link } of linksOf(text)) {
    if (index > done) pieces.push({ text: text.slice(done, index) });
    pieces.push(link);
    done = index + link.text.length;
    count += 1;
    if (count === MAX_LINKS) break;
  }
  if (done < text.length) pieces.push({ text: text.slice(done) });
  return pieces;
}

/** Returns the first web address of a text. E-mail addresses don't count. */
export const firstLink = (text: string): string | undefined => findLinks(text).find(({ url }) => url)?.url;
