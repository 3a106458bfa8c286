import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { resetAction } from '@/core/services/navigationService';
import { GUN_METAL, REDDISH, SHIP_GREY } from '@/core/util/colors';
import { WP10, WP3, WP40, WP5, WP6 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

const mapParams = (getParam: GetParam<'VenueBookingResultScreen'>) => ({ status: getParam('status', undefined) });

type Params = ReturnType<typeof mapParams>;

interface Props extends EnhancedScreenProps, Params {
  navigation: ScreenNavigation;
}

const RESULTS = {
  SUCCESS: {
    image: require('@/assets/images/bookingSuccess.png'),
    title: 'Booking Success!',
    message:
      'We have received your booking. Please check your email for details. We will e contacting you soon to follow up your order',
    label: 'Back to Home',
  },
  FAILED: {
    image: require('@/assets/images/bookingFailed.png'),
    title: 'Booking Failed!',
    message: "We're sorry the date you choose s already booked by someone else",
    label: 'Choose another date',
  },
};

/** Tells the member whether the venue was booked. */
class VenueBookingResultScreen extends Component<Props> {
  _isSuccess = this.props.status === 'SUCCESS';

  /**
   * Removes the booking screens from the history and opens the timeline. From there, the back button leads to the first
   * screen of the current tab. In the explore tab, this is `ExploreScreen`.
   */
  _leave = () => resetAction(this.props.navigation, 1, [{ name: 'TimelineScreen' }], 'ExploreScreen');

  render() {
    const { navigateBack } = this.props;
    const { image, title, message, label } = RESULTS[this._isSuccess ? 'SUCCESS' : 'FAILED'];
    return (
      <Container title="Venue Booking" onBack={navigateBack}>
        <View style={styles.page}>
          <Image source={image} size={WP40} />
          <Text centered role="heading" size="large" weight={500} color={GUN_METAL}>
            {title}
          </Text>
          <Text centered size="mini" color={SHIP_GREY} lineHeight={WP6}>
            {message}
          </Text>
          <ButtonV2
            text={label}
            textSize="mini"
            textColor={REDDISH}
            borderColor={REDDISH}
            onPress={this._isSuccess ? this._leave : navigateBack}
            style={styles.button}
          />
        </View>
      </Container>
    );
  }
}

export default _enhancedNavigation<Props, Params>(VenueBookingResultScreen, mapParams);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: WP3, paddingHorizontal: WP10 },
  button: { minHeight: 46, marginTop: WP3, paddingHorizontal: WP5 },
});
