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

/**
 * For text that appears without an action of the member, for example an error message. Screen readers read it aloud
 * when it appears. The text must be in `children`. Text that is rendered inside a child component isn't found.
 */
export function LiveRegion({ 'aria-live': live = 'polite', ...view }: ViewProps) {
  const isLive = live !== 'off';
  const isFocused = useIsScreenFocused(isLive);
  const words = isLive ? wordsIn(view.children) : '';
  const announced = useRef('');
  useEffect(() => {
    if (!isFocused || words === announced.current) return;
    announced.current = words;
    if (words) announce(words);
  }, [isFocused, words]);
  return <View {...view} aria-live={live} />;
}
