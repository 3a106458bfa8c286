import { memo } from 'react';

import { openLink } from '@/core/services/opening/openLink';
import { openMail } from '@/core/services/opening/openMail';
import { CLEAR_BLUE } from '@/core/util/colors';
import { findLinks } from '@/core/util/findLinks';
import { truncate, maxCharacters } from '@/core/util/truncate';
import { Text } from '@/ui/kit/texts/Text';
import type { TextProps } from '@/ui/kit/texts/Text';

interface Props extends Omit<TextProps, 'children'> {
  /** Plain text, as the member typed it. */
  text: string;
  linkColor?: string;
  isUnderlined?: boolean;
}

/**
 * Returns only as much text as the given number of lines can hold. If the text of a link is cut off, the link still opens
 * the same page.
 */
function truncatePieces(pieces: ReturnType<typeof findLinks>, lines: number): typeof pieces {
  let remaining = maxCharacters(lines);
  return pieces.flatMap((piece) => {
    const text = truncate(piece.text, Math.max(0, remaining));
    remaining -= piece.text.length;
    return text ? [{ ...piece, text }] : [];
  });
}

const UNDERLINED = { textDecorationLine: 'underline' } as const;

/** A member's text, in which web and e-mail addresses can be pressed. */
export const LinkedText = memo(({ text, linkColor = CLEAR_BLUE, isUnderlined = false, ...textProps }: Props) => {
  const found = findLinks(text);
  const pieces = textProps.numberOfLines ? truncatePieces(found, textProps.numberOfLines) : found;
  if (pieces.length < 2 && !pieces[0]?.url && !pieces[0]?.email) return <Text {...textProps}>{text}</Text>;
  const { size, type, weight, fontFamily, lineHeight, searchWords } = textProps;
  const font = { size, type, weight, fontFamily, lineHeight, searchWords };
  return (
    <Text {...textProps}>
      {pieces.map((piece, index) => {
        const { url, email } = piece;
        if (!url && !email) {
          return searchWords?.length ? (
            <Text key={index} {...font} color={textProps.color}>
              {piece.text}
            </Text>
          ) : (
            piece.text
          );
        }
        return (
          <Text
            key={index}
            {...font}
            role="link"
            color={linkColor}
            style={isUnderlined && UNDERLINED}
            onPress={() => (url ? openLink(url) : void openMail(email ?? ''))}
          >
            {piece.text}
          </Text>
        );
      })}
    </Text>
  );
});
