import { StyleSheet } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { SHIP_GREY } from '@/core/util/colors';
import { WP20, WP6 } from '@/core/util/sizes';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';
import { CheckboxIcon } from '@/ui/kit/pictures/CheckboxIcon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { PictureRow } from '../PictureRow';

import { createClaimList } from './createClaimList';

const Album = ({ album: { image, title, speaker }, isSelected }: { album: AdRecord; isSelected: boolean }) => (
  <PictureRow image={image} title={title} titleLines={3} left={<CheckboxIcon isChecked={isSelected} size="huge" />}>
    <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
      {speakerDisplayName(speaker)}
    </Text>
  </PictureRow>
);

/** Lets the member choose the podcast album that is free with a reward. */
export default createClaimList({
  title: 'Album list',
  query: () => ({ status: 'active', category: 'vc_album' }),
  count: ' 1 album ',
  closing: 'to get free access',
  renderItem: (album, isSelected) => <Album album={album} isSelected={isSelected} />,
  empty: 'It’s empty here,\n coming soon audio content.',
  renderPicture: ({ image }) => <Image source={{ uri: image }} size={WP20} imageStyle={styles.picture} style={styles.top} />,
  action: 'Get Free Access',
  opens: 'VelucastDetail',
});

const styles = StyleSheet.create({
  picture: { borderRadius: 6 },
  top: { marginTop: WP6 },
});
