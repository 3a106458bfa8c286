import { isValidElement } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GUN_METAL } from '@/core/util/colors';
import { HP2, WP100 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { errorContent } from '@/ui/kit/states/EmptyState';
import type { FontFamily } from '@/ui/kit/texts/fonts';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  image?: PictureSource;
  imageWidth?: number;
  aspectRatio?: number;
  /** False adds space above and below the picture. */
  full?: boolean;
  message: string;
  title?: string;
  /** Shown on the picture, below the texts. */
  actions?: ReactElement;
  textType?: FontFamily;
  style?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Shows an apology and a button that restarts the app. */
  error?: boolean;
}

/** A picture with text on it, shown when there is no content. */
export function ImageEmptyState({ error = false, ...given }: Props) {
  const {
    image = require('@/assets/images/ill1.png'),
    imageWidth = WP100,
    aspectRatio = 213 / 175,
    full = true,
    message,
    title,
    actions,
    textType = 'NeoSans',
    style,
    textContainerStyle,
    textStyle,
  } = error ? { ...given, ...errorContent() } : given;
  const text = { size: 'mini', type: textType, color: GUN_METAL, style: textStyle } as const;
  return (
    <View style={[styles.panel, { width: imageWidth, aspectRatio }, !full && styles.inset, style]}>
      <Image source={image} size={imageWidth} aspectRatio={aspectRatio} style={styles.picture} />
      <View style={[styles.texts, textContainerStyle]}>
        <Text {...text}>{message}</Text>
        {title ? (
          <Text {...text} weight={500}>
            {title}
          </Text>
        ) : null}
      </View>
      {isValidElement(actions) && actions}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: 'center' },
  inset: { marginVertical: HP2 },
  // Faded, so that the text on the picture is readable.
  picture: { position: 'absolute', top: 0, left: 0, opacity: 0.3 },
  texts: { paddingVertical: HP2 },
});
