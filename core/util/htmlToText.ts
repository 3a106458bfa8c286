import { readHtml } from './readHtml';

/** Returns the readable text of HTML in one line, without pictures, scripts and styles. */
export const htmlToText = (html: string): string =>
  readHtml(html)
    .map((block) => (block.kind === 'text' ? block.spans.map(({ text }) => text).join('') : ''))
    .join(' ')
    .replace(/\s+/g, ' ')
    .trim();
