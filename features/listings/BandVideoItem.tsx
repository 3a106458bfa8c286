import { StyleSheet, View } from 'react-native';

import type { AdSong } from '@/core/api/records/adAdditionalData';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { GREY, GUN_METAL, PALE_BLUE, PALE_GREY, WHITE50 } from '@/core/util/colors';
import { escapeHtml } from '@/core/util/escapeHtml';
import { WP1, WP11, WP3, WP40 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';
import { ExpandableHtml } from '@/ui/widgets/texts/ExpandableHtml';
import { LinkPreview } from '@/ui/widgets/texts/LinkPreview';

const MAX_CHARACTERS = 170;

/** A link to an artist's video on another website, with the picture that this website provides for previews. */
export function BandVideoItem({ item: { link, name, image, description } }: { item: AdSong }) {
  const watch = () => NavigateToInternalBrowser({ url: link });
  return (
    <View style={styles.video}>
      <Touchable isLarge accessibilityLabel={`Tonton ${name}`} onPress={watch} style={styles.preview}>
        <LinkPreview imageOnly text={link} imageProps={{ size: WP40, aspectRatio: 4 / 3, fit: 'cover' }} />
        <View style={[StyleSheet.absoluteFill, styles.veil]}>{image ? <Image source={{ uri: image }} size={WP11} /> : null}</View>
      </Touchable>
      <View style={styles.texts}>
        <Text size="mini" weight={500} color={GUN_METAL} onPress={watch}>
          {name}
        </Text>
        {description ? (
          <ExpandableHtml
            html={escapeHtml(description)}
            size="xmini"
            color={GREY}
            cut={{ letters: MAX_CHARACTERS }}
            more="read more..."
            less="read less..."
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  video: { flexDirection: 'row', gap: WP3, paddingTop: WP3, borderTopWidth: 1, borderTopColor: PALE_BLUE },
  preview: {
    width: WP40,
    aspectRatio: 4 / 3,
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 6,
    backgroundColor: PALE_GREY,
  },
  veil: { justifyContent: 'center', backgroundColor: WHITE50 },
  texts: { flex: 1, gap: WP1 },
});
