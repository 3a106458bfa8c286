import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import type { PickedPhoto } from '@/core/platform/photos';
import { WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { MenuLine, MenuRow } from '@/ui/kit/menus/MenuRow';

import { PhotoSheet } from './PhotoSheet';

interface PhotoOptionsSheetProps {
  /** The trigger that opens the sheet, such as the current picture. */
  children: ReactNode;
  /** Called with the new JPEG, or with an empty object if the member removes the picture. */
  onChange?: (picture: PickedPhoto | Partial<PickedPhoto>) => void;
  removable?: boolean;
  resizeWidth?: number;
  resizeHeight?: number;
  aspectRatio?: readonly [number, number];
  contentWrapperStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** The screen reader's label of the trigger, for triggers without text. */
  accessibilityLabel?: string;
}

/** Lets the member replace a picture with one from the library or the camera, or remove it. */
export const PhotoOptionsSheet = ({
  children,
  onChange,
  removable = false,
  resizeWidth = 620,
  resizeHeight = 620,
  aspectRatio = [1, 1],
  contentWrapperStyle,
  disabled,
  accessibilityLabel = 'Ganti foto',
}: PhotoOptionsSheetProps) => (
  <PhotoSheet
    options={{ allowsEditing: true, aspect: aspectRatio, resize: [resizeWidth, resizeHeight] }}
    onPicked={(picture) => onChange?.(picture)}
    renderRows={(choose, close) => (
      <>
        <MenuRow title="Choose from Library" iconName="image-outline" onPress={() => choose('library')} />
        <MenuRow title="Take Photo" iconName="camera-outline" onPress={() => choose('camera')} />
        {removable ? (
          <MenuRow
            title="Remove Current Photo"
            iconName="delete-outline"
            onPress={() => {
              close();
              onChange?.({});
            }}
          />
        ) : null}
        <MenuLine />
        <MenuRow title="Tutup" iconName="close" onPress={close} />
      </>
    )}
  >
    {(open) => (
      <Touchable
        opacity={0.8}
        disabled={disabled}
        accessibilityLabel={accessibilityLabel}
        style={[styles.trigger, contentWrapperStyle]}
        onPress={open}
      >
        {children}
      </Touchable>
    )}
  </PhotoSheet>
);

const styles = StyleSheet.create({
  trigger: { flexDirection: 'row', alignItems: 'center', marginTop: WP3 },
});
