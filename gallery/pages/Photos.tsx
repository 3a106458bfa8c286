import { StyleSheet } from 'react-native';

import type { PickedPhoto } from '@/core/platform/photos';
import { formatBytes } from '@/core/util/formatBytes';
import { WP20, WP4, WP40 } from '@/core/util/sizes';
import { Form, Image, Text } from '@/ui';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { selectPhoto, takePhoto } from '@/ui/unused/photoPicker';
import { PhotoInput } from '@/ui/widgets/photo/PhotoInput';
import { PhotoOptionsSheet } from '@/ui/widgets/photo/PhotoOptionsSheet';

import type { KitPage } from '../kitPage';
import { WithState } from '../WithState';

interface Cover {
  coverUri?: string;
  coverb64?: string;
  coverName?: string;
  coverSize?: number;
}

const Photos = () => (
  <>
    <WithState first="">{(image, setImage) => <PhotoInput required label="Foto" image={image} onChange={setImage} />}</WithState>
    <WithState<Partial<PickedPhoto>> first={{}}>
      {(picture, setPicture) => (
        <PhotoOptionsSheet removable accessibilityLabel="Avatar" onChange={setPicture}>
          <Image source={{ uri: picture.uri }} size={WP20} accessibilityLabel="Avatar" />
        </PhotoOptionsSheet>
      )}
    </WithState>
    <Form<Cover>>
      {({ formData: { coverUri, coverName, coverSize }, onChange }) => (
        <>
          <ButtonV2
            style={styles.gap}
            text="Sampul"
            onPress={selectPhoto(onChange, 'cover', [18, 7], null, [820, 318.8888888888889])}
          />
          <ButtonV2 style={styles.gap} text="Kamera" onPress={takePhoto(onChange, 'cover')} />
          {coverUri ? (
            <Image source={{ uri: coverUri }} size={WP40} aspectRatio={18 / 7} fit="contain" accessibilityLabel="Sampul" />
          ) : null}
          {coverSize ? <Text size="mini">{`${coverName} • ${formatBytes(coverSize, true)}`}</Text> : null}
        </>
      )}
    </Form>
  </>
);

const styles = StyleSheet.create({ gap: { marginTop: WP4 } });

export const photoPages: readonly KitPage[] = [{ title: 'Photos', render: () => <Photos /> }];
