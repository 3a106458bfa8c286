import type { PickedPhoto } from '@/core/platform/photos';
import type { MenuOptionItem } from '@/ui/kit/menus/MenuOptions';
import { MenuRow } from '@/ui/kit/menus/MenuRow';

import { choosePhoto } from './choosePhoto';
import type { PhotoSource, PhotoOptions } from './choosePhoto';

/** The two possible sources of a new picture, with the texts and icons that most forms show. */
const SOURCES = [
  { source: 'library', row: { iconType: 'MaterialIcons', iconName: 'photo-library', title: 'Select from library' } },
  { source: 'camera', row: { iconType: 'MaterialIcons', iconName: 'photo-camera', title: 'Take a picture' } },
] as const;

export const photoSourceRows = (choose: (source: PhotoSource) => void) =>
  SOURCES.map(({ source, row }) => <MenuRow key={source} {...row} onPress={() => choose(source)} />);

/** Returns the same rows for the `options` of `MenuOptions`. The menu stays open until the member has chosen a picture. */
export const photoSourceOptions = (options: PhotoOptions, onPicked: (picture: PickedPhoto) => void): readonly MenuOptionItem[] =>
  SOURCES.map(({ source, row }) => ({
    ...row,
    onPress: async () => {
      const picture = await choosePhoto(source, options);
      if (picture) onPicked(picture);
    },
  }));
