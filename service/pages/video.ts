import { mediaFile } from '../seed/media';

import type { Page } from './page';

const numberOf = (id: string): number => [...id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);

/** The file behind the video site's preview picture, whatever its size. */
export function videoPicture(path: string): string | undefined {
  const [, id] = /^\/vi\/([^/]+)\/\w+\.jpg$/.exec(path) ?? [];
  return id && new URL(mediaFile('thumbnails', numberOf(id))).pathname;
}

/** The video site's player in a frame: each id has one of the service's few videos. */
export function videoPage(id: string): Page {
  const style = 'html,body{margin:0;height:100%;background:#000}video{display:block;width:100%;height:100%}';
  const video = `<video src="${mediaFile('videos', numberOf(id))}" controls autoplay playsinline></video>`;
  return { html: `<!doctype html><html lang="id"><title>Video</title><style>${style}</style><body>${video}</body></html>` };
}
