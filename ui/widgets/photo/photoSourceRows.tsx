import { MenuLine, MenuRow } from '@/ui/kit/menus/MenuRow';

import type { PhotoSource } from './choosePhoto';

/** The two possible sources of a new picture, with the texts and icons that most forms show. */
const SOURCES = [
  { source: 'library', row: { iconType: 'MaterialIcons', iconName: 'photo-library', title: 'Select from library' } },
  { source: 'camera', row: { iconType: 'MaterialIcons', iconName: 'photo-camera', title: 'Take a picture' } },
] as const;

export const photoSourceRows = (choose: (source: PhotoSource) => void) =>
  SOURCES.map(({ source, row }) => <MenuRow key={source} {...row} onPress={() => choose(source)} />);

/** Returns the rows of `photoSourceRows`, and a row that closes the sheet. */
export const closablePhotoSourceRows = (choose: (source: PhotoSource) => void, close: () => void) => (
  <>
    {photoSourceRows(choose)}
    <MenuLine />
    <MenuRow title="Tutup" iconName="close" onPress={close} />
  </>
);
