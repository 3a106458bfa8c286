import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import { deleteSchedule } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { reportChange } from '@/core/services/changes/ownChanges';
import { viewerId } from '@/core/store/viewerId';
import { GUN_METAL, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import { WP1, WP3, WP4 } from '@/core/util/sizes';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { DateBadge } from '@/ui/widgets/cards/DateBadge';
import { ScheduleDetailsTrigger } from '@/ui/widgets/cards/ScheduleDetailsTrigger';

interface Props {
  schedule: PerformanceSchedule;
  isMine: boolean;
  navigateTo: NavigateTo;
}

/** A concert on a profile. Its owner can edit or delete it. */
export class ScheduleItem extends PureComponent<Props> {
  _onEdit = () => this.props.navigateTo('ScheduleForm', { initialValues: this.props.schedule });

  _onDelete = async () => {
    const { id_schedule } = this.props.schedule;
    const response = await sendRequest(deleteSchedule, { id_user: viewerId(), id_schedule });
    if (!isAccepted(response)) alertMessage(null, response.message);
    // Load the schedule again even after a failure. If the response was lost, the concert may still have been deleted.
    reportChange({ kind: 'concert' });
  };

  _renderOptions = () => (
    <MenuOptions
      triggerComponent={(open) => (
        <Icon
          centered
          type="Entypo"
          name="dots-three-horizontal"
          size="mini"
          color={SHIP_GREY_CALM}
          accessibilityLabel={`Opsi ${this.props.schedule.event_name}`}
          onPress={open}
        />
      )}
      options={[
        { title: 'Edit', iconName: 'pencil', onPress: this._onEdit },
        { title: 'Delete', iconName: 'delete', onPress: this._onDelete },
      ]}
    />
  );

  render() {
    const { schedule, isMine } = this.props;
    const { event_name: name, event_location: location, event_date: date } = schedule;
    const when = formatDate(date, 'ddd, DD MMM YYYY hh:mm A');
    return (
      <View style={styles.row}>
        <ScheduleDetailsTrigger schedule={schedule} style={styles.concert}>
          <DateBadge date={date} />
          <View style={styles.texts}>
            <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
              {name}
            </Text>
            <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
              {[when, location].filter(Boolean).join(' • ')}
            </Text>
          </View>
        </ScheduleDetailsTrigger>
        {isMine && this._renderOptions()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingHorizontal: WP4 },
  concert: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: WP3, paddingVertical: WP3 },
  texts: { flex: 1, gap: WP1 },
});
