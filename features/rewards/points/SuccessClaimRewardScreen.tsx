import { Component } from 'react';

import { scheduleReviewPrompt } from '@/core/services/reviewHelper';
import { SHIP_GREY } from '@/core/util/colors';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { replaceFlow } from '@/ui/kit/screen/replaceFlow';
import type { ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { ClaimDone } from '../ClaimDone';

const TEXT = (
  <>
    Hadiah akan kami kirim paling lambat
    <Text size="mini" weight={600} color={SHIP_GREY}>
      {' 3 x 24 Jam '}
    </Text>
    setelah proses verifikasi oleh tim kami
  </>
);

/** Tells the member that the reward will be sent. */
class SuccessClaimRewardScreen extends Component<MemberScreenProps & { navigation: ScreenNavigation }> {
  componentDidMount() {
    scheduleReviewPrompt(this.props);
  }

  _onBackToLuckyBox = () => replaceFlow(this.props, { name: 'LuckyTovoScreen' }, { name: 'LuckyBoxScreen' });

  _onBackToHome = () => replaceFlow(this.props, { name: 'LuckyTovoScreen' });

  render() {
    return (
      <ClaimDone
        title="Selamat menikmati hadiahmu!"
        text={TEXT}
        action="Kembali ke Kotak Hadiah"
        onAction={this._onBackToLuckyBox}
        onBack={this._onBackToLuckyBox}
      >
        <Touchable onPress={this._onBackToHome}>
          <Text centered size="mini" weight={500} color={SHIP_GREY}>
            Kembali ke halaman utama
          </Text>
        </Touchable>
      </ClaimDone>
    );
  }
}

export default memberScreen(SuccessClaimRewardScreen);
