import { tagAttributes } from './tagAttributes';
import { unescapeHtml } from './unescapeHtml';

/** What a web page says about itself; empty where it says nothing. */
export interface PagePreview {
  title: string;
  description: string;
  images: readonly string[];
  favicons: readonly string[];
  /** The picture that the page names for previews; `images` may hold any picture of it. */
  cover?: string;
}

const tagsOf = (html: string, name: string) =>
  (html.match(new RegExp(`<${name}\\s(?:"[^"]*"|'[^']*'|[^"'>])*>`, 'gi')) ?? []).map(tagAttributes);

/** Complete web addresses, each once. */
function resolved(addresses: readonly (string | undefined)[], page: string): string[] {
  const found = new Set<string>();
  for (const address of addresses) {
    if (!address) continue;
    try {
      const { protocol, href } = new URL(address, page);
      if (protocol === 'http:' || protocol === 'https:') found.add(href);
    } catch {
      // An address that leads nowhere.
    }
  }
  return [...found];
}

const FAVICONS = ['icon', 'shortcut icon', 'apple-touch-icon'];

/** Reads the preview out of a page's HTML; a file of another kind has its site's icon only. */
export function pagePreview(html: string, address: string, isPage = true): PagePreview {
  const siteIcon = resolved(['/favicon.ico'], address);
  if (!isPage) return { title: '', description: '', images: [], favicons: siteIcon };

  // Code and remarks hold tags that the page doesn't show.
  const shown = html.replace(/<!--[\s\S]*?-->|<(script|style|noscript)\b[\s\S]*?<\/\1\s*>/gi, '');
  const metas = tagsOf(shown, 'meta');
  const links = tagsOf(shown, 'link');
  const metaOf = (name: string) =>
    metas
      .filter((meta) => [meta.property, meta.name].some((given) => given?.toLowerCase() === name))
      .map(({ content }) => content);
  const linksOf = (relation: string) =>
    links.filter(({ rel }) => rel?.toLowerCase() === relation).map(({ href }) => href);
  const first = (texts: readonly (string | undefined)[]) => texts.find(Boolean) ?? '';

  const pictures = resolved(metaOf('og:image'), address);
  const [cover] = pictures.length ? pictures : resolved(metaOf('twitter:image'), address);
  const favicons = resolved(FAVICONS.flatMap(linksOf), address);
  const others = () => {
    const linked = resolved(linksOf('image_src'), address);
    return linked.length ? linked : resolved(tagsOf(shown, 'img').map(({ src }) => src), address);
  };
  const title = unescapeHtml(/<title[^>]*>([\s\S]*?)<\/title/i.exec(shown)?.[1] ?? '').replace(/\s+/g, ' ').trim();
  return {
    title: first(metaOf('og:title')) || title,
    description: first(metaOf('description')) || first(metaOf('og:description')),
    images: pictures.length ? pictures : others(),
    favicons: favicons.length ? favicons : siteIcon,
    cover,
  };
}
