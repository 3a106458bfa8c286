import { Fragment, memo } from 'react';

import { BLUE_LINK, GREY } from '@/core/util/colors';
import { readMentions } from '@/core/util/mentions';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { LinkedText } from '../texts/LinkedText';

interface Props {
  /** HTML with mentions, as the service returns it. */
  comment: string;
  /** Whether web and e-mail addresses in the comment can be pressed. */
  hasLinks?: boolean;
  mentionColor?: string;
  navigateTo: NavigateTo;
}

const TEXT_STYLE = { size: 'xmini', type: 'OpenSans' } as const;

/**
 * The text of a comment. A press on the name of a mentioned member opens their profile. Each of these names is followed by
 * one space, even if the comment contains no space there, or several.
 */
export const CommentText = memo(({ comment, hasLinks = false, mentionColor = BLUE_LINK, navigateTo }: Props) => (
  <Text {...TEXT_STYLE} selectable color={GREY}>
    {readMentions(comment).map(({ text, id }, index, pieces) => {
      if (!id) {
        const words = pieces[index - 1]?.id ? text.replace(/^[^\S\n]+/, '') : text;
        return hasLinks ? <LinkedText key={index} {...TEXT_STYLE} color={GREY} linkColor={BLUE_LINK} text={words} /> : words;
      }
      return (
        <Fragment key={index}>
          <Text
            {...TEXT_STYLE}
            role="link"
            weight={500}
            color={mentionColor}
            onPress={() => navigateTo('ProfileScreenNoTab', { idUser: id })}
          >
            {text.trimEnd()}
          </Text>{' '}
        </Fragment>
      );
    })}
  </Text>
));
