import { StyleSheet, View } from 'react-native';

import { Picture } from '@/core/platform/picture';
import { WHITE } from '@/core/util/colors';
import { HP100, WP100, WP162 } from '@/core/util/sizes';

const ASPECT_RATIO = 1.383855024711697;

export const splashPicture = require('@/assets/images/splash/splash.gif');

interface SplashPictureProps {
  width?: number;
  /** Called when the picture has loaded, or when it failed to load. */
  onSettled?: () => void;
}

/** The animated logo, shown while the app is starting. */
export const SplashPicture = ({ width = WP162, onSettled }: SplashPictureProps) => (
  <Picture source={splashPicture} onLoad={onSettled} onError={onSettled} style={{ width, aspectRatio: ASPECT_RATIO }} />
);

/** Fills the screen and only shows the logo. */
export const SplashView = ({ onSettled }: Pick<SplashPictureProps, 'onSettled'>) => (
  <View style={styles.screen}>
    <SplashPicture onSettled={onSettled} />
  </View>
);

const styles = StyleSheet.create({
  screen: { width: WP100, height: HP100, alignItems: 'center', justifyContent: 'center', backgroundColor: WHITE },
});
