import { StyleSheet } from 'react-native';

import {
  GREY_CALM_SEMI,
  GREY_CHAT,
  GREY_DARK90,
  LIPSTICK_TWO,
  PALE_BLUE,
  PALE_WHITE,
  REDDISH,
  SHIP_GREY,
  TOMATO_SEMI,
  WHITE,
} from '@/core/util/colors';
import { isTabletOrIpad } from '@/core/util/screenShape';
import { FONT_SIZE, WP1, WP100, WP15, WP2, WP25, WP305, WP4, WP40, WP8 } from '@/core/util/sizes';
import { fontOf } from '@/ui/kit/texts/fonts';

const isTablet = isTabletOrIpad();
const onTablet = (tablet: number, phone: number): number => (isTablet ? tablet : phone);

const INPUT_HEIGHT = onTablet(50, 38);
const AVATAR = onTablet(WP15, WP25);
const BIG_AVATAR = onTablet(WP25, WP40);
const TAB_HEIGHT = onTablet(64, 42);
const CHIP_HEIGHT = onTablet(52, 38);

const avatarWrapper = (side: number) =>
  ({
    width: side,
    height: side,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: GREY_CALM_SEMI,
    borderRadius: side / 2,
    backgroundColor: GREY_CHAT,
  }) as const;

const toggler = { position: 'absolute', right: 0, paddingVertical: onTablet(18, 12), paddingHorizontal: WP4 } as const;
const chip = { height: CHIP_HEIGHT, justifyContent: 'center', borderRadius: CHIP_HEIGHT / 2 } as const;
const tile = { width: WP40, height: WP25, borderRadius: 10 } as const;
const heading = { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' } as const;

/** Styles that the sign-in, registration and password screens share. */
export const authStyles = StyleSheet.create({
  rootView: { flex: 1, width: WP100 },
  wrapper: { flex: 1, width: WP100, backgroundColor: PALE_WHITE },
  headerNormal: { paddingVertical: WP1, borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  contentScrollView: { flexGrow: 1, paddingHorizontal: WP8 },
  wrapperInner: { paddingTop: WP8 },
  horizontalPadding: { paddingHorizontal: WP8 },
  noHorizontalPadding: { paddingHorizontal: 0 },

  progressWrapper: { height: 3, marginTop: -3, backgroundColor: WHITE },
  progressInner: { height: 3, backgroundColor: REDDISH },
  httpProgressWrapper: { height: 2 },
  httpProgress: { height: 2, backgroundColor: REDDISH },

  headingDefault: heading,
  headingNoBack: { ...heading, marginTop: WP8 },
  headingProfession: { alignItems: 'center' },
  headingName: { marginTop: WP4, marginBottom: WP1 },

  ctaWrapper: { paddingVertical: WP4 },
  cta: {
    height: onTablet(68, 58),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: TOMATO_SEMI,
  },
  ctaEnabled: { backgroundColor: REDDISH, elevation: 1 },
  ctaText: { letterSpacing: 0.25 },
  arrowBack: { width: 80, backgroundColor: WHITE },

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
  passwordToggler: { ...toggler, top: 6 },
  passwordToggler2: { ...toggler, top: 0, height: INPUT_HEIGHT, justifyContent: 'center', paddingVertical: 0 },

  avatarWrapper: avatarWrapper(AVATAR),
  avatar: { width: WP25 - 3, height: WP25 - 3, borderRadius: WP25 / 2 },
  bigAvatarWrapper: avatarWrapper(BIG_AVATAR),
  bigAvatar: { width: WP40 - 3, height: WP40 - 3, borderRadius: WP40 / 2 },
  cameraIcon: { position: 'absolute', right: 3, bottom: 3, width: 28, height: 28 },

  tabsWrapper: { flexDirection: 'row', height: TAB_HEIGHT, borderRadius: TAB_HEIGHT / 2 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  tabIndicator: {
    position: 'absolute',
    width: (WP100 - 2 * WP8) / 2,
    height: TAB_HEIGHT,
    borderRadius: TAB_HEIGHT / 2,
    backgroundColor: GREY_DARK90,
  },
  tabContent: { height: 300 },

  jobGroupWrapper: { ...tile, marginBottom: WP4, overflow: 'hidden' },
  jobGroupName: { color: WHITE },
  jobGroupNameWrapper: { position: 'absolute', left: 0, right: 0, bottom: 0, padding: WP305 },
  jobGroupEven: { marginRight: WP2 },
  jobGroupOdd: { marginLeft: WP2 },
  jobGroupSelected: { backgroundColor: REDDISH },
  jobGroupTick: { position: 'absolute', top: 8, right: 8, width: 16, height: 16 },

  genreDivider: { marginVertical: WP4 },
  genreScrollArea: { paddingVertical: WP4 },
  genreButton: { ...chip, paddingHorizontal: WP4, backgroundColor: GREY_CHAT },
  genreButtonReversed: { ...chip, marginRight: WP15, paddingHorizontal: WP4, backgroundColor: GREY_DARK90 },
  genreButtonSelected: { backgroundColor: REDDISH },
  genreClose: { width: 17, height: 17 },

  referralPopup: { width: WP100, height: (WP100 * 15) / 29 },
  referralBackground: { position: 'absolute', width: WP100, height: (WP100 * 15) / 29 },
});
