import { REDDISH, SHIP_GREY } from '@/core/util/colors';
import { FONT_SIZE } from '@/core/util/sizes';
import { ReadMore } from '@/ui/kit/texts/ReadMore';
import { Text } from '@/ui/kit/texts/Text';

import { LinkedText } from '../texts/LinkedText';

const MAX_LINES = 5;
const LINE_HEIGHT = 1.28 * FONT_SIZE.mini;

/** A text with up to this many characters always fits into one line, even if all its characters are wide. */
const MIN_CHARACTERS_PER_LINE = 22;

/**
 * Returns false if the text certainly fits into `MAX_LINES`, like the texts of most posts. Such a text is shown without
 * `ReadMore`, which would render it twice to measure it.
 */
const mayBeTooLong = (text: string): boolean =>
  text.split('\n').reduce((lines, line) => lines + (Math.ceil(line.length / MIN_CHARACTERS_PER_LINE) || 1), 0) > MAX_LINES;

const renderViewMore = () => (
  <Text size="mini" color={REDDISH}>
    selebihnya
  </Text>
);

interface Props {
  text: string;
  isExpanded: boolean;
}

/** The text of a post, with links. Long texts are cut off, unless `isExpanded` is set. */
export function PostText({ text, isExpanded }: Props) {
  const content = <LinkedText text={text} size="mini" color={SHIP_GREY} lineHeight={LINE_HEIGHT} />;
  if (isExpanded || !mayBeTooLong(text)) return content;
  return (
    <ReadMore numberOfLines={MAX_LINES} renderViewMore={renderViewMore}>
      {content}
    </ReadMore>
  );
}
