import { StyleSheet } from 'react-native';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

interface Props {
  post: TimelinePost;
  navigateTo: NavigateTo;
}

/**
 * Returns the shape of a photo. Each shape has a fixed aspect ratio, so the layout doesn't change when the photos have
 * loaded.
 */
function boxOf(index: number, count: number): 'square' | 'wide' | 'half' {
  if (count === 1) return 'square';
  return count === 2 || index === 0 ? 'wide' : 'half';
}

export function PostPhotos({ post, navigateTo }: Props) {
  const { attachment, full_name: label, created_at: timeStamp } = post;
  const images = attachment
    .filter(({ attachment_type: type }) => type === 'photo')
    .map(({ attachment_file: url }) => ({ url, label, timeStamp }));
  if (!images.length) return null;
  return (
    <Touchable
      isLarge
      opacity={1}
      accessibilityLabel={images.length > 1 ? `${images.length} foto` : 'Foto'}
      onPress={() => navigateTo('GalleryScreen', { images })}
      style={styles.photos}
    >
      {images.map(({ url }, index) => {
        const box = boxOf(index, images.length);
        return <Image key={index} source={{ uri: url }} style={styles[box]} imageStyle={pictures[box]} />;
      })}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  square: { width: '100%', marginVertical: 2 },
  wide: { width: '100%', marginVertical: 2 },
  half: { width: '49.5%', marginVertical: 2 },
});

const pictures = StyleSheet.create({
  square: { width: '100%', aspectRatio: 1 },
  wide: { width: '100%', aspectRatio: 2.5 },
  half: { width: '100%', aspectRatio: 1 },
});
