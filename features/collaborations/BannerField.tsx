import { StyleSheet, View } from 'react-native';

import { WP100, WP5 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { Image } from '@/ui/kit/pictures/Image';
import { PhotoSheet } from '@/ui/widgets/photo/PhotoSheet';
import { closablePhotoSourceRows } from '@/ui/widgets/photo/photoSourceRows';

import type { CollaborationFormData } from './collaborationMappers';
import { projectPicture } from './projectPicture';

const SHAPE = [328, 184] as const;
const PHOTO_OPTIONS = { allowsEditing: true, aspect: SHAPE } as const;

/** Shows the banner of a project, with a button to change it. */
export const BannerField = ({ formData, onChange }: FormRenderProps<CollaborationFormData>) => (
  <View>
    <Image
      source={projectPicture(formData.bannerPictureUri)}
      size={WP100 - 2 * WP5}
      aspectRatio={SHAPE[0] / SHAPE[1]}
      imageStyle={styles.picture}
      accessibilityLabel="Banner"
    />
    <PhotoSheet
      options={PHOTO_OPTIONS}
      onPicked={({ uri, base64 }) => {
        onChange('bannerPictureUri')(uri);
        onChange('bannerPictureb64')(base64);
      }}
      renderRows={closablePhotoSourceRows}
    >
      {(open) => <IconTextLink text="Ubah Banner" icon="image-plus" onPress={open} />}
    </PhotoSheet>
  </View>
);

const styles = StyleSheet.create({ picture: { borderRadius: 6 } });
