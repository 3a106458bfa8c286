import { escapeHtml } from './escapeHtml';
import { getUserIdFromLink } from './getUserIdFromLink';
import { isWebAddress, toWebAddress } from './isWebAddress';
import type { Id } from './read';
import { tagAttributes } from './tagAttributes';
import { unescapeHtml } from './unescapeHtml';

interface HtmlLook {
  isBold?: true;
  isItalic?: true;
  isUnderlined?: true;
  isStruck?: true;
  /** A web address, or a path of the service's own such as "user/12". */
  link?: string;
  email?: string;
  /** The member who is mentioned. */
  idUser?: Id;
}

/** Words of one look. */
export interface HtmlSpan extends HtmlLook {
  text: string;
}

export interface HtmlText {
  kind: 'text';
  spans: HtmlSpan[];
  /** 1 to 6 for a heading. */
  heading?: number;
  /** "•" or "2.", in front of an item of a list. */
  marker?: string;
  /** How many lists or quotations it stands in. */
  depth: number;
}

export interface HtmlPicture {
  kind: 'picture';
  address: string;
  label: string;
  width?: number;
  link?: string;
}

export type HtmlBlock = HtmlText | HtmlPicture;

interface OpenTag {
  name: string;
  look: HtmlLook;
  /** Items so far, in a numbered list. */
  count?: number;
  /** Its label stands for the words in it. */
  isLabelled?: boolean;
}

/** Everything in these is code, or part of another kind of content. */
const UNSEEN = 'script|style|iframe|template|noscript|head|title|object|svg|math|audio|video|canvas|select|textarea';
const MARKUP = new RegExp(
  [
    '<!--[^]*?(?:-->|$)',
    `<(${UNSEEN})\\b[^]*?(?:</\\1\\s*>|$)`,
    `<(/?)([a-z][a-z\\d]*)((?:"[^"]*"|'[^']*'|[^"'<>])*)>`,
    '<[!?/][^<>]*>',
  ].join('|'),
  'gi',
);

const BLOCK =
  /^(?:address|article|aside|blockquote|center|dd|div|dl|dt|fieldset|figcaption|figure|footer|form|h[1-6]|header|hr|li|main|nav|ol|p|pre|section|table|tbody|tfoot|thead|tr|ul)$/;
/** Tags without content, which nothing closes. */
const EMPTY = /^(?:area|base|br|col|embed|hr|img|input|link|meta|param|source|track|wbr)$/;
const LOOKS: Readonly<Record<string, HtmlLook | undefined>> = {
  b: { isBold: true },
  strong: { isBold: true },
  th: { isBold: true },
  i: { isItalic: true },
  em: { isItalic: true },
  u: { isUnderlined: true },
  ins: { isUnderlined: true },
  s: { isStruck: true },
  strike: { isStruck: true },
  del: { isStruck: true },
};

