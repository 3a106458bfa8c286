import { memo } from 'react';

import { BLUE_LINK, GREY } from '@/core/util/colors';
import { readMentions } from '@/core/util/mentions';
import type { NavigateTo } from '@/ui/kit/screenProps';
import { Text } from '@/ui/kit/Text';

interface Props {
  /** As the service has it: HTML with mentions. */
  comment: string;
  navigateTo: NavigateTo;
}

/** A comment's words; the members that it mentions can be tapped. */
export const CommentText = memo(({ comment, navigateTo }: Props) => (
  <Text selectable size="xmini" type="OpenSans" color={GREY}>
    {readMentions(comment).map(({ text, id }, index) =>
      id ? (
        <Text
          key={index}
          role="link"
          size="xmini"
          type="OpenSans"
          weight={500}
          color={BLUE_LINK}
          onPress={() => navigateTo('ProfileScreenNoTab', { idUser: id })}
        >
          {text}
        </Text>
      ) : (
        text
      ),
    )}
  </Text>
));
