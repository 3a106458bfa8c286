import { Children, isValidElement, useEffect, useRef } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';

import { announce } from '@/core/platform/screenReader';

import { useIsScreenFocused } from '../screen/useIsScreenFocused';

const wordsIn = (content: ReactNode): string =>
  Children.toArray(content)
    .map((child) => (isValidElement<{ children?: ReactNode }>(child) ? wordsIn(child.props.children) : String(child)))
    .join(' ')
    .trim();

interface Props extends ViewProps {
  /** What VoiceOver reads. Only needed if a child component renders the text, because the text isn't found there. */
  words?: string;
}

/**
 * For text that appears without an action of the member, for example an error message. Screen readers read it aloud
 * when it appears.
 */
export function LiveRegion({ 'aria-live': live = 'polite', words: givenWords, ...view }: Props) {
  const isLive = live !== 'off';
  const isFocused = useIsScreenFocused(isLive);
  const words = isLive ? (givenWords ?? wordsIn(view.children)) : '';
  const announced = useRef('');
  useEffect(() => {
    if (!isFocused || words === announced.current) return;
    announced.current = words;
    if (words) announce(words);
  }, [isFocused, words]);
  return <View {...view} aria-live={live} />;
}
