import { MAX_URL_LENGTH } from './isWebUrl';
import { htmlParser } from './parseHtml';

/** The data of a link preview, read from the linked page. If the page has no title or description, these fields are ''. */
export interface PagePreview {
  title: string;
  description: string;
  image?: string;
  icon: string;
  /** The picture that the page declares for previews. `image`, however, may be any picture of the page. */
  cover?: string;
}

const HEAD_TAGS = /^(?:html|head|title|meta|link|base|script|style|noscript|template)$/;

/**
 * The maximum length of the title and the description in characters. Only one or two lines of them are shown, but phones
 * calculate the layout of the whole text.
 */
const MAX_TEXT_LENGTH = 500;

/**
 * Reads the data of a link preview from a page's HTML, which arrives in chunks. Stops as soon as the page's head is complete
 * and a picture has been found.
 */
export class PreviewParser {
  /** The first value that was found for each tag and name. The keys are texts such as "meta og:title". */
  private readonly firstValues = new Map<string, string>();
  private openTag = '';
  private title = '';
  private isInNoscript = false;
  private isDone = false;

  private readonly parser = htmlParser({
    open: (tag, { property, name, content, rel, href, src }) => {
      this.openTag = tag;
      if (tag === 'title') this.title = '';
      if (tag === 'noscript') this.isInNoscript = true;
      if (this.isInNoscript) return;
      if (tag === 'meta') [property, name].forEach((key) => this.addMeta(key, content));
      else if (tag === 'link') this.add(`link ${rel}`, this.toAbsoluteUrl(href));
      else if (tag === 'img') this.add('img', this.toAbsoluteUrl(src));
      if (HEAD_TAGS.test(tag) || !this.image()) return;
      this.isDone = true;
      this.parser.pause();
    },
    close: (tag) => {
      this.openTag = '';
      if (tag === 'noscript') this.isInNoscript = false;
      if (tag === 'title') this.add('title', this.title.replace(/\s+/g, ' '));
    },
    text: (words) => {
      if (this.openTag === 'title' && !this.isInNoscript) this.title += words;
    },
  });

  constructor(private readonly url: string) {}

  /** Returns false if no more HTML is needed. */
  addChunk(part: string): boolean {
    if (!this.isDone) this.parser.write(part);
    return !this.isDone;
  }

  preview(): PagePreview {
    const first = (...keys: string[]) => keys.map((key) => this.firstValues.get(key)).find(Boolean);
    return {
      title: first('meta og:title', 'title')?.slice(0, MAX_TEXT_LENGTH) ?? '',
      description: first('meta description', 'meta og:description')?.slice(0, MAX_TEXT_LENGTH) ?? '',
      image: this.image(),
      icon: first('link apple-touch-icon', 'link shortcut icon', 'link icon') ?? new URL('/favicon.ico', this.url).href,
      cover: first('meta og:image', 'meta twitter:image'),
    };
  }

  private image(): string | undefined {
    return this.firstValues.get('meta og:image') ?? this.firstValues.get('link image_src') ?? this.firstValues.get('img');
  }

  private addMeta(name: string | undefined, content: string | undefined): void {
    this.add(`meta ${name}`, name?.endsWith(':image') ? this.toAbsoluteUrl(content) : content);
  }

  private add(key: string, text = ''): void {
    const name = key.toLowerCase();
    if (text.trim() && !this.firstValues.has(name)) this.firstValues.set(name, text.trim());
  }

  /**
   * Returns the absolute URL. Returns undefined for anything but http and https, such as scripts and data URLs, and for URLs
   * that are too long.
   */
  private toAbsoluteUrl(url = ''): string | undefined {
    if (url.length > MAX_URL_LENGTH) return undefined;
    try {
      const { protocol, href } = new URL(url, this.url);
      return url && /^https?:$/.test(protocol) ? href : undefined;
    } catch {
      return undefined;
    }
  }
}
