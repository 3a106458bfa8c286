import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { TOTAL_STEPS } from '@/core/storage/savedRegistration';
import { REDDISH } from '@/core/util/colors';
import { WP100 } from '@/core/util/sizes';

const animate = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
  Animated.timing(value, {
    toValue,
    duration,
    delay,
    easing: Easing.ease,
    // Without this setting, lists of suggestions would render no further rows until the animation has ended.
    isInteraction: false,
    useNativeDriver: false,
  });

interface Props {
  /** The number of the current registration page, starting at 1. */
  step: number;
  isSending: boolean;
}

/** Two bars: the upper one shows how much of the registration is done, and the lower one is visible during a request. */
export function ProgressBars({ step, isSending }: Props) {
  const [stepWidth] = useState(() => new Animated.Value(0));
  const [requestWidth] = useState(() => new Animated.Value(0));
  const [requestOpacity] = useState(() => new Animated.Value(0));

  useEffect(() => animate(stepWidth, (WP100 / (TOTAL_STEPS - 1)) * (step - 1), 350, 500).start(), [step, stepWidth]);

  useEffect(() => {
    if (isSending) {
      requestWidth.setValue(0);
      requestOpacity.setValue(1);
      animate(requestWidth, WP100 - 50, 2500).start();
    } else {
      Animated.sequence([animate(requestWidth, WP100, 400), animate(requestOpacity, 0, 2000, 500)]).start();
    }
  }, [isSending, requestWidth, requestOpacity]);

  return (
    <>
      <Animated.View style={[styles.bar, styles.steps, { width: stepWidth }]} />
      <Animated.View style={[styles.bar, styles.request, { width: requestWidth, opacity: requestOpacity }]} />
    </>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, zIndex: 2, backgroundColor: REDDISH },
  steps: { top: -3, height: 3 },
  request: { bottom: 0, height: 2 },
});
