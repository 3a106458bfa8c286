import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewProps } from 'react-native';

import { isAndroid, isBrowser } from '@/core/util/system';
import { windowWidth } from '@/core/util/window';

import { KeyboardAvoider } from './KeyboardAvoider';
import { recordTouch } from './lastTouch';

interface AppColumnProps extends ViewProps {
  children?: ReactNode;
}

/** The room the app has: the phone's screen, or a centred column in a browser. */
export function AppColumn({ style, ...rest }: AppColumnProps) {
  const shared = { ...rest, style: [styles.column, style], onStartShouldSetResponderCapture: recordTouch };
  // Android draws the keyboard over the window, which used to become smaller.
  if (isAndroid && !isBrowser) return <KeyboardAvoider enabled {...shared} />;
  return <View {...shared} />;
}

const browserColumn = {
  flex: 1,
  width: windowWidth,
  alignSelf: 'center',
  // What slides in doesn't show beside the column. Hidden overflow would do that too, but then the browser scrolls it to
  // whatever gets the focus, also to a sheet that is still on its way in.
  contain: 'paint',
  // Letters and blanks keep their true widths; some browsers round them to whole pixels otherwise.
  textRendering: 'geometricPrecision',
} as const;

const styles = StyleSheet.create({ column: isBrowser ? browserColumn : { flex: 1 } });
