import { StyleSheet, View } from 'react-native';

import { GREY_DISABLE, PALE_BLUE, PALE_GREY } from '@/core/util/colors';
import { WP2, WP20, WP4, WP40 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Text } from '@/ui/kit/texts/Text';
import { PhotoOptionsSheet } from '@/ui/widgets/photo/PhotoOptionsSheet';

interface Props {
  uri: string;
  /** Both values are empty strings after the member has removed the poster. */
  onChange: (poster: { uri: string; base64: string }) => void;
}

/** Lets the member choose the square poster of an audition. */
export const PosterField = ({ uri, onChange }: Props) => {
  const text = uri ? 'Ubah Poster' : 'Upload Poster';
  return (
    <View style={styles.field}>
      <PhotoOptionsSheet
        removable
        accessibilityLabel={text}
        contentWrapperStyle={styles.trigger}
        onChange={({ uri: picked = '', base64 = '' }) => onChange({ uri: picked, base64 })}
      >
        <LinearGradient colors={[PALE_GREY, PALE_BLUE]} radius={WP2} style={styles.box}>
          {uri ? (
            <Image source={{ uri }} size={WP40} imageStyle={styles.poster} />
          ) : (
            <Image source={require('@/assets/images/VLSimple.png')} size={WP20} />
          )}
        </LinearGradient>
        <IconTextLink text={text} icon="camera" style={styles.link} />
      </PhotoOptionsSheet>
      <Text centered size="tiny" color={GREY_DISABLE}>
        File size max. 10 mb (jpg, jpeg, png)
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  field: { alignItems: 'center', paddingBottom: WP4 },
  trigger: { flexDirection: 'column', marginTop: 0 },
  box: { width: WP40, height: WP40, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  poster: { borderRadius: WP2 },
  link: { alignSelf: 'center' },
});
