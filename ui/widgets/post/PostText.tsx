import { REDDISH, SHIP_GREY } from '@/core/util/colors';
import { FONT_SIZE } from '@/core/util/sizes';
import { ReadMore } from '@/ui/kit/texts/ReadMore';
import { Text } from '@/ui/kit/texts/Text';

import { LinkedText } from '../texts/LinkedText';

const LINES = 5;
const LINE_HEIGHT = 1.28 * FONT_SIZE.mini;

/** Fewer letters than this fit on a line whatever they are. */
const MIN_CHARACTERS_PER_LINE = 22;

/** Measuring costs a second drawing, and most posts are shorter. */
const mayBeLonger = (text: string): boolean =>
  text.split('\n').reduce((lines, line) => lines + (Math.ceil(line.length / MIN_CHARACTERS_PER_LINE) || 1), 0) > LINES;

const renderViewMore = () => (
  <Text size="mini" color={REDDISH}>
    selebihnya
  </Text>
);

interface Props {
  text: string;
  isWhole?: boolean;
}

/** A post's text, cut after five lines; its links can be tapped. */
export function PostText({ text, isWhole = false }: Props) {
  const content = <LinkedText text={text} size="mini" color={SHIP_GREY} lineHeight={LINE_HEIGHT} />;
  if (isWhole || !mayBeLonger(text)) return content;
  return (
    <ReadMore numberOfLines={LINES} renderViewMore={renderViewMore}>
      {content}
    </ReadMore>
  );
}
