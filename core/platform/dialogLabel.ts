import type { View } from 'react-native';

/**
 * Pass this as `ref` to a sheet's panel. In browsers, it adds a label for screen readers. Phones need no label, because their
 * screen readers move to the window of the sheet and read its first line.
 */
export const labelDialog = (_panel: View | null): void => undefined;
