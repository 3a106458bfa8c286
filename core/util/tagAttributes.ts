import { unescapeHtml } from './unescapeHtml';

const ATTRIBUTE = /([^\s"'<>/=]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'=<>`]+))/g;

/** The attributes of an HTML tag, by their names in lower case. */
export function tagAttributes(tag: string): Readonly<Record<string, string | undefined>> {
  const attributes: Record<string, string> = {};
  for (const [, name = '', double, single, bare] of tag.matchAll(ATTRIBUTE)) {
    attributes[name.toLowerCase()] = unescapeHtml(double ?? single ?? bare ?? '').trim();
  }
  return attributes;
}
