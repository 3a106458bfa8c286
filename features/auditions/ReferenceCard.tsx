import { StyleSheet, View } from 'react-native';

import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { GUN_METAL, PALE_BLUE, SHIP_GREY } from '@/core/util/colors';
import { toWebUrl } from '@/core/util/isWebUrl';
import { WP1, WP16, WP3 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';
import { LinkedText } from '@/ui/widgets/texts/LinkedText';
import { usePagePreview } from '@/ui/widgets/texts/usePagePreview';

import { AuditionSection } from './AuditionSection';

/**
 * More information about an audition. If `reference` is the URL of a web page, shows a link to it, which appears after the
 * preview of the page has loaded. If the preview can't be loaded, the link only shows the URL. Members also enter other texts,
 * such as a contact. These are shown as they are.
 */
export function ReferenceCard({ reference }: { reference: string }) {
  const url = /\s/.test(reference.trim()) ? undefined : toWebUrl(reference);
  const page = usePagePreview(url);
  if (!url) {
    return (
      <AuditionSection title="Informasi lainnya">
        <LinkedText size="mini" color={SHIP_GREY} text={reference} />
      </AuditionSection>
    );
  }
  if (page === undefined) return null;
  const title = upperFirst(page?.title ?? '') || url;
  return (
    <AuditionSection title="Informasi lainnya">
      <Touchable isLarge role="link" onPress={() => NavigateToInternalBrowser({ url, title })} style={styles.card}>
        <Image source={{ uri: page?.cover ?? page?.icon }} size={WP16} imageStyle={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} size="mini" weight={500} color={GUN_METAL}>
            {title}
          </Text>
          <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
            {url}
          </Text>
        </View>
      </Touchable>
    </AuditionSection>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    padding: WP3,
    borderWidth: 1,
    borderColor: PALE_BLUE,
    borderRadius: 6,
  },
  picture: { borderRadius: 6 },
  texts: { flex: 1, gap: WP1 },
});
