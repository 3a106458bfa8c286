import type { PickedPhoto } from '@/core/platform/photos';
import type { MenuFactory } from '@/ui/kit/menus/PopupMenu';

type Pick = () => Promise<PickedPhoto | null>;

export interface ChatRoomOptionProps {
  /** `onSelectPhoto` and `onTakePhoto` open a picker. They resolve with `null` if there is no photo to send. */
  onSelectPhoto?: Pick;
  onTakePhoto?: Pick;
  onUploadPhoto?: (picked?: PickedPhoto | null) => void;
}

/** The menu for sending a photo. */
export const chatRoomOption: MenuFactory<ChatRoomOptionProps> = ({ onSelectPhoto, onTakePhoto, onUploadPhoto, onClose }) => {
  const pickWith = (pick?: Pick) => async () => {
    const picked = await pick?.();
    onClose?.();
    onUploadPhoto?.(picked);
  };
  return {
    menus: [
      { type: 'menu', name: 'Choose from library', onPress: pickWith(onSelectPhoto) },
      { type: 'menu', name: 'Take Photo', onPress: pickWith(onTakePhoto) },
      { type: 'separator' },
      { type: 'menu', name: 'Tutup', iconName: 'close', onPress: onClose },
    ],
  };
};
