import { StyleSheet, View } from 'react-native';

import { SHIP_GREY } from '@/core/util/colors';
import { WP1, WP3 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** The number of views. Not shown if undefined. */
  views?: number;
  /** Shown instead of the number of views. */
  date?: string;
  minutes: string;
  color?: string;
}

const EYE = require('@/assets/icons/icon_eye.png');

/** The line below an article's title: the number of views or a date, then the reading time. */
export const NewsMeta = ({ views, date, minutes, color = SHIP_GREY }: Props) => (
  <View style={styles.row}>
    {views !== undefined && <Image source={EYE} size={WP3} style={styles.eye} />}
    {(views !== undefined || date) && (
      <>
        <Text size="xmini" color={color}>
          {date ?? views}
        </Text>
        {minutes !== '' && <Icon type="Entypo" name="dot-single" size="small" color={color} centered />}
      </>
    )}
    <Text size="xmini" color={color} numberOfLines={1} style={styles.minutes}>
      {minutes}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  eye: { marginRight: WP1 },
  minutes: { flexShrink: 1 },
});
