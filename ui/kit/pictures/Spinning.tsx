import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Easing } from 'react-native';

import { isBrowser } from '@/core/util/system';

/** Rotates its children endlessly. */
export function Spinning({ children }: { children: ReactNode }) {
  const [rotation] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(rotation, {
        toValue: 1,
        duration: 1000,
        easing: Easing.linear,
        // If this animation counted as an interaction, long lists would render no further rows while it is running.
        isInteraction: false,
        useNativeDriver: !isBrowser,
      }),
    );
    run.start();
    return () => run.stop();
  }, [rotation]);
  const rotate = rotation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}
