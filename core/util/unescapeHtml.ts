const NAMED: Readonly<Record<string, string | undefined>> = {
  amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: '\u00a0', hellip: '…', ndash: '–', mdash: '—', lsquo: '‘',
  rsquo: '’', ldquo: '“', rdquo: '”', bull: '•', middot: '·', copy: '©', reg: '®', trade: '™', laquo: '«', raquo: '»',
};

const fromCode = (code: number): string => (code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : '\ufffd');

/** The signs that a web page writes as "&amp;", "&#39;" or "&#x27;"; names that it doesn't know stay. */
export const unescapeHtml = (html: string): string =>
  html.replace(/&(?:#x([\da-f]+)|#(\d+)|([a-z]+));/gi, (written, hex?: string, decimal?: string, name = '') => {
    if (hex) return fromCode(parseInt(hex, 16));
    if (decimal) return fromCode(Number(decimal));
    return NAMED[String(name).toLowerCase()] ?? written;
  });
