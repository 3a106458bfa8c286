import { MAX_URL_LENGTH } from './isWebUrl';
import { htmlParser } from './parseHtml';

/** The data of a link preview, read from the linked page. Texts that the page lacks are ''. */
export interface PagePreview {
  title: string;
  description: string;
  image?: string;
  /** The URL of the site's icon. */
  icon: string;
  /** The picture that the page declares for previews. In contrast, `image` may be any picture of the page. */
  cover?: string;
}

const HEAD = /^(?:html|head|title|meta|link|base|script|style|noscript|template)$/;

/** In characters. Only two lines are shown, but phones calculate the layout of the whole text. */
const MAX_TEXT_LENGTH = 500;

/**
 * Reads the data of a link preview from a page's HTML, which arrives in chunks. It stops as soon as it has found everything.
 */
export class PreviewParser {
  /** The first value of each kind, by tag and name, for example "meta og:title". */
  private readonly found = new Map<string, string>();
  private openTag = '';
  private title = '';
  private isHidden = false;
  private isDone = false;

  private readonly parser = htmlParser({
    open: (tag, { property, name, content, rel, href, src }) => {
      this.openTag = tag;
      if (tag === 'title') this.title = '';
      if (tag === 'noscript') this.isHidden = true;
      if (this.isHidden) return;
      if (tag === 'meta') [property, name].forEach((key) => this.addMeta(key, content));
      else if (tag === 'link') this.add(`link ${rel}`, this.complete(href));
      else if (tag === 'img') this.add('img', this.complete(src));
      if (HEAD.test(tag) || !this.image()) return;
      this.isDone = true;
      this.parser.pause();
    },
    close: (tag) => {
      this.openTag = '';
      if (tag === 'noscript') this.isHidden = false;
      if (tag === 'title') this.add('title', this.title.replace(/\s+/g, ' '));
    },
    text: (words) => {
      if (this.openTag === 'title' && !this.isHidden) this.title += words;
    },
  });

  constructor(private readonly url: string) {}

  /** Returns false if no more HTML is needed. */
  addChunk(part: string): boolean {
    if (!this.isDone) this.parser.write(part);
    return !this.isDone;
  }

  preview(): PagePreview {
    const first = (...keys: string[]) => keys.map((key) => this.found.get(key)).find(Boolean);
    return {
      title: first('meta og:title', 'title')?.slice(0, MAX_TEXT_LENGTH) ?? '',
      description: first('meta description', 'meta og:description')?.slice(0, MAX_TEXT_LENGTH) ?? '',
      image: this.image(),
      icon: first('link apple-touch-icon', 'link shortcut icon', 'link icon') ?? new URL('/favicon.ico', this.url).href,
      cover: first('meta og:image', 'meta twitter:image'),
    };
  }

  private image(): string | undefined {
    return this.found.get('meta og:image') ?? this.found.get('link image_src') ?? this.found.get('img');
  }

  private addMeta(name: string | undefined, content: string | undefined): void {
    this.add(`meta ${name}`, name?.endsWith(':image') ? this.complete(content) : content);
  }

  private add(key: string, text = ''): void {
    const name = key.toLowerCase();
    if (text.trim() && !this.found.has(name)) this.found.set(name, text.trim());
  }

  /**
   * Returns the absolute URL. Returns undefined for anything but http and https, such as scripts and data URLs, and for URLs
   * that are too long.
   */
  private complete(url = ''): string | undefined {
    if (url.length > MAX_URL_LENGTH) return undefined;
    try {
      const { protocol, href } = new URL(url, this.url);
      return url && /^https?:$/.test(protocol) ? href : undefined;
    } catch {
      return undefined;
    }
  }
}
