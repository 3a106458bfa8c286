import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { isAndroid } from '@/core/platform/system';
import { isPremiumUser } from '@/core/util/checks';
import { GUN_METAL, REDDISH, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP15, WP2, WP4 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { ButtonV2 } from '@/ui/kit/ButtonV2';
import { EmptyV3 } from '@/ui/kit/EmptyV3';
import { Icon } from '@/ui/kit/Icon';
import type { NavigateTo } from '@/ui/kit/screenProps';
import { Text } from '@/ui/kit/Text';

import { ScheduleItem } from './ScheduleItem';

interface Props {
  items: readonly PerformanceSchedule[];
  /** Whose concerts these are. */
  profile: Pick<ProfileDetail, 'account_type' | 'free_trial' | 'full_name'>;
  isMine: boolean;
  /** Until then nobody knows whether there are any. */
  initialized: boolean;
  navigateTo: NavigateTo;
  /** Loads the concerts anew. */
  refreshProfile: () => unknown;
  /** Opens the membership offer. */
  onSubscribe: () => void;
  showTrialModal: () => void;
}

/** The concerts of a profile. Paying members add to their own; others are told how they could. */
export class ProfileScheduleSection extends PureComponent<Props> {
  _onAdd = () => {
    const { navigateTo, refreshProfile } = this.props;
    navigateTo('ScheduleForm', { refreshProfile });
  };

  _renderOffers() {
    const { profile, onSubscribe, showTrialModal } = this.props;
    if (isPremiumUser(profile.account_type)) {
      return <ButtonV2 text="Tambahkan Schedule +" textColor={WHITE} color={REDDISH} onPress={this._onAdd} />;
    }
    if (!profile.free_trial) return undefined;
    return (
      <View style={styles.offers}>
        {isAndroid && <ButtonV2 text="Daftar Premium" textColor={WHITE} color={REDDISH} onPress={onSubscribe} />}
        <ButtonV2 text="Coba free trial 14 hari" textColor={REDDISH} borderColor={REDDISH} onPress={showTrialModal} />
        <Text centered size="xmini" color={SHIP_GREY}>
          {'Setiap jadwal yang kamu bagikan akan kami\nsalurkan ke semua followers kamu melalui\ninbox mereka.'}
        </Text>
      </View>
    );
  }

  _renderEmpty() {
    const { isMine, profile } = this.props;
    const [firstName = ''] = profile.full_name.split(' ');
    const texts = isMine
      ? { title: 'Jadwal Tampil', message: 'Bagikan jadwal bermainmu disini. Fitur ini\nkhusus untuk pengguna premium' }
      : { title: 'Belum ada jadwal tampil', message: `${upperFirst(firstName)} saat ini belum memiliki jadwal bermain.` };
    return (
      <EmptyV3
        {...texts}
        full={false}
        backgroundColor={WHITE}
        icon={<Icon centered type="MaterialCommunityIcons" name="calendar-month" size={WP15} color={SHIP_GREY_CALM} />}
        actions={isMine ? this._renderOffers() : undefined}
      />
    );
  }

  render() {
    const { items, profile, isMine, initialized, navigateTo, refreshProfile } = this.props;
    return (
      <View>
        <View style={styles.heading}>
          <Text role="heading" weight={500} color={GUN_METAL}>
            Schedule
          </Text>
          {isMine && items.length > 0 && isPremiumUser(profile.account_type) && (
            <Text size="xmini" weight={400} color={REDDISH} onPress={this._onAdd}>
              Tambahkan Schedule +
            </Text>
          )}
        </View>
        {initialized && !items.length && this._renderEmpty()}
        {items.map((schedule) => (
          <ScheduleItem
            key={schedule.id_schedule}
            schedule={schedule}
            isMine={isMine}
            navigateTo={navigateTo}
            refreshProfile={refreshProfile}
          />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: WP4 },
  offers: { gap: WP2 },
});
