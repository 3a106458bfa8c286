/*
 * Shows the trial offer in a sheet and, on a press, claims the trial for the signed-in member.
 * `_claim` sends the claim, loads the member's record, puts it in the Redux store and then decides
 * from both responses whether the trial has begun. Only then are `onClose` and `onClaimed` called.
 * Meanwhile `isClaiming` replaces the offer with a spinner.
 */
import { Component } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { postClaimFreeTrial } from '@/core/api/endpoints/membership';
import { getProfileDetail } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { dispatchAsViewer } from '@/core/services/changes/viewerChanges';
import { authDispatcher } from '@/core/store/auth';
import type { RootState } from '@/core/store/rootReducer';
import { GUN_METAL, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP4, WP50, WP6 } from '@/core/util/sizes';
import { isPremiumUser } from '@/core/util/validators';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Sheet } from '@/ui/kit/sheets/Sheet';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  /**
   * Called when the trial has started. The Redux store then contains the member's new record, unless the record couldn't be
   * loaded.
   */
  onClaimed: () => void;
  userData: UserRecord;
}

/** Offers a 14-day trial of the artist profile to members with a free account, and starts the trial. */
class Dialog extends Component<Props, { isClaiming: boolean }> {
  state = { isClaiming: false };

  _claim = async () => {
    // Read once, so the claim and the check concern the same member even if the props change
    // between the requests.
    const { id_user } = this.props.userData;
    // Without an id there is nobody to claim for, so the press does nothing.
    if (!id_user) return;
    // Obtained before the first `await`, so it is tied to the moment of the press and not to the
    // time the responses arrive. Keep it above the requests.
    const dispatch = dispatchAsViewer();
    // Takes the claim button off the screen, so that the member can't press it again while the
    // requests run.
    this.setState({ isClaiming: true });
    const response = await sendRequest(postClaimFreeTrial, { id_user });
    // The response may get lost after the service has started the trial. So check the member's record as well.
    const record = await sendRequest(getProfileDetail, { id_user, show: 'all' });
    // A refused response or a record without an id counts as not loaded. The store then keeps the
    // record it has.
    const member = isAccepted(record) && record.result.id_user ? record.result : undefined;
    // Comes before the callbacks, so that `onClaimed` finds the new record in the store.
    if (member) dispatch(authDispatcher.setUserDetail(member));
    // Either sign is enough. If the claim's response is lost but the record shows a premium
    // account, the trial counts as begun and no alert appears.
    const hasBegun = isAccepted(response) || isPremiumUser(member?.account_type);
    if (!hasBegun) alertMessage(null, response.message);
    // React only calls this callback if the dialog is still mounted. Otherwise, `onClose` and `onClaimed` must not be called.
    this.setState({ isClaiming: false }, () => {
      // After a failure the sheet stays open and shows the offer again, so the member can retry.
      if (!hasBegun) return;
      this.props.onClose();
      this.props.onClaimed();
    });
  };

  _renderOffer() {
    return (
      <>
        <View style={styles.offer}>
          <Image
            source={require('@/assets/images/freeTrialIllustration.png')}
            size={WP50}
            aspectRatio={760 / 557}
            style={styles.picture}
          />
          <Text centered size="large" weight={500} color={GUN_METAL}>
            14 Hari Free Trial Artist Profile
          </Text>
          <Text centered size="mini" color={SHIP_GREY}>
            Tunggu apa lagi? Tunjukan karya dan gapai pendengar barumu sekarang
          </Text>
        </View>
        <Touchable style={styles.claim} onPress={this._claim}>
          <Text centered weight={500} color={WHITE}>
            Coba Sekarang
          </Text>
        </Touchable>
        <Icon
          centered
          name="close"
          size="large"
          color={SHIP_GREY}
          accessibilityLabel="Tutup"
          style={styles.close}
          onPress={this.props.onClose}
        />
      </>
    );
  }

  render() {
    const { isVisible, onClose } = this.props;
    return (
      <Sheet isVisible={isVisible} position="center" motionIn="fade" panelStyle={styles.box} onBack={onClose}>
        {this.state.isClaiming ? <ActivityIndicator size="large" color={REDDISH} style={styles.waiting} /> : this._renderOffer()}
      </Sheet>
    );
  }
}

/**
 * Fills `userData` from the store, so a parent passes only `isVisible`, `onClose` and `onClaimed`.
 */
export const FreeTrialDialog = connect(({ auth }: RootState) => ({ userData: auth.user }))(Dialog);

/**
 * The box clips the full-width claim button to its rounded corners. `waiting` keeps the sheet from
 * shrinking to the bare spinner.
 */
const styles = StyleSheet.create({
  box: { borderRadius: 12, backgroundColor: WHITE, overflow: 'hidden' },
  offer: { alignItems: 'center', gap: WP2, padding: WP6 },
  picture: { marginBottom: WP4 },
  claim: { minHeight: 46, justifyContent: 'center', backgroundColor: REDDISH },
  close: { position: 'absolute', top: WP2, right: WP2 },
  waiting: { padding: WP50 / 2 },
});
