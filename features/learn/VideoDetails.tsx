import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { toLongDate } from '@/core/util/dates';
import { thousandSeparator } from '@/core/util/money';
import { WP10, WP2, WP4, WP6 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { PageScroll } from '@/ui/kit/screen/PageScroll';
import { Text } from '@/ui/kit/texts/Text';
import { ExpandableHtml } from '@/ui/widgets/texts/ExpandableHtml';

import { GreyPill } from './GreyPill';

interface Props {
  video: AdRecord;
  /** Shown in the upper right corner, e.g. a share button. */
  right?: ReactElement;
}

const Detail = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.fact}>
    <Icon centered type="MaterialCommunityIcons" name={icon} size="small" color={SHIP_GREY_CALM} />
    <Text size="xmini" color={SHIP_GREY}>
      {text}
    </Text>
  </View>
);

const Heading = ({ children }: { children: string }) => (
  <Text role="heading" size="small" weight={500} color={GUN_METAL} style={styles.heading}>
    {children}
  </Text>
);

/** Shows the title, description and categories of a learning video. */
export const VideoDetails = ({ video, right }: Props) => {
  const { additional_data: data, created_at, description, is_premium, title, total_view } = video;
  const views = `${thousandSeparator(total_view, ',')} ${total_view > 1 ? 'views' : 'view'}`;
  return (
    <PageScroll contentContainerStyle={styles.page}>
      <View style={styles.head}>
        {is_premium && <GreyPill text="Premium User" />}
        <View style={styles.right}>{right}</View>
      </View>
      <Text role="heading" size="large" weight={500} color={GUN_METAL}>
        {title}
      </Text>
      <Detail icon="eye-outline" text={`${views}  ·  ${toLongDate(created_at)}`} />
      <Detail icon="clock-outline" text={`Durasi Video: ${data.video_duration ?? ''}`} />
      {description ? (
        <>
          <Heading>Tentang Video</Heading>
          <ExpandableHtml html={description} cut={{ lines: 3 }} more="Selengkapnya" size="xmini" color={SHIP_GREY} />
        </>
      ) : null}
      <Heading>Kategori:</Heading>
      <View style={styles.categories}>
        {data.category?.map((name) => (
          <GreyPill key={name} text={name} />
        ))}
      </View>
    </PageScroll>
  );
};

const styles = StyleSheet.create({
  page: { paddingHorizontal: WP4, paddingTop: WP6, paddingBottom: WP10, gap: WP2 },
  head: { flexDirection: 'row', alignItems: 'center' },
  right: { marginLeft: 'auto' },
  fact: { flexDirection: 'row', alignItems: 'center', gap: WP2 },
  heading: { marginTop: WP4 },
  categories: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2 },
});
