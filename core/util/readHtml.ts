import { getUserIdFromLink } from './getUserIdFromLink';
import { isEqualObject } from './isEqualObject';
import { isWebUrl, toWebUrl } from './isWebUrl';
import { htmlParser } from './parseHtml';
import type { Attributes } from './parseHtml';
import type { Id } from './read';

interface TextFormat {
  isBold?: true;
  isItalic?: true;
  isUnderlined?: true;
  isStrikethrough?: true;
  /** A URL or a relative path. For example, "user/12" is the path of a member's profile. */
  link?: string;
  email?: string;
  /** The id of the mentioned member. */
  idUser?: Id;
}

/** A part of a text in which all characters have the same formatting. */
export interface HtmlSpan extends TextFormat {
  text: string;
}

export interface HtmlTextBlock {
  kind: 'text';
  spans: HtmlSpan[];
  /** The level of a heading, from 1 to 6. */
  heading?: number;
  /** "•" or "2.", shown before a list item. */
  marker?: string;
  /** Number of lists and quotations that contain this block. */
  depth: number;
}

export interface HtmlPictureBlock {
  kind: 'picture';
  url: string;
  label: string;
  /** In pixels. `undefined` if the HTML doesn't contain the width. */
  width?: number;
  link?: string;
}

export type HtmlBlock = HtmlTextBlock | HtmlPictureBlock;

/** The settings that an open tag applies to its content. */
interface ParserState {
  format: TextFormat;
  depth: number;
  heading?: number;
  /** The nearest list around the content. `count` is the number of its items so far, and only set for a numbered list. */
  list?: { count?: number };
  /** True if spaces and line breaks are shown exactly as written. */
  isPre: boolean;
  /** True inside `HIDDEN_TAGS`, and inside a link that shows its `label` attribute instead of its text. */
  isHidden: boolean;
}

/**
 * The content of these tags isn't readable text, but for example code, page data, media or a form field. So it's left out.
 */
const HIDDEN_TAGS = /^(?:script|style|iframe|template|noscript|head|title|object|svg|math|audio|video|canvas|select|textarea)$/;
const BLOCK_TAGS =
  /^(?:address|article|aside|blockquote|center|dd|div|dl|dt|fieldset|figcaption|figure|footer|form|h[1-6]|header|hr|li|main|nav|ol|p|pre|section|table|tbody|tfoot|thead|tr|ul)$/;
const TAG_FORMATS: Readonly<Record<string, TextFormat | undefined>> = {
  b: { isBold: true },
  strong: { isBold: true },
  th: { isBold: true },
  i: { isItalic: true },
  em: { isItalic: true },
  u: { isUnderlined: true },
  ins: { isUnderlined: true },
  s: { isStrikethrough: true },
  strike: { isStrikethrough: true },
  del: { isStrikethrough: true },
};

/**
 * Returns the target of a link, or an empty object if the URL is missing or unsafe. Browsers ignore some control characters
 * in a URL, so "java\nscript:" works like "javascript:". So this function removes them first.
 */
