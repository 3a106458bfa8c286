import type { ComponentProps } from 'react';

import { MenuRow } from '@/ui/kit/MenuRow';

import { PhotoSheet } from './PhotoSheet';

/** Asks for a picture in the words of the older forms. */
export const PhotoMenu = (props: Omit<ComponentProps<typeof PhotoSheet>, 'renderRows'>) => (
  <PhotoSheet
    {...props}
    renderRows={(choose) => (
      <>
        <MenuRow iconType="MaterialIcons" iconName="photo-library" title="Select from library" onPress={() => choose('library')} />
        <MenuRow iconType="MaterialIcons" iconName="photo-camera" title="Take a picture" onPress={() => choose('camera')} />
      </>
    )}
  />
);
