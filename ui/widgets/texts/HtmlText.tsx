import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { isPrivateUrl } from '@/core/platform/privateNetwork';
import { NavigationService } from '@/core/services/navigationService';
import { openLink } from '@/core/services/opening/openLink';
import { openMail } from '@/core/services/opening/openMail';
import { BLUE_LINK } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { readHtml } from '@/core/util/readHtml';
import type { HtmlBlock, HtmlPictureBlock, HtmlSpan, HtmlTextBlock } from '@/core/util/readHtml';
import { RetryListener } from '@/core/util/retrySignal';
import { WP2, WP3, WP4, WP6 } from '@/core/util/sizes';
import type { FontSize } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { AutoHeightImage } from '@/ui/kit/pictures/AutoHeightImage';
import { italic } from '@/ui/kit/texts/fonts';
import { Text } from '@/ui/kit/texts/Text';
import type { TextProps } from '@/ui/kit/texts/Text';

/**
 * Members type some descriptions as plain text, for example the terms of an audition. Their line breaks must be kept. In HTML,
 * a line break is only a space.
 */
const isPlainText = (html: string) => !/<[a-z!/]/i.test(html);

interface Props extends Pick<TextProps, 'size' | 'color' | 'type' | 'weight' | 'lineHeight' | 'selectable'> {
  /** The HTML comes from the service or from members, and must not be trusted. */
  html: string;
  /** Called with a complete URL, or with a path of the service as it is written in the HTML, such as "user/12". */
  onLinkPress?: (url: string) => void;
  style?: StyleProp<ViewStyle>;
}

const HEADING_SIZES: readonly FontSize[] = ['large', 'large', 'medium', 'small', 'small', 'mini', 'mini'];

/** The number of levels up to which nested lists are indented. With more, there would be no space left for the text. */
const MAX_INDENTATION = 5;

/**
 * Only this many paragraphs, formatted words, links and pictures are rendered separately. Thousands would block a phone for
 * many seconds.
 */
const MAX_PIECES = 1000;

/** Replaces everything after the first `MAX_PIECES` pieces with a single plain text. */
function limitPieces(blocks: readonly HtmlBlock[]): readonly HtmlBlock[] {
  let remaining = MAX_PIECES;
  const shown: HtmlBlock[] = [];
  const rest: string[] = [];
  for (const block of blocks) {
    const spans = block.kind === 'text' ? block.spans : [];
    remaining -= Math.max(1, spans.length);
    if (remaining >= 0) shown.push(block);
    else rest.push(spans.map(({ text }) => text).join(''));
  }
  return rest.length ? [...shown, { kind: 'text', depth: 0, spans: [{ text: rest.filter(Boolean).join('\n') }] }] : blocks;
}

const openProfile = (idUser: Id) => NavigationService.push('ProfileScreenNoTab', { idUser });

const decorationOf = ({ isStrikethrough, isUnderlined }: HtmlSpan): TextStyle['textDecorationLine'] => {
  if (isStrikethrough) return isUnderlined ? 'underline line-through' : 'line-through';
  return isUnderlined ? 'underline' : 'none';
};

/** A picture in the HTML. If it fails to load, it takes up no space. */
function HtmlPicture({ url, label, link, onLinkPress, width }: HtmlPictureBlock & { onLinkPress: (url: string) => void }) {
  const [hasFailed, setFailed] = useState(false);
  if (isPrivateUrl(url)) return null;
  if (hasFailed) return <RetryListener onRetry={() => setFailed(false)} />;
  const picture = (
    <AutoHeightImage
      source={{ uri: url }}
      accessibilityLabel={label}
      onError={() => setFailed(true)}
      style={[styles.picture, { maxWidth: width }]}
    />
  );
  if (!link) return picture;
  return (
    <Touchable isLarge role="link" accessibilityLabel={label || link} onPress={() => onLinkPress(link)}>
      {picture}
    </Touchable>
  );
}

/**
 * Renders HTML, for example the text of an article. Supports formatted text, links, mentions, lists and pictures. Scripts,
 * form fields and videos are left out. Comments have their own component, `CommentText`.
 */
export const HtmlText = memo(function HtmlText({ html, onLinkPress = openLink, selectable = true, style, ...textProps }: Props) {
  const pressOf = ({ email, idUser, link }: HtmlSpan) => {
    if (idUser) return () => openProfile(idUser);
    if (email) return () => void openMail(email);
    return link ? () => onLinkPress(link) : undefined;
  };

  const renderSpan = (span: HtmlSpan, index: number, heading?: number) => {
    const onPress = pressOf(span);
    if (!onPress && !span.isBold && !span.isItalic && !span.isUnderlined && !span.isStrikethrough) return span.text;
    const weight = span.isBold || heading || span.idUser ? 500 : textProps.weight;
    return (
      <Text
        key={index}
        {...textProps}
        size={heading ? HEADING_SIZES[heading] : textProps.size}
        weight={weight}
        color={onPress ? BLUE_LINK : textProps.color}
        role={onPress && 'link'}
        onPress={onPress}
        style={{ ...(span.isItalic && italic(weight)), textDecorationLine: decorationOf(span) }}
      >
        {span.text}
      </Text>
    );
  };

  const renderText = ({ depth, heading, marker, spans }: HtmlTextBlock, index: number) => {
    const text = (
      <Text
        {...textProps}
        selectable={selectable}
        role={heading ? 'heading' : undefined}
        size={heading ? HEADING_SIZES[heading] : textProps.size}
        weight={heading ? 500 : textProps.weight}
        lineHeight={heading ? undefined : textProps.lineHeight}
        style={depth > 0 && styles.rest}
      >
        {spans.map((span, place) => renderSpan(span, place, heading))}
      </Text>
    );
    if (!depth)
      return (
        <View key={index} style={!!heading && index > 0 && styles.heading}>
          {text}
        </View>
      );
    return (
      <View key={index} style={[styles.item, { paddingLeft: Math.min(depth - 1, MAX_INDENTATION) * WP4 }]}>
        <Text {...textProps} style={styles.marker}>
          {marker}
        </Text>
        {text}
      </View>
    );
  };

  const renderBlock = (block: HtmlBlock, index: number) => {
    if (block.kind === 'text') return renderText(block, index);
    return <HtmlPicture key={index} {...block} onLinkPress={onLinkPress} />;
  };

  return (
    <View style={[styles.blocks, style]}>
      {limitPieces(readHtml(html.trim(), { keepsSpaces: isPlainText(html) })).map(renderBlock)}
    </View>
  );
});

const styles = StyleSheet.create({
  blocks: { gap: WP2 },
  // Adds space above the heading, so that it is closer to its own text than to the text before it.
  heading: { paddingTop: WP3 },
  item: { flexDirection: 'row' },
  marker: { minWidth: WP6 },
  rest: { flex: 1 },
  picture: { width: '100%' },
});
