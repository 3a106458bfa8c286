import { PureComponent } from 'react';
import { View } from 'react-native';

import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { SHIP_GREY } from '@/core/util/colors';
import { firstName } from '@/core/util/firstName';
import { isAndroid } from '@/core/util/system';
import { isPremiumUser } from '@/core/util/validators';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { ProfileSection } from './ProfileSection';
import { ScheduleItem } from './ScheduleItem';
import { SectionButton } from './SectionButton';

interface Props {
  items: readonly PerformanceSchedule[];
  /** The profile of the member who gives the concerts. */
  profile: Pick<ProfileDetail, 'account_type' | 'free_trial' | 'full_name'>;
  isMine: boolean;
  navigateTo: NavigateTo;
  /** Opens the membership offer. */
  onSubscribe: () => void;
  showTrialModal: () => void;
}

const ADD = 'Tambahkan Schedule +';

/**
 * The concerts on a profile. Paying members can add concerts to their own profile. Free members see how they can get this
 * feature.
 */
export class ProfileScheduleSection extends PureComponent<Props> {
  _onAdd = () => this.props.navigateTo('ScheduleForm');

  _renderOffers() {
    const { profile, onSubscribe, showTrialModal } = this.props;
    if (isPremiumUser(profile.account_type)) return <SectionButton text={ADD} onPress={this._onAdd} />;
    if (!profile.free_trial) return undefined;
    return (
      <>
        {isAndroid && <SectionButton text="Daftar Premium" onPress={onSubscribe} />}
        <SectionButton inverted text="Coba free trial 14 hari" onPress={showTrialModal} />
        <Text centered size="xmini" color={SHIP_GREY}>
          {'Setiap jadwal yang kamu bagikan akan kami\nsalurkan ke semua followers kamu melalui\ninbox mereka.'}
        </Text>
      </>
    );
  }

  render() {
    const { items, profile, isMine, navigateTo } = this.props;
    return (
      <ProfileSection
        title="Schedule"
        items={items}
        addText={ADD}
        onAdd={isMine && isPremiumUser(profile.account_type) ? this._onAdd : undefined}
        icon="calendar-month"
        emptyTitle={isMine ? 'Jadwal Tampil' : 'Belum ada jadwal tampil'}
        emptyText={
          isMine
            ? 'Bagikan jadwal bermainmu disini. Fitur ini\nkhusus untuk pengguna premium'
            : `${firstName(profile.full_name)} saat ini belum memiliki jadwal bermain.`
        }
        emptyActions={isMine && this._renderOffers()}
      >
        <View>
          {items.map((schedule) => (
            <ScheduleItem key={schedule.id_schedule} schedule={schedule} isMine={isMine} navigateTo={navigateTo} />
          ))}
        </View>
      </ProfileSection>
    );
  }
}
