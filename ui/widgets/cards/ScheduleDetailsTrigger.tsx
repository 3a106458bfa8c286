import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import { GUN_METAL, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import { WP2, WP4, WP5, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';
import { Text } from '@/ui/kit/texts/Text';

import { DateBadge } from './DateBadge';

type Concert = Pick<PerformanceSchedule, 'event_name' | 'event_location' | 'event_date' | 'full_name'>;

function Details({ schedule, onClose }: { schedule: Concert; onClose: () => void }) {
  const { event_date: date, event_location: place } = schedule;
  const lines = [formatDate(date, 'ddd, DD MMM YYYY'), place, formatDate(date, 'hh:mm A')];
  return (
    <View style={styles.detail}>
      <Icon name="close" color={SHIP_GREY} onPress={onClose} style={styles.close} />
      <DateBadge date={date} size="large" />
      <Text centered size="medium" weight={500} color={GUN_METAL}>
        {schedule.event_name}
      </Text>
      <Text centered size="mini" color={SHIP_GREY}>
        {lines.filter(Boolean).join('\n')}
      </Text>
      <View>
        <Text centered size="xmini" color={SHIP_GREY_CALM}>
          Performance by
        </Text>
        <Text centered size="slight" weight={400} color={GUN_METAL}>
          {schedule.full_name}
        </Text>
      </View>
    </View>
  );
}

interface Props {
  schedule: Concert;
  style?: StyleProp<ViewStyle>;
  /** The row or card that opens the details when it is pressed. */
  children: ReactNode;
}

/** Opens a dialog with the date, time and place of a concert. */
export const ScheduleDetailsTrigger = ({ schedule, style, children }: Props) => (
  <Modal
    position="center"
    swipeDirection="none"
    style={styles.panel}
    renderModalContent={({ toggleModal }) => <Details schedule={schedule} onClose={() => toggleModal()} />}
  >
    {withTrigger((open) => (
      <Touchable opacity={0.5} style={style} onPress={open}>
        {children}
      </Touchable>
    ))}
  </Modal>
);

const styles = StyleSheet.create({
  panel: { borderRadius: 12 },
  detail: { alignItems: 'center', gap: WP4, paddingHorizontal: WP5, paddingVertical: WP8 },
  close: { position: 'absolute', top: WP4, right: WP4, padding: WP2 },
});
