import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewProps } from 'react-native';

import { isAndroid, isBrowser } from '@/core/util/system';
import { windowWidth } from '@/core/util/window';

import { KeyboardAvoider } from './KeyboardAvoider';

interface AppColumnProps extends ViewProps {
  children?: ReactNode;
}

/** The area that the app uses: the whole screen of a phone, or a centred column in a browser. */
export function AppColumn({ style, ...rest }: AppColumnProps) {
  const shared = { ...rest, style: [styles.column, style] };
  // On Android, the keyboard covers the window instead of making it smaller. So the app itself must keep its content above
  // the keyboard.
  if (isAndroid && !isBrowser) return <KeyboardAvoider enabled {...shared} />;
  return <View {...shared} />;
}

const browserColumn = {
  flex: 1,
  width: windowWidth,
  alignSelf: 'center',
  // Hides everything outside the app's column, for example a sheet that hasn't slid in yet. Don't use `overflow: 'hidden'`
  // for this. If an element in the hidden sheet got the focus, browsers would scroll the column to the sheet.
  contain: 'paint',
  // Without this, some browsers round the widths of letters and spaces to whole pixels.
  textRendering: 'geometricPrecision',
} as const;

const styles = StyleSheet.create({ column: isBrowser ? browserColumn : { flex: 1 } });
