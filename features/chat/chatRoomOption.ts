import { StatusBar } from 'react-native';

import type { PickedPhoto } from '@/core/platform/photos';
import { isIos } from '@/core/util/system';
import type { MenuFactory } from '@/ui/kit/menus/PopupMenu';
import { choosePhoto } from '@/ui/widgets/photo/choosePhoto';
import type { PhotoSource } from '@/ui/widgets/photo/choosePhoto';

export interface ChatRoomOptionProps {
  onPhoto: (photo: PickedPhoto) => void;
}

/** The menu for sending a photo. */
export const chatRoomOption: MenuFactory<ChatRoomOptionProps> = ({ onPhoto, onClose }) => {
  const pickFrom = (source: PhotoSource) => async () => {
    // On iOS, the status bar would overlap the picker.
    if (isIos) StatusBar.setHidden(true);
    const photo = await choosePhoto(source, { allowsEditing: !isIos });
    if (isIos) StatusBar.setHidden(false);
    onClose?.();
    if (photo) onPhoto(photo);
  };
  return {
    menus: [
      { type: 'menu', name: 'Choose from library', onPress: pickFrom('library') },
      { type: 'menu', name: 'Take Photo', onPress: pickFrom('camera') },
      { type: 'separator' },
      { type: 'menu', name: 'Tutup', iconName: 'close', onPress: onClose },
    ],
  };
};
