import { REDDISH, SHIP_GREY } from '@/core/util/colors';
import { FONT_SIZE } from '@/core/util/sizes';
import { ReadMore } from '@/ui/kit/texts/ReadMore';
import { Text } from '@/ui/kit/texts/Text';

import { LinkedText } from '../texts/LinkedText';

const LINES = 5;
const LINE_HEIGHT = 1.28 * FONT_SIZE.mini;

/** A line with fewer characters than this always fits, even if all of them are wide. */
const MIN_CHARACTERS_PER_LINE = 22;

/**
 * Returns false if the text certainly fits, like most posts. The text is then shown without `ReadMore`, which renders texts
 * twice to measure them.
 */
const mayBeLonger = (text: string): boolean =>
  text.split('\n').reduce((lines, line) => lines + (Math.ceil(line.length / MIN_CHARACTERS_PER_LINE) || 1), 0) > LINES;

const renderViewMore = () => (
  <Text size="mini" color={REDDISH}>
    selebihnya
  </Text>
);

interface Props {
  text: string;
  isExpanded?: boolean;
}

/** The text of a post, with links. Long texts are cut off, unless `isExpanded` is set. */
export function PostText({ text, isExpanded = false }: Props) {
  const content = <LinkedText text={text} size="mini" color={SHIP_GREY} lineHeight={LINE_HEIGHT} />;
  if (isExpanded || !mayBeLonger(text)) return content;
  return (
    <ReadMore numberOfLines={LINES} renderViewMore={renderViewMore}>
      {content}
    </ReadMore>
  );
}
