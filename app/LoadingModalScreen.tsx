import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { afterInteractions } from '@/core/util/afterInteractions';
import { WHITE } from '@/core/util/colors';
import { WP162, WP4 } from '@/core/util/sizes';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { SplashPicture } from '@/ui/widgets/SplashPicture';

import { startApp } from './startApp';

/**
 * Repeats the start-up for a member who has just signed in. During this time, a card with the app's logo is shown in front of
 * the previous screen. Afterwards, the member returns to that screen.
 */
class LoadingModal extends Component<EnhancedScreenProps> {
  componentDidMount() {
    afterInteractions(this._bootstrapAsync);
  }

  _bootstrapAsync = () =>
    startApp({
      openApp: this.props.navigateBack,
      openSignIn: (step) => {
        const target = step && { screen: step, params: { initialLoaded: true } };
        this.props.navigateTo('AuthNavigator', target, 'replace');
      },
    });

  render() {
    return (
      <View style={styles.screen}>
        <BackGuard />
        <View style={styles.card}>
          <SplashPicture width={WP162 - 10} />
        </View>
      </View>
    );
  }
}

const SIDE = WP162 + 20;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: WHITE,
    borderRadius: WP4,
    elevation: 100,
    boxShadow: '0 8px 30px rgba(0, 0, 0, .25)',
  },
});

export const LoadingModalScreen = _enhancedNavigation(LoadingModal);
