import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { toDataUrl } from '@/core/util/base64';
import { GREY_CALM_SEMI, GREY_LABEL } from '@/core/util/colors';
import { WP1, WP2, WP30, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { RequiredMark } from '@/ui/kit/fields/RequiredMark';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { PhotoSheet } from './PhotoSheet';
import { photoSourceRows } from './photoSourceRows';

const CAMERA: PictureSource = require('@/assets/icons/iconCamera.png');

interface PhotoInputProps {
  label?: string;
  required?: boolean;
  image?: string | null;
  /** True if `image` is base64 text, false if it is a URL. */
  base64?: boolean;
  /** Called with the base64 text of a new picture. */
  onChange?: (base64: string) => void;
  /** Width and height of the frame in the crop editor, such as [4, 3]. */
  aspectRatio?: readonly [number, number];
  /** Width divided by height of the shown picture. */
  imageAspectRatio?: number;
  rounded?: boolean;
  emptyImage?: PictureSource;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  disabled?: boolean;
}

/** The photo field of forms. It always shows `image` and has no state of its own. */
export const PhotoInput = ({
  label,
  required = false,
  image,
  base64 = true,
  onChange,
  aspectRatio = [1, 1],
  imageAspectRatio = 1,
  rounded = false,
  emptyImage = CAMERA,
  style,
  imageStyle,
  disabled,
}: PhotoInputProps) => {
  const corners = rounded ? styles.circle : styles.smallCorners;
  // The base64 text of a photo can be several MB long. Without `useMemo`, the app would process it again after each letter that
  // the member types into another field of the form.
  const picture = useMemo(
    () =>
      image ? (
        <Image
          source={{ uri: base64 ? toDataUrl(image) : image }}
          size={WP30 * imageAspectRatio}
          aspectRatio={imageAspectRatio}
          imageStyle={[corners, imageStyle]}
        />
      ) : (
        <Image source={emptyImage} size={WP8 * 1.2} aspectRatio={1.2} fit="contain" />
      ),
    [image, base64, imageAspectRatio, corners, imageStyle, emptyImage],
  );
  return (
    <View>
      {label ? (
        <View style={styles.caption}>
          <Text size="mini" weight={500} color={GREY_LABEL}>
            {label}
          </Text>
          {required ? <RequiredMark /> : null}
        </View>
      ) : null}
      <PhotoSheet
        options={{ allowsEditing: true, aspect: aspectRatio }}
        onPicked={(picture) => onChange?.(picture.base64)}
        renderRows={photoSourceRows}
      >
        {(open) => (
          <Touchable
            opacity={0.8}
            disabled={disabled}
            accessibilityLabel={label ?? 'Pilih foto'}
            style={[styles.box, corners, style]}
            onPress={open}
          >
            {picture}
          </Touchable>
        )}
      </PhotoSheet>
    </View>
  );
};

const styles = StyleSheet.create({
  caption: { flexDirection: 'row', marginBottom: WP1 },
  smallCorners: { borderRadius: WP2 },
  circle: { borderRadius: WP30 },
  box: { height: WP30, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: GREY_CALM_SEMI },
});
