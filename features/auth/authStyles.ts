import { StyleSheet } from 'react-native';

import { GREY_CALM_SEMI, GREY_CHAT, LIPSTICK_TWO, PALE_BLUE, PALE_WHITE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { isTabletOrIpad } from '@/core/util/screenShape';
import { FONT_SIZE, WP1, WP100, WP15, WP25, WP305, WP4, WP40, WP8 } from '@/core/util/sizes';
import { fontOf } from '@/ui/kit/texts/fonts';

const isTablet = isTabletOrIpad();
const onTablet = (tablet: number, phone: number): number => (isTablet ? tablet : phone);

const INPUT_HEIGHT = onTablet(50, 38);
const AVATAR_SIZE = onTablet(WP15, WP25);

/** Styles that the sign-in, registration and password screens share. */
export const authStyles = StyleSheet.create({
  wrapper: { flex: 1, width: WP100, backgroundColor: PALE_WHITE },
  headerNormal: { paddingVertical: WP1, borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  wrapperInner: { paddingTop: WP8 },
  horizontalPadding: { paddingHorizontal: WP8 },
  noHorizontalPadding: { paddingHorizontal: 0 },
  formGroup: { marginBottom: WP4 },
  label: { marginBottom: WP1, color: SHIP_GREY },
  input: {
    // Removes the browser's focus outline, because the border already shows the focus.
    outlineWidth: 0,
    outlineStyle: 'solid',
    height: INPUT_HEIGHT,
    paddingHorizontal: WP4,
    // By default, Android adds 21 units of padding, which cuts off enlarged text.
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: GREY_CALM_SEMI,
    borderRadius: 5,
    backgroundColor: WHITE,
    color: SHIP_GREY,
    fontSize: isTablet ? FONT_SIZE.xtiny : FONT_SIZE.mini,
    fontFamily: fontOf('Circular', 300),
  },
  inputError: { borderColor: LIPSTICK_TWO, color: LIPSTICK_TWO },
  passwordToggler2: {
    position: 'absolute',
    top: 0,
    right: 0,
    height: INPUT_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: WP4,
  },
  avatarWrapper: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: GREY_CALM_SEMI,
    borderRadius: AVATAR_SIZE / 2,
    backgroundColor: GREY_CHAT,
  },
  cameraIcon: { position: 'absolute', right: 3, bottom: 3, width: 28, height: 28 },
  jobGroupWrapper: { width: WP40, height: WP25, borderRadius: 10, marginBottom: WP4, overflow: 'hidden' },
  jobGroupNameWrapper: { position: 'absolute', left: 0, right: 0, bottom: 0, padding: WP305 },
  jobGroupTick: { position: 'absolute', top: 8, right: 8, width: 16, height: 16 },
});
