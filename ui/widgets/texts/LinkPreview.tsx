import { StyleSheet, View } from 'react-native';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';

import { openLink } from '@/core/services/opening/openLink';
import { GUN_METAL, PALE_BLUE, SHIP_GREY } from '@/core/util/colors';
import { firstLink } from '@/core/util/findLinks';
import { WP25, WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import type { ImageProps } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { usePagePreview } from './usePagePreview';

interface Props {
  /** The preview shows the web page of the first URL in this text. */
  text: string;
  /**
   * If true, the preview only shows the web page's picture, and can't be pressed. If the page has no picture, the preview
   * shows its icon.
   */
  imageOnly?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textContentStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  faviconStyle?: StyleProp<ImageStyle>;
  imageProps?: Partial<ImageProps>;
}

/** A preview of the first link in a text. Renders nothing if there is no link, or if the web page can't be loaded. */
export function LinkPreview({
  text,
  imageOnly = false,
  containerStyle = styles.container,
  textContentStyle,
  imageStyle,
  faviconStyle = styles.favicon,
  imageProps,
}: Props) {
  const url = firstLink(text);
  const page = usePagePreview(url);
  if (!url || page === null) return null;
  // Reserve the space of the preview. Otherwise, the buttons below it would move away when the page has loaded.
  if (!page) return imageOnly ? null : <View style={[styles.loading, containerStyle]} />;
  const { image: picture, icon } = page;

  if (imageOnly) {
    const style = picture ? imageStyle : faviconStyle;
    return <Image source={{ uri: picture ?? icon }} fit="contain" {...imageProps} imageStyle={style} />;
  }
  return (
    <Touchable
      isLarge
      role="link"
      opacity={0.9}
      onPress={() => openLink(url, { isLogged: true })}
      style={[styles.row, containerStyle]}
    >
      <Image source={{ uri: picture ?? icon }} size={WP25} imageStyle={styles.thumbnail} />
      <View style={[styles.texts, textContentStyle]}>
        <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
          {page.title}
        </Text>
        <Text numberOfLines={2} size="xmini" color={SHIP_GREY}>
          {page.description}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  loading: { height: WP25 },
  container: { backgroundColor: 'rgba(239, 239, 244, .62)', alignItems: 'center', borderRadius: 6 },
  thumbnail: { borderRadius: 6, borderWidth: 1, borderColor: PALE_BLUE },
  texts: { flex: 1, paddingHorizontal: WP3 },
  favicon: { width: 40, height: 40, marginHorizontal: 10 },
});
