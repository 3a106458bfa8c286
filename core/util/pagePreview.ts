import { MAX_URL_LENGTH } from './isWebUrl';
import { htmlParser } from './parseHtml';

/** The data of a link preview, read from the linked page. If the page has no title or description, these fields are ''. */
export interface PagePreview {
  title: string;
  description: string;
  image?: string;
  icon: string;
  /** Only set if the page declares a picture for link previews. `image` can also be any other picture of the page. */
  cover?: string;
}

const HEAD_TAGS = /^(?:html|head|title|meta|link|base|script|style|noscript|template)$/;

/**
 * The maximum length of the title and the description in characters. Longer texts are cut off, because phones would
 * calculate the layout of the whole text, although only one or two lines are shown.
 */
const MAX_TEXT_LENGTH = 500;

/**
 * Reads the data of a link preview from a page's HTML, which arrives in chunks. Stops as soon as the page's head is complete
 * and a picture has been found.
 */
export class PreviewParser {
  /** The first value of each key. A key is a tag, with its name if it has one: "title", "meta og:title" or "link icon". */
  readonly _firstValues = new Map<string, string>();
  _openTag = '';
  _title = '';
  _isInNoscript = false;
  _isDone = false;

  readonly _parser = htmlParser({
    open: (tag, { property, name, content, rel, href, src }) => {
      this._openTag = tag;
      if (tag === 'title') this._title = '';
      if (tag === 'noscript') this._isInNoscript = true;
      if (this._isInNoscript) return;
      if (tag === 'meta') [property, name].forEach((key) => this._addMeta(key, content));
      else if (tag === 'link') this._add(`link ${rel}`, this._toAbsoluteUrl(href));
      else if (tag === 'img') this._add('img', this._toAbsoluteUrl(src));
      if (HEAD_TAGS.test(tag) || !this._image()) return;
      this._isDone = true;
      this._parser.pause();
    },
    close: (tag) => {
      this._openTag = '';
      if (tag === 'noscript') this._isInNoscript = false;
      if (tag === 'title') this._add('title', this._title.replace(/\s+/g, ' '));
    },
    text: (words) => {
      if (this._openTag === 'title' && !this._isInNoscript) this._title += words;
    },
  });

  constructor(readonly _url: string) {}

  /** Returns false if no more HTML is needed. */
  addChunk(part: string): boolean {
    if (!this._isDone) this._parser.write(part);
    return !this._isDone;
  }

  preview(): PagePreview {
    const first = (...keys: string[]) => keys.map((key) => this._firstValues.get(key)).find(Boolean);
    return {
      title: first('meta og:title', 'title')?.slice(0, MAX_TEXT_LENGTH) ?? '',
      description: first('meta description', 'meta og:description')?.slice(0, MAX_TEXT_LENGTH) ?? '',
      image: this._image(),
      icon: first('link apple-touch-icon', 'link shortcut icon', 'link icon') ?? new URL('/favicon.ico', this._url).href,
      cover: first('meta og:image', 'meta twitter:image'),
    };
  }

  _image(): string | undefined {
    return this._firstValues.get('meta og:image') ?? this._firstValues.get('link image_src') ?? this._firstValues.get('img');
  }

  _addMeta(name: string | undefined, content: string | undefined): void {
    this._add(`meta ${name}`, name?.endsWith(':image') ? this._toAbsoluteUrl(content) : content);
  }

  _add(key: string, text = ''): void {
    const name = key.toLowerCase();
    if (text.trim() && !this._firstValues.has(name)) this._firstValues.set(name, text.trim());
  }

  /**
   * Returns the absolute URL. Returns undefined if the URL is too long, or if it doesn't use http or https, for example a
   * data URL.
   */
  _toAbsoluteUrl(url = ''): string | undefined {
    if (url.length > MAX_URL_LENGTH) return undefined;
    try {
      const { protocol, href } = new URL(url, this._url);
      return url && /^https?:$/.test(protocol) ? href : undefined;
    } catch {
      return undefined;
    }
  }
}
