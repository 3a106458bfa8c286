import type { StyleProp, ViewStyle } from 'react-native';

import type { SoundStatus } from './soundStatus';

export interface VideoProps {
  source: { uri: string };
  style?: StyleProp<ViewStyle>;
  /** Starts as soon as it can. */
  shouldPlay?: boolean;
  /** From where, in milliseconds. */
  startAt?: number;
  onStatus?: (status: SoundStatus) => void;
}
