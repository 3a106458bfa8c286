import type { View } from 'react-native';

/**
 * Pass this as `ref` to a sheet's panel. Phones need no label: their screen readers move to a new window and read its first
 * line.
 */
export const labelDialog = (_panel: View | null): void => undefined;
