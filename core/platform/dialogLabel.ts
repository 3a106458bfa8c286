import type { View } from 'react-native';

/**
 * Pass this as `ref` to a sheet's panel. In browsers, it adds a label for screen readers (see `dialogLabel.web.ts`). On
 * phones, it does nothing, because their screen readers read the first line of a sheet when it opens.
 */
export const labelDialog = (_panel: View | null): void => undefined;
