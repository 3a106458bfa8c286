import { memo, useState } from 'react';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { CLEAR_BLUE } from '@/core/util/colors';
import { htmlToText } from '@/core/util/htmlToText';
import { WP2 } from '@/core/util/sizes';
import { truncate } from '@/core/util/truncate';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { ReadMore } from '@/ui/kit/texts/ReadMore';
import { Text } from '@/ui/kit/texts/Text';

import { HtmlText } from './HtmlText';

interface Props extends ComponentProps<typeof HtmlText> {
  /** The number of characters or lines that are shown at first. A shorter description is shown completely. */
  cut: { letters: number } | { lines: number };
  /** The label of the button that expands the description, such as "Read more...". */
  more: string;
  /** The label of the button that collapses the description again. If undefined, there is no such button. */
  less?: string;
  accent?: string;
}

/** A long description that is collapsed at first. */
export const ExpandableHtml = memo(({ cut, more, less, accent = CLEAR_BLUE, ...content }: Props) => {
  const [isOpen, setOpen] = useState(false);
  const { html, style, color, lineHeight, size, type, weight } = content;
  const words = htmlToText(html);
  const toggle = () => setOpen(!isOpen);
  const label = (text: string) => (
    <Text size={size} type={type} weight={500} color={accent}>
      {text}
    </Text>
  );
  const button = (text: string) => (
    <Touchable onPress={toggle} style={styles.button}>
      {label(text)}
    </Touchable>
  );
  const preview = (text: string) => <Text {...{ color, lineHeight, size, type, weight }}>{text}</Text>;

  if (isOpen) {
    return (
      <View style={style}>
        <HtmlText {...content} style={undefined} />
        {less ? button(less) : null}
      </View>
    );
  }
  if ('lines' in cut) {
    return (
      <View style={style}>
        <ReadMore numberOfLines={cut.lines} renderViewMore={() => button(more)}>
          {preview(words)}
        </ReadMore>
      </View>
    );
  }
  // A short description needs no preview. So render it as HTML, with its links and pictures, and not as plain text.
  if (words.length <= cut.letters) return <HtmlText {...content} />;
  return (
    <Touchable isLarge onPress={toggle} style={[styles.folded, style]}>
      {preview(`${truncate(words, cut.letters)}... `)}
      {label(more)}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  folded: { gap: WP2 },
  button: { alignSelf: 'flex-start', marginTop: WP2 },
});
