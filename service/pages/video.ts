import { mediaFile } from '../seed/media';

import type { Page } from './page';

const numberOf = (id: string): number => [...id].reduce((sum, character) => sum + character.charCodeAt(0), 0);

/**
 * Returns the path of a video's preview picture. `path` is the path on the video site, e.g. "/vi/abc/mqdefault.jpg". The
 * local service has only one size of each picture, so the size in `path` ("mqdefault") is ignored.
 */
export function videoPicture(path: string): string | undefined {
  const [, id] = /^\/vi\/([^/]+)\/\w+\.jpg$/.exec(path) ?? [];
  return id && new URL(mediaFile('thumbnails', numberOf(id))).pathname;
}

/** Simulates the video site's player inside a frame. The service has only a few videos, so several ids show the same one. */
export function videoPage(id: string): Page {
  const style = 'html,body{margin:0;height:100%;background:#000}video{display:block;width:100%;height:100%}';
  const video = `<video src="${mediaFile('videos', numberOf(id))}" controls autoplay playsinline></video>`;
  return { html: `<!doctype html><html lang="id"><title>Video</title><style>${style}</style><body>${video}</body></html>` };
}
