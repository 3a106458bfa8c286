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

/** What appears by itself, written out in its children: screen readers say it without being led there. */
export function LiveRegion({ 'aria-live': live = 'polite', ...view }: ViewProps) {
  const isLive = live !== 'off';
  const isFocused = useIsScreenFocused(isLive);
  const words = isLive ? wordsIn(view.children) : '';
  const told = useRef('');
  useEffect(() => {
    if (!isFocused || words === told.current) return;
    told.current = words;
    if (words) announce(words);
  }, [isFocused, words]);
  return <View {...view} aria-live={live} />;
}
