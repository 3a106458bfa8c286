import { StyleSheet } from 'react-native';

import { GREY_CALM_SEMI, GREY_CHAT, PALE_BLUE } from '@/core/util/colors';
import { isTabletOrIpad } from '@/core/util/screenShape';
import { WP10, WP20, WP3, WP30, WP4 } from '@/core/util/sizes';

import { SHADOW_STYLE } from '../layout/sharedStyles';

const HOLDER = isTabletOrIpad() ? WP20 : WP30;
const BORDER = 1.5;
const PHOTO = HOLDER - 2 * BORDER;

/** Styles for form sections and for the round photo field of a speaker. */
export const formSectionStyles = StyleSheet.create({
  section: {
    marginBottom: WP4,
    paddingHorizontal: WP4,
    paddingVertical: WP3,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE,
  },
  avatarWrapper: {
    width: HOLDER,
    height: HOLDER,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: BORDER,
    borderRadius: HOLDER / 2,
    borderColor: GREY_CALM_SEMI,
    backgroundColor: GREY_CHAT,
  },
  avatar: { width: PHOTO, height: PHOTO, alignItems: 'center', justifyContent: 'center', borderRadius: PHOTO / 2 },
  cameraIcon: {
    ...StyleSheet.flatten(SHADOW_STYLE.shadowSoft),
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: WP10,
    height: WP10,
  },
  cameraIconImage: { width: WP10, height: WP10 },
});
