import { MenuRow } from '@/ui/kit/menus/MenuRow';

import type { PhotoSource } from './choosePhoto';

/** The two places where a new picture comes from, as most forms offer them. */
export const photoSourceRows = (choose: (source: PhotoSource) => void) => (
  <>
    <MenuRow iconType="MaterialIcons" iconName="photo-library" title="Select from library" onPress={() => choose('library')} />
    <MenuRow iconType="MaterialIcons" iconName="photo-camera" title="Take a picture" onPress={() => choose('camera')} />
  </>
);
