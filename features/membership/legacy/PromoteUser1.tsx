import { Component } from 'react';
import { StyleSheet } from 'react-native';

import { DARK_INDIGO, WHITE } from '@/core/util/colors';
import { WP5, WP90 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Image } from '@/ui/kit/pictures/Image';
import { SafeAreaFooter } from '@/ui/kit/screen/BottomInset';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { Text } from '@/ui/kit/texts/Text';

import { logPremium } from '../premiumLog';

import { DarkPage } from './DarkPage';

/** Step 1 of the older membership purchase. No other screen opens it, only links do. */
class PromoteUser1 extends Component<MemberScreenProps> {
  componentDidMount() {
    logPremium();
  }

  _next = () => this.props.navigateTo('PromoteUser2');

  render() {
    return (
      <DarkPage
        onBack={this.props.navigateBack}
        footer={() => (
          <SafeAreaFooter style={styles.footer}>
            <MainButton text="See Premium Member Benefits" onPress={this._next} />
          </SafeAreaFooter>
        )}
      >
        <Image source={require('@/assets/images/premiumBadges.png')} size={WP90} aspectRatio={1.0833333333333333} />
        <Text centered color={WHITE} style={styles.text}>
          For you, who want more. Explore a lot more big opportunies in music industry with our Premium Features !
        </Text>
      </DarkPage>
    );
  }
}

export default memberScreen(PromoteUser1);

const styles = StyleSheet.create({
  text: { paddingHorizontal: WP5 },
  footer: { padding: WP5, backgroundColor: DARK_INDIGO },
});
