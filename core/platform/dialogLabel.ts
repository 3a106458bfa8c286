import type { View } from 'react-native';

/** The panel's ref. A phone's screen reader goes into a new window and begins with its first line. */
export const labelDialog = (_panel: View | null): void => undefined;
