import { Component } from 'react';

import type { AdRecord } from '@/core/api/records/adRecord';
import type { UserRecord } from '@/core/api/records/userRecord';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { isIos } from '@/core/util/system';
import { isPremiumUser } from '@/core/util/validators';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { canRegister, isEvent } from './auditionState';

interface Props {
  ads: AdRecord;
  userData: UserRecord;
  navigateTo: NavigateTo;
  onRequestUpgrade: () => void;
}

const DIALOG = isIos
  ? {
      subtitle:
        'Paket premium kamu belum aktif. Silahkan hubungi admin Velumo untuk dapat mengaktifkan paket premium dan mengakses layanan ini.',
      buttonSecondaryText: 'Tutup',
    }
  : {
      subtitle: 'Layanan ini dapat kamu gunakan apabila kamu adalah premium user',
      buttonPrimaryText: 'Pelajari lebih lanjut',
      buttonSecondaryText: 'Lihat nanti',
    };

/**
 * The button at the bottom of the page of an event or audition. It opens the ticket page or the registration form. If an
 * audition is only for premium members, other members see a dialog instead.
 */
export class AuditionAction extends Component<Props, { isRefused: boolean }> {
  state = { isRefused: false };

  _openPage = () => NavigateToInternalBrowser({ url: this.props.ads.additional_data.redirect?.link });

  _register = () => {
    const { ads, userData, navigateTo } = this.props;
    if (ads.is_premium && !isPremiumUser(userData.account_type)) this.setState({ isRefused: true });
    else if (ads.additional_data.redirect?.link) this._openPage();
    else navigateTo('SubmissionRegisterForm', { idAds: ads.id_ads });
  };

  _closeDialog = () => this.setState({ isRefused: false });

  _button() {
    const { ads } = this.props;
    const { redirect } = ads.additional_data;
    if (!isEvent(ads)) {
      return (
        canRegister(ads) && (
          <MainButton text={ads.user_joined ? 'Ubah Form Pendaftaran' : 'Daftar Sekarang'} onPress={this._register} />
        )
      );
    }
    const caption = redirect?.name || 'Dapatkan Tiket';
    return redirect?.link ? <MainButton text={caption} onPress={this._openPage} /> : null;
  }

  render() {
    const button = this._button();
    if (!button) return null;
    return (
      <BottomBar>
        {button}
        <ModalMessageView
          {...DIALOG}
          image={null}
          title="Premium User"
          isVisible={this.state.isRefused}
          toggleModal={this._closeDialog}
          buttonPrimaryAction={this.props.onRequestUpgrade}
        />
      </BottomBar>
    );
  }
}
