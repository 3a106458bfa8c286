import type { ScreenNavigation } from './screenProps';

/** Runs each time the member comes back to a screen from another one, but not when it first opens. Gives what ends it. */
export function onReturn(navigation: ScreenNavigation, run: () => void): () => void {
  let isAway = false;
  const stops = [
    navigation.addListener('blur', () => {
      isAway = true;
    }),
    navigation.addListener('focus', () => {
      if (isAway) run();
      isAway = false;
    }),
  ];
  return () => stops.forEach((stop) => stop());
}
