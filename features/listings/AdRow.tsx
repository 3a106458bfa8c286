import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL, PALE_BLUE, SHIP_GREY } from '@/core/util/colors';
import { isRecent } from '@/core/util/dates';
import { WP1, WP100, WP12, WP3, WP4 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

interface PictureProps {
  ads: AdRecord;
  width: number;
  aspectRatio?: number;
  /** The width of the "new" label. */
  labelWidth?: number;
  onPress?: (image: string) => void;
}

const RADIUS = 6;

/** The picture of a listing. It has a "new" label if the listing was changed recently. */
export const AdPicture = ({
  ads: { image, updated_at: changed },
  width,
  aspectRatio,
  labelWidth = WP12,
  onPress,
}: PictureProps) => (
  <View>
    <Image
      source={{ uri: image }}
      size={width}
      aspectRatio={aspectRatio}
      onPress={onPress && image ? () => onPress(image) : undefined}
      imageStyle={width < WP100 && styles.picture}
    />
    {isRecent(changed) && (
      <Image
        source={require('@/assets/icons/labelNew.png')}
        size={labelWidth}
        aspectRatio={11 / 4}
        style={styles.label}
        accessibilityLabel="Baru"
      />
    )}
  </View>
);

interface Props extends Omit<PictureProps, 'onPress'> {
  /** Shown beside the title. */
  badge?: ReactNode;
  onPress: () => void;
  /** Shown below the title. */
  children?: ReactNode;
}

/** A list row for a listing, with its picture, title and details. */
export const AdRow = ({ badge, onPress, children, ...picture }: Props) => (
  <Touchable isLarge onPress={onPress} style={styles.row}>
    <AdPicture {...picture} />
    <View style={styles.texts}>
      <View style={styles.title}>
        <Text numberOfLines={2} size="mini" weight={500} color={GUN_METAL} style={styles.name}>
          {picture.ads.title}
        </Text>
        {badge}
      </View>
      {children}
    </View>
  </Touchable>
);

/**
 * Stops a tap from reaching the row. On phones, it is enough that this view claims the touch. In browsers, the click would
 * still bubble up to the row.
 */
const takesTaps = {
  onStartShouldSetResponder: () => true,
  ...(isBrowser && { onClick: (click: { stopPropagation: () => void }) => click.stopPropagation() }),
};

/** Contains the chips of a row. A tap on the chips doesn't open the listing. */
export const AdChips = ({ children }: { children: ReactNode }) => (
  <View {...takesTaps} style={styles.chips}>
    {children}
  </View>
);

/** One detail of a listing, e.g. its location. Renders nothing if the text is missing. */
export const AdDetailItem = ({ icon, lines = 1, children }: { icon?: ReactNode; lines?: number; children?: string }) =>
  children ? (
    <View style={styles.title}>
      {icon}
      <Text numberOfLines={lines} size="xmini" color={SHIP_GREY} style={styles.name}>
        {children}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  picture: { borderRadius: RADIUS },
  label: { position: 'absolute', top: 0, left: 0, borderTopLeftRadius: RADIUS, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    gap: WP3,
    paddingHorizontal: WP4,
    paddingVertical: WP4,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE,
  },
  texts: { flex: 1, gap: WP1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
  name: { flexShrink: 1 },
  chips: { alignSelf: 'flex-start', maxWidth: '100%' },
});
