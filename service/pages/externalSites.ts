/*
 * Builds stand-alone HTML pages that take the place of other web sites. `externalPage` parses the
 * requested URL, looks for its host in `SITES` and, if that gives nothing, for a song with exactly
 * this URL. Both ways return the same three fields, which become the visible page and its preview
 * tags. No request leaves the service.
 */
import { escapeHtml } from '@/core/util/escapeHtml';
import { fileNameOf } from '@/core/util/fileNameOf';

import { mediaFile } from '../seed/media';
import type { State } from '../state';

import { pageOf } from './page';
import type { Page } from './page';

interface ExternalPage {
  title: string;
  description: string;
  image: string;
}

/**
 * Turns a text into a number from 0 to 9972. The same text always gives the same number, so a URL
 * keeps its image: "a" gives 7 * 31 + 97 = 314.
 */
const hashOf = (text: string): number => [...text].reduce((sum, character) => (sum * 31 + character.charCodeAt(0)) % 9973, 7);

const titleOf = (path: string): string => {
  // Slashes at the end are removed first, because otherwise the last part of the path would be
  // empty.
  const words = fileNameOf(path.replace(/\/+$/, '')).replace(/-/g, ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
};

const videoPageOf = (id: string): ExternalPage => ({
  title: 'Video musik',
  description: 'Tonton, sukai dan bagikan.',
  image: mediaFile('thumbnails', hashOf(id)),
});

/** Simulates the web sites to which seeded posts, songs and listings link. */
const SITES: Record<string, (url: URL, state: State) => ExternalPage | undefined> = {
  'majalahnada.example.com': ({ pathname }) => ({
    title: `${titleOf(pathname) || 'Beranda'} | Majalah Nada`,
    description: 'Cerita, wawancara dan panduan untuk musisi Indonesia.',
    image: mediaFile('news', hashOf(pathname)),
  }),
  'tiket.example.com': () => ({
    title: 'Pesan tiket',
    description: 'Pilih jumlah tiket dan bayar di sini.',
    image: mediaFile('posters', 2),
  }),
  'www.youtube.com': ({ searchParams }) => videoPageOf(searchParams.get('v') ?? ''),
  'youtu.be': ({ pathname }) => videoPageOf(pathname),
};

const songPage = (url: URL, state: State): ExternalPage | undefined => {
  const song = state.journeys.find((journey) => journey.type === 'song' && journey.additional_data.url_song === url.href);
  return (
    song && {
      title: song.title,
      description: String(song.additional_data.artist_name ?? ''),
      image: mediaFile('covers', hashOf(url.href)),
    }
  );
};

/**
 * Returns a simulated page of another web site, for example for a link preview. In browsers, the app loads such pages from
 * this local service, because browsers don't let the app read pages of other sites.
 */
export function externalPage(requested: string, state: State): Page {
  let url: URL;
  // `new URL` throws if the text isn't a complete URL, for example if it has no protocol.
  try {
    url = new URL(requested);
  } catch {
    return { html: '', status: 400 };
  }
  // Checks for own keys, so that a host named "constructor" doesn't find a property that every
  // object inherits.
  const site = Object.hasOwn(SITES, url.hostname) ? SITES[url.hostname] : undefined;
  // Addresses with protocols other than HTTP and HTTPS get the 404 page, even if the host is
  // known.
  const found = /^https?:$/.test(url.protocol) ? (site?.(url, state) ?? songPage(url, state)) : undefined;
  if (!found) return { html: pageOf('Halaman tidak ditemukan', '<h1>Halaman tidak ditemukan</h1>'), status: 404 };
  const [title, description, image] = [found.title, found.description, found.image].map(escapeHtml);
  // Link previews read these tags instead of the visible text.
  const head =
    `<meta name="description" content="${description}"><meta property="og:title" content="${title}">` +
    `<meta property="og:description" content="${description}"><meta property="og:image" content="${image}">`;
  return { html: pageOf(found.title, `<img src="${image}" alt=""><h1>${title}</h1><p>${description}</p>`, head) };
}