/** Browsers read "java\nscript:" as one word, so blanks and control signs go before anybody looks at it. */
function targetOf(written = ''): HtmlLook {
  const address = written.replace(/[\u0000-\u0020\u007f]+/g, '');
  if (/^mailto:/i.test(address)) return { email: address.slice(7).split('?')[0] };
  const web = toWebAddress(address.startsWith('//') ? `https:${address}` : address);
  if (web) return { link: web };
  return address && !/^[^/?#]*:/.test(address) && !address.startsWith('#') ? { link: address } : {};
}

function lookOf(name: string, attributes: string): HtmlLook {
  if (name !== 'a' && name !== 'mention') return LOOKS[name] ?? {};
  const { href, id, type } = tagAttributes(attributes);
  if (name === 'mention') return id ? { idUser: id } : {};
  return type === 'mention' && href ? { idUser: getUserIdFromLink(href) } : targetOf(href);
}

const isSameLook = ({ text: _one, ...one }: HtmlSpan, { text: _other, ...other }: HtmlSpan) =>
  JSON.stringify(one) === JSON.stringify(other);

class Reader {
  readonly blocks: HtmlBlock[] = [];
  private open: OpenTag[] = [];
  private current: HtmlText | undefined;
  private marker: string | undefined;

  constructor(private readonly keepsBlanks: boolean) {}

  private start(): HtmlText {
    const heading = this.open.find(({ name }) => /^h[1-6]$/.test(name))?.name[1];
    const depth = this.open.filter(({ name }) => /^(?:ul|ol|blockquote)$/.test(name)).length;
    const block: HtmlText = { kind: 'text', spans: [], depth, ...(heading && { heading: Number(heading) }) };
    if (this.marker) block.marker = this.marker;
    this.marker = undefined;
    this.current = block;
    return block;
  }

  end(): void {
    const { current } = this;
    this.current = undefined;
    if (!current) return;
    if (!this.keepsBlanks) {
      const last = current.spans.at(-1);
      if (last) last.text = last.text.trimEnd();
    }
    current.spans = current.spans.filter(({ text }) => text);
    if (current.spans.length) this.blocks.push(current);
  }

  text(written: string): void {
    if (this.open.some(({ isLabelled }) => isLabelled)) return;
    const isPre = this.keepsBlanks || this.open.some(({ name }) => name === 'pre');
    let text = unescapeHtml(isPre ? written : written.replace(/[ \t\r\n\f]+/g, ' '));
    const before = this.current?.spans.at(-1);
    if (!isPre && (!before || /\s$/.test(before.text))) text = text.replace(/^ /, '');
    if (!text) return;
    const span: HtmlSpan = Object.assign({ text }, ...this.open.map(({ look }) => look));
    if (before && isSameLook(before, span)) before.text += text;
    else (this.current ?? this.start()).spans.push(span);
  }

  openTag(name: string, attributes: string): void {
    if (BLOCK.test(name)) this.end();
    if (name === 'br') this.lineBreak();
    else if (name === 'img') this.picture(attributes);
    else if (name === 'td' || name === 'th') this.text(' ');
    else if (name === 'li') this.marker = this.nextMarker();
    if (EMPTY.test(name)) return;
    const tag: OpenTag = { name, look: lookOf(name, attributes), ...(name === 'ol' && { count: 0 }) };
    this.open.push(tag);
    if (name === 'a') this.label(tag, attributes);
  }

  private label(tag: OpenTag, attributes: string): void {
    const { type = '', label } = tagAttributes(attributes);
    if (!label || !/^(?:link|mention)$/.test(type)) return;
    this.text(escapeHtml(label));
    tag.isLabelled = true;
  }

  closeTag(name: string): void {
    const index = this.open.findLastIndex((tag) => tag.name === name);
    if (BLOCK.test(name)) this.end();
    if (name === 'li') this.marker = undefined;
    if (index >= 0) this.open.splice(index);
  }

  private nextMarker(): string {
    // Many lists leave "</li>" out.
    const item = this.open.findLastIndex(({ name }) => name === 'li');
    const listIndex = this.open.findLastIndex(({ name }) => name === 'ul' || name === 'ol');
    if (item > listIndex) this.open.splice(item);
    const list = this.open[listIndex];
    if (list?.count === undefined) return '•';
    list.count += 1;
    return `${list.count}.`;
  }

  private lineBreak(): void {
    const { current } = this;
    if (!current) return;
    const last = current.spans.at(-1);
    if (last) last.text = `${this.keepsBlanks ? last.text : last.text.replace(/ $/, '')}\n`;
  }

  private picture(attributes: string): void {
    const { src = '', alt = '', width = '' } = tagAttributes(attributes);
    const address = src.startsWith('//') ? `https:${src}` : src;
    if (!isWebAddress(address)) return;
    this.end();
    const link = this.open.findLast(({ look }) => look.link)?.look.link;
    const wide = /^\d+(px)?$/.test(width) ? parseInt(width, 10) : 0;
    this.blocks.push({ kind: 'picture', address, label: alt, ...(wide && { width: wide }), ...(link && { link }) });
  }
}

/**
 * Reads HTML that others have written. What isn't named here (scripts, frames, forms, styles, handlers, addresses that
 * are no web pages) doesn't come through; the words in unknown tags do. `keepsBlanks` is for what members typed.
 */
export function readHtml(html: string, { keepsBlanks = false } = {}): readonly HtmlBlock[] {
  const reader = new Reader(keepsBlanks);
  let done = 0;
  for (const match of html.matchAll(MARKUP)) {
    const [markup, , closing, name, attributes = ''] = match;
    if (match.index > done) reader.text(html.slice(done, match.index));
    done = match.index + markup.length;
    if (name && closing) reader.closeTag(name.toLowerCase());
    else if (name) reader.openTag(name.toLowerCase(), attributes);
  }
  if (done < html.length) reader.text(html.slice(done));
  reader.end();
  return reader.blocks;
}
