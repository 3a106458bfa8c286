import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import type { PictureSource } from '@/core/platform/picture';
import { SHIP_GREY } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP1 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';
import { WorkRow } from '@/ui/widgets/portfolio/WorkRow';

const SONG: PictureSource = require('@/assets/icons/songCircle.png');
const VIDEO: PictureSource = require('@/assets/icons/videoRegistration.png');

/**
 * Returns the id that identifies a work in lists and in requests. The pictures of an artwork are listed separately, so this
 * is the id of the picture, and not of the artwork.
 */
export const workId = ({ id_file_attachment: picture, id_journey: work }: Journey): Id => picture ?? work;

function pictureOf({
  id_file_attachment: isArtwork,
  attachment_file: picture = '',
  type,
  additional_data: data,
}: Journey): PictureSource {
  const url = isArtwork ? picture : data.cover_image || data.icon;
  if (url || isArtwork) return { uri: url };
  return type === 'video' ? VIDEO : SONG;
}

type Props = { work: Journey } & Pick<ComponentProps<typeof WorkRow>, 'isSelected' | 'onPress'>;

/** A row with a song, video or picture that the member can submit to an audition. */
export const PortfolioWork = ({ work, ...rowProps }: Props) => (
  <WorkRow
    {...rowProps}
    type={work.type}
    title={work.title}
    picture={pictureOf(work)}
    detail={
      <View style={styles.detail}>
        {!work.id_file_attachment && <Icon type="MaterialCommunityIcons" name="play" size="mini" color={SHIP_GREY} />}
        <Text size="xmini" color={SHIP_GREY}>
          {work.id_file_attachment ? 'Photo' : work.total_view}
        </Text>
      </View>
    }
  />
);

const styles = StyleSheet.create({ detail: { flexDirection: 'row', alignItems: 'center', gap: WP1 } });
