/**
 * The pictures that are loaded soon after the start. The second one belongs to the message that the phone is offline, so it
 * must be loaded before the connection is lost.
 */
export const deferredImages = [require('@/assets/images/icon.png'), require('@/assets/images/illNotConnected.png')];

/** The pictures of the tab bar, which is part of the first screen. */
export const startImages = [
  require('@/assets/images/bottomNavbarCurved.png'),
  require('@/assets/icons/bottomNavbar/plusCircleGradient.png'),
  require('@/assets/icons/bottomNavbar/homeActive.png'),
  require('@/assets/icons/bottomNavbar/homeInactive.png'),
  require('@/assets/icons/bottomNavbar/timelineActive.png'),
  require('@/assets/icons/bottomNavbar/timelineInactive.png'),
  require('@/assets/icons/bottomNavbar/notificationActive.png'),
  require('@/assets/icons/bottomNavbar/notificationInactive.png'),
  require('@/assets/icons/bottomNavbar/profileActive.png'),
  require('@/assets/icons/bottomNavbar/profileInactive.png'),
];
