import { Parser } from 'htmlparser2';

export type Attributes = Readonly<Record<string, string | undefined>>;

interface HtmlEvents {
  open: (name: string, attributes: Attributes) => void;
  /**
   * Called at the end of each element, even if its closing tag is missing in the HTML. Not called for elements that are still
   * open when the parser is paused.
   */
  close: (name: string) => void;
  text: (words: string) => void;
}

/** Maximum depth of nested tags. No real page needs more, and the parser gets slower with each level. */
const MAX_DEPTH = 500;

/**
 * Creates a parser for untrusted HTML, which may arrive in chunks. Call `pause` to make the parser ignore the rest of the
 * HTML.
 */
export function htmlParser({ open, close, text }: HtmlEvents): Parser {
  let depth = 0;
  const parser = new Parser({
    onopentag(name, attributes) {
      depth += 1;
      if (depth > MAX_DEPTH) parser.pause();
      else open(name, attributes);
    },
    onclosetag(name) {
      depth -= 1;
      close(name);
    },
    ontext: text,
  });
  return parser;
}
