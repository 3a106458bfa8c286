import { LinkifyIt, REBuilder } from 'linkify-it';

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

/** They may stand right before an address, and in no host: rows of them would each be tried as one. */
const SIGNS = '[$+<=>^|]';

/** Members put emoji and "Info:" right in front of an address, which the library would take for a part of its host. */
class MemberTexts extends REBuilder {
  src_ZPCc = [this.src_Z, this.src_P, this.src_Cc, EMOJI].join('|');

  get_pseudo_letter() {
    return (this.cache.src_pseudo_letter ??= new RegExp(`(?:(?!${this.get_text_separators().source}|${SIGNS}|${this.src_ZPCc})[^])`));
  }

  get_fuzzy_link_search() {
    const before = String.raw`(^|(?![./\-_@])(?:${SIGNS}|${this.src_ZPCc}))`;
    const link = `(${this.get_fuzzy_url_host_port().source}${this.get_path().source})`;
    return (this.cache.link_fuzzy_search ??= new RegExp(before + link, 'gi'));
  }
}

const detector = new LinkifyIt({ fuzzyLink: true, tlds: [...ENDINGS.split('|'), ...SHORT_HOSTS.map((host) => host.replace(/.*\./, ''))], rebuilder: new MemberTexts() })
  .add('ftp:', null)
  .add('//', null);

/** Each link is drawn by itself, which takes a phone seconds for thousands. Nobody taps the ones after these. */
const MOST = 100;

/** Splits plain text at its web and e-mail addresses. */
export function findLinks(text: string): TextPiece[] {
  const pieces: TextPiece[] = [];
  let done = 0;
  const links = detector.match(text)?.filter(({ schema, raw }) => schema || KNOWN_HOST.test(raw)) ?? [];
  for (const { schema, index, lastIndex, raw, url } of links.slice(0, MOST)) {
    if (index > done) pieces.push({ text: text.slice(done, index) });
    pieces.push(schema === 'mailto:' ? { text: raw, email: url.slice(schema.length) } : { text: raw, url });
    done = lastIndex;
  }
  if (done < text.length) pieces.push({ text: text.slice(done) });
  return pieces;
}

/** The first web address of a text. */
export const firstLink = (text: string): string | undefined => findLinks(text).find(({ url }) => url)?.url;
