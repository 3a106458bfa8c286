import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollView, StyleProp, ViewStyle } from 'react-native';
import { connect } from 'react-redux';

import type { RootState } from '@/core/store/rootReducer';
import { NAVY_DARK } from '@/core/util/colors';
import { WP2, WP4, WP8 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';
import { Divider } from '@/ui/kit/layout/Divider';
import { PageScroll } from '@/ui/kit/screen/PageScroll';
import { Text } from '@/ui/kit/texts/Text';

import { authStyles } from '../authStyles';

import { RegisterAvatarPicker } from './RegisterAvatarPicker';
import { STEP } from './steps';

interface Props {
  /** Shows the member's picture and name above the content. */
  showAvatar?: boolean;
  noHorizontalPadding?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
  onScrollViewRef?: (scrollView: ScrollView | null) => void;
  children: ReactNode;
}

/** The new member's name. It's hidden on the registration's profile page, which has a field for the name. */
const Name = connect(({ register: { behaviour, data } }: RootState) => ({
  name: behaviour.step === STEP.profile ? '' : data.name,
}))(({ name }: { name: string | null }) =>
  name ? (
    <Text centered numberOfLines={2} weight={600} color={NAVY_DARK} style={styles.name}>
      {name}
    </Text>
  ) : null,
);

/** The scrollable layout of the sign-in and registration pages. The focused field stays visible above the keyboard. */
export const RegisterStepLayout = ({
  showAvatar,
  noHorizontalPadding = false,
  wrapperStyle,
  onScrollViewRef,
  children,
}: Props) => (
  <PageScroll
    ref={onScrollViewRef}
    automaticallyAdjustKeyboardInsets
    // In a browser, "on-drag" would close the keyboard on every scroll, even if the page only scrolls to show the focused
    // field.
    keyboardDismissMode={isBrowser ? 'none' : 'on-drag'}
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    style={[authStyles.wrapper, wrapperStyle]}
    contentContainerStyle={[styles.content, noHorizontalPadding ? authStyles.noHorizontalPadding : authStyles.horizontalPadding]}
  >
    {showAvatar ? (
      <View style={styles.avatar}>
        <RegisterAvatarPicker />
        <Name />
      </View>
    ) : null}
    {showAvatar ? <Divider /> : null}
    <View style={authStyles.wrapperInner}>{children}</View>
  </PageScroll>
);

const styles = StyleSheet.create({
  content: { paddingBottom: WP8 },
  avatar: { paddingVertical: WP4 },
  name: { marginTop: WP2 },
});
