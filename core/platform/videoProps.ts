import type { StyleProp, ViewStyle } from 'react-native';

import type { SoundStatus } from './soundStatus';

export interface VideoProps {
  source: { uri: string };
  style?: StyleProp<ViewStyle>;
  /** The start position in milliseconds. */
  startAt?: number;
  onStatus?: (status: SoundStatus) => void;
}
