import { Children, isValidElement, useEffect, useRef } from 'react';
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
  const isInFront = useIsInFront(isLive);
  const words = isLive ? wordsIn(view.children) : '';
  const told = useRef('');
  useEffect(() => {
    if (!isInFront || words === told.current) return;
    told.current = words;
    if (words) announce(words);
  }, [isInFront, words]);
  return <View {...view} aria-live={live} />;
}
