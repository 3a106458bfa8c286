import type { FontSource } from 'expo-font';

/** The Material Community icon font, reduced to the icons that the app uses. `assets/source/iconFont.ts` creates the file. */
export const materialIcons: Record<string, FontSource> = { 'material-community': require('./MaterialCommunityIcons.ttf') };

/**
 * The font file for each font family that the styles use. The app isn't allowed to contain some of these fonts, so similar
 * open fonts replace them. For example, `NeoSansLight` uses a file of Nunito Sans.
 */
export const fontFiles: Record<string, FontSource> = {
  // Load only the font files. The JavaScript modules of these icon fonts would also load their tables of icon names.
  ionicons: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
  FontAwesome: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome.ttf'),
  entypo: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Entypo.ttf'),
  ...materialIcons,
  OpenSansLight: require('./OpenSans_300Light.ttf'),
  OpenSansRegular: require('./OpenSans_400Regular.ttf'),
  OpenSansSemiBold: require('./OpenSans_600SemiBold.ttf'),
  OpenSansBold: require('./OpenSans_700Bold.ttf'),
  OpenSansExtraBold: require('./OpenSans_800ExtraBold.ttf'),
  SansProExtraLight: require('./SourceSans3_200ExtraLight.ttf'),
  SansProLight: require('./SourceSans3_300Light.ttf'),
  SansProRegular: require('./SourceSans3_400Regular.ttf'),
  SansProSemiBold: require('./SourceSans3_600SemiBold.ttf'),
  SansProBold: require('./SourceSans3_700Bold.ttf'),
  SansProExtraBold: require('./SourceSans3_900Black.ttf'),
  NeoSansExtraLight: require('./NunitoSans_200ExtraLight.ttf'),
  NeoSansLight: require('./NunitoSans_300Light.ttf'),
  NeoSansRegular: require('./NunitoSans_400Regular.ttf'),
  NeoSansSemiBold: require('./NunitoSans_600SemiBold.ttf'),
  NeoSansBold: require('./NunitoSans_700Bold.ttf'),
  NeoSansExtraBold: require('./NunitoSans_800ExtraBold.ttf'),
  NeoSansExtraBoldItalic: require('./NunitoSans_800ExtraBold_Italic.ttf'),
  KotoriRoseRegular: require('./LifeSavers_400Regular.ttf'),
  KotoriRoseBold: require('./LifeSavers_700Bold.ttf'),
  CircularBook: require('./Figtree_400Regular.ttf'),
  CircularMedium: require('./Figtree_500Medium.ttf'),
  CircularBold: require('./Figtree_700Bold.ttf'),
  CircularBlack: require('./Figtree_900Black.ttf'),
  ItalicBook: require('./Figtree_400Regular_Italic.ttf'),
  ItalicBold: require('./Figtree_700Bold_Italic.ttf'),
};
