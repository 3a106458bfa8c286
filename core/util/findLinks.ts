import { LinkifyIt, REBuilder } from 'linkify-it';

import { getYoutubeId } from './getYoutubeId';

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

/** Where musicians put their songs, tickets and forms. Their endings are words, too ("iya.to", "kopi.es"): only these count. */
const SHORT_HOSTS = [
  'linktr.ee', 'found.ee', 'shope.ee', 'forms.gle', 'lnk.to', 'ffm.to', 'fanlink.to', 'sten.to', 'solo.to', 'amzn.to', 'spoti.fi',
  'smarturl.it', 'itun.es', 'lnkfi.re', 'beacons.ai', 'msha.ke', 'tap.bio', 'campsite.bio', 'ffm.bio', 'snd.click', 'ampl.ink',
  'hypel.ink', 'fb.watch', 'rb.gy', 'is.gd',
];

const shortHosts = SHORT_HOSTS.join('|').replaceAll('.', String.raw`\.`);
const KNOWN_HOST = new RegExp(String.raw`^[^/?#:]*(?:\.(?:${ENDINGS})|(?<![^.])(?:${shortHosts}))(?![^/?#:])`, 'i');

/** Arrows, notes and faces. */
const EMOJI = String.raw`[\u200d\u2190-\u2bff\ufe0f]|[\ud83c-\ud83e][\udc00-\udfff]`;

/** They may stand right before and after an address, and in no host: rows of them would each be tried as one. */
const SYMBOLS = '[$+<=>^|~`＝｜～]';

/** Members put emoji, "Info:" and "*" right in front of an address, which the library would take for a part of it. */
class MemberTexts extends REBuilder {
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

const detector = new LinkifyIt({ fuzzyLink: true, tlds: [...ENDINGS.split('|'), ...SHORT_HOSTS.map((host) => host.replace(/.*\./, ''))], rebuilder: new MemberTexts() })
  .add('ftp:', null)
  .add('//', null);

/** Each link is drawn by itself, which takes a phone seconds for thousands. Nobody taps the ones after these. */
const MAX_LINKS = 100;

/** Where the next address follows without a blank. After other signs, as in "?u=https://…", it is a part of the first. */
const LINK_SEPARATOR = /([|,;*])(?=https?:\/\/)/i;

/** So much of the text before a link says whether a sign at its end closes something: "*Daftar: https://…*". */
const CONTEXT = 300;

/**
 * What stands before a sign that opens some words. In "@_senja" and "/~raka" it belongs to a name, and the next address may
 * end in one of its own. No name has a "*", which also opens after an emoji or "Info:".
 */
const OPENS_AFTER = { _: String.raw`\s(*~`, '~': String.raw`\s(*_`, '*': String.raw`^a-z\d*@./=` };

const OPENED = new Map(
  Object.entries(OPENS_AFTER).map(([sign, after]) => {
    const beforeWords = String.raw`[${after}][${sign}]+[^\s${sign}][^${sign}\n]*`;
    const beforeAddress = String.raw`[^a-z\d${sign}][${sign}][*_~]*`;
    return [sign, new RegExp(`(?:${beforeWords}|${beforeAddress})$`, 'i')];
  }),
);

/** The link without what only stands around it. */
function trimLink(link: string, before: string): string {
  // "Tiket|https://…|Jakarta"
  const fence = /[|`]$/.exec(before)?.[0];
  if (fence) return link.split(fence, 1)[0] ?? link;
  let end = link.length;
  while (OPENED.get(link.charAt(end - 1))?.test(before)) end -= 1;
  // The id of a video may end so, too.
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
        // The start of the text counts as a blank.
        const link = trimLink(raw, at > CONTEXT ? text.slice(at - CONTEXT, at) : ` ${text.slice(0, at)}`);
        yield { index: at, text: link, url: url.slice(0, url.length - raw.length + link.length) };
      }
    }
    start += part.length;
  }
}

/** Splits plain text at its web and e-mail addresses. */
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

/** The first web address of a text. */
export const firstLink = (text: string): string | undefined => findLinks(text).find(({ url }) => url)?.url;
