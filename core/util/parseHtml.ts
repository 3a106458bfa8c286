import { Parser } from 'htmlparser2';

export type Attributes = Readonly<Record<string, string | undefined>>;

interface HtmlEvents {
  /** In the tag's order; `close` comes for every tag, also for those that nothing closes. */
  open: (name: string, attributes: Attributes) => void;
  close: (name: string) => void;
  text: (words: string) => void;
}

/** No page needs so many tags inside each other; each one would take the parser longer than the one before. */
const DEEPEST = 500;

/** Reads HTML that others have written, as it comes in. It stops for good at `pause`. */
export function htmlParser({ open, close, text }: HtmlEvents): Parser {
  let depth = 0;
  const parser = new Parser({
    onopentag(name, attributes) {
      depth += 1;
      if (depth > DEEPEST) parser.pause();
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
