import { Children, isValidElement, useEffect } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';

import { announce } from '@/core/platform/screenReader';

import { useIsInFront } from '../screen/useIsInFront';

const wordsIn = (drawn: ReactNode): string =>
  Children.toArray(drawn)
    .map((child) => (isValidElement<{ children?: ReactNode }>(child) ? wordsIn(child.props.children) : String(child)))
    .join(' ')
    .trim();

/** What appears by itself, written out in its children: screen readers say it without being led there. */
export function LiveView({ 'aria-live': live = 'polite', ...view }: ViewProps) {
  const isLive = live !== 'off';
  const words = useIsInFront(isLive) && isLive ? wordsIn(view.children) : '';
  useEffect(() => {
    if (words) announce(words);
  }, [words]);
  return <View {...view} aria-live={live} />;
}
