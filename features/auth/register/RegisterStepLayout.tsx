import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { authStyles } from '@/ui/widgets/authStyles';

interface Props {
  noHorizontalPadding?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
  onScrollViewRef?: (scrollView: ScrollView | null) => void;
  children: ReactNode;
}

/** One page of the sign-in and registration screens; its focused field stays clear of the keyboard. */
export const RegisterStepLayout = ({ noHorizontalPadding = false, wrapperStyle, onScrollViewRef, children }: Props) => (
  <ScrollView
    ref={onScrollViewRef}
    automaticallyAdjustKeyboardInsets
    keyboardDismissMode="on-drag"
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    style={[authStyles.wrapper, wrapperStyle]}
    contentContainerStyle={noHorizontalPadding ? authStyles.noHorizontalPadding : authStyles.horizontalPadding}
  >
    <View style={authStyles.wrapperInner}>{children}</View>
  </ScrollView>
);
