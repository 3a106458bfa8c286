import { readHtml } from './readHtml';

/** What HTML says, in one line: without its pictures, and without anything that isn't meant to be read. */
export const htmlToText = (html: string): string =>
  readHtml(html)
    .map((block) => (block.kind === 'text' ? block.spans.map(({ text }) => text).join('') : ''))
    .join(' ')
    .replace(/\s+/g, ' ')
    .trim();