function targetOf(written = ''): TextFormat {
  const url = written.replace(/[\u0000-\u001f\u007f]+/g, '').trim();
  if (/^mailto:/i.test(url)) return { email: url.slice(7).split('?')[0]?.trim() };
  const web = toWebUrl(url.startsWith('//') ? `https:${url}` : url);
  if (web) return { link: web };
  return url && !/^[^/?#]*:/.test(url) && !url.startsWith('#') ? { link: url } : {};
}

function formatOf(name: string, { href, id, type }: Attributes): TextFormat {
  if (name === 'mention') return id ? { idUser: id } : {};
  if (name !== 'a') return TAG_FORMATS[name] ?? {};
  return type === 'mention' && href ? { idUser: getUserIdFromLink(href) } : targetOf(href);
}

/**
 * Compares the spans property by property. Comparing them as JSON could take minutes, because each span inside a link
 * contains the whole URL, which may be as long as the text.
 */
const isSameFormat = ({ text: _one, ...one }: HtmlSpan, { text: _other, ...other }: HtmlSpan) => isEqualObject(one, other);

/** Merges consecutive spans with the same formatting. */
function mergeSpans(pieces: readonly HtmlSpan[]): HtmlSpan[] {
  const spans: HtmlSpan[] = [];
  for (const piece of pieces) {
    const last = spans.at(-1);
    if (last && isSameFormat(last, piece)) last.text += piece.text;
    else spans.push({ ...piece });
  }
  return spans;
}

class Reader {
  readonly blocks: HtmlBlock[] = [];
  readonly _open: ParserState[] = [];
  _state: ParserState;
  _current: HtmlTextBlock | undefined;
  _marker: string | undefined;

  constructor(readonly _keepsSpaces: boolean) {
    this._state = { format: {}, depth: 0, isPre: _keepsSpaces, isHidden: false };
  }

  _startBlock(): HtmlTextBlock {
    const { depth, heading } = this._state;
    const block: HtmlTextBlock = { kind: 'text', spans: [], depth, ...(heading && { heading }) };
    if (this._marker) block.marker = this._marker;
    this._marker = undefined;
    this._current = block;
    return block;
  }

  endBlock(): void {
    const { _current: current } = this;
    this._current = undefined;
    if (!current) return;
    const spans = mergeSpans(current.spans);
    const last = spans.at(-1);
    if (last && !this._keepsSpaces) last.text = last.text.trimEnd();
    current.spans = spans.filter(({ text }) => text);
    if (current.spans.length) this.blocks.push(current);
  }

  readonly text = (written: string): void => {
    const { isPre, isHidden, format } = this._state;
    if (isHidden) return;
    const before = this._current?.spans.at(-1)?.text ?? ' ';
    let text = isPre ? written : written.replace(/[ \t\r\n\f]+/g, ' ');
    if (!isPre && /^[ \n]$/.test(before.slice(-1))) text = text.replace(/^ /, '');
    if (text) (this._current ?? this._startBlock()).spans.push({ text, ...format });
  };

  readonly openTag = (name: string, attributes: Attributes): void => {
    const { _state: state } = this;
    this._open.push(state);
    if (state.isHidden) return;
    if (BLOCK_TAGS.test(name)) this.endBlock();
    if (name === 'br') this._addLineBreak();
    else if (name === 'img') this._addPicture(attributes);
    else if (name === 'td' || name === 'th') this.text(' ');
    else if (name === 'li') this._marker = this._nextMarker();

    const inside = { ...state, format: { ...state.format, ...formatOf(name, attributes) } };
    if (HIDDEN_TAGS.test(name)) inside.isHidden = true;
    if (name === 'pre') inside.isPre = true;
    if (/^h[1-6]$/.test(name)) inside.heading = Number(name[1]);
    if (/^(?:ul|ol|blockquote)$/.test(name)) inside.depth += 1;
    if (name === 'ul' || name === 'ol') inside.list = name === 'ol' ? { count: 0 } : {};
    this._state = inside;
    // If a link has a `label` attribute, show the label instead of the text inside the link.
    const { label, type = '' } = attributes;
    if (name !== 'a' || !label || !/^(?:link|mention)$/.test(type)) return;
    this.text(label);
    inside.isHidden = true;
  };

  readonly closeTag = (name: string): void => {
    this._state = this._open.pop() ?? this._state;
    if (this._state.isHidden) return;
    if (BLOCK_TAGS.test(name)) this.endBlock();
    if (name === 'li') this._marker = undefined;
  };

  _nextMarker(): string {
    const { list } = this._state;
    if (list?.count === undefined) return '•';
    list.count += 1;
    return `${list.count}.`;
  }

  _addLineBreak(): void {
    const last = this._current?.spans.at(-1);
    if (!last) return;
    if (!this._keepsSpaces && last.text.endsWith(' ')) last.text = last.text.slice(0, -1);
    this._current?.spans.push({ ...last, text: '\n' });
  }

  _addPicture({ src = '', alt = '', width = '' }: Attributes): void {
    const url = src.trim().replace(/^\/\//, 'https://').replaceAll(' ', '%20');
    if (!isWebUrl(url)) return;
    this.endBlock();
    const { link } = this._state.format;
    const wide = /^\d+(px)?$/.test(width) ? parseInt(width, 10) : 0;
    this.blocks.push({ kind: 'picture', url, label: alt, ...(wide && { width: wide }), ...(link && { link }) });
  }
}

/**
 * Reads untrusted HTML. Only known formatting, links and pictures are kept. Scripts, frames, form fields, styles, event
 * handlers and unsafe URLs are removed. The text inside unknown tags is kept. Set `keepsSpaces` for text that a member
 * typed, to keep its spaces and line breaks.
 */
export function readHtml(html: string, { keepsSpaces = false } = {}): readonly HtmlBlock[] {
  const reader = new Reader(keepsSpaces);
  const { openTag: open, closeTag: close, text } = reader;
  htmlParser({ open, close, text }).end(html);
  reader.endBlock();
  return reader.blocks;
}
