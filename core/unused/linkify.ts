import { escapeHtml } from '@/core/util/escapeHtml';

const MENTION = /(<mention id=["']?[\w-]+["']?>[^<>]*<\/mention>)/i;
const LINK = new RegExp(
  [
    '((?:https?|ftp)://[-+&@#/%?=~_|!:,.;a-z0-9]*[-+&@#/%?=~_|a-z0-9])',
    '(^|[^/\\w.])(www\\.[^\\s<>"]*[^\\s<>"!:,.;)])',
    // An e-mail address. `(?<!…)` lets the match begin only at the start of a word. Without this, the search would be
    // very slow in long words, because it would begin again at each letter.
    '((?<![\\w.-])[\\w.-]+@[a-z][\\w-]*(?:\\.[a-z]{2,6})+)',
    '(\\s)([a-z]+\\.(?:co\\.id|com|id|net|org))(?![\\w@-]|\\.\\w)',
  ].join('|'),
  'gi',
);

const anchor = (target: string, text: string, isNewPage: boolean): string =>
  `<a href="${escapeHtml(target)}"${isNewPage ? ' target="_blank"' : ''}>${escapeHtml(text)}</a>`;

function linkText(text: string): string {
  let html = '';
  let done = 0;
  for (const match of text.matchAll(LINK)) {
    const [found, address, beforeWww, www, email, blank, domain] = match;
    // For web addresses without "http", `match` also contains the character before the address. Write this character before
    // the link, because it isn't part of the address.
    html += escapeHtml(text.slice(done, match.index) + (beforeWww ?? blank ?? ''));
    if (address) html += anchor(address, address, true);
    else if (www) html += anchor(`http://${www}`, www, true);
    else if (email) html += anchor(`mailto:${email}`, email, false);
    else if (domain) html += anchor(`http://${domain}`, domain, false);
    done = match.index + found.length;
  }
  return html + escapeHtml(text.slice(done));
}

/** Converts plain text to HTML. Web and e-mail addresses become links, valid mentions are kept, and the rest is escaped. */
export const linkify = (text: string): string =>
  text
    .split(MENTION)
    .map((part, index) => (index % 2 ? part : linkText(part)))
    .join('');
