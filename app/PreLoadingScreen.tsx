import { Component } from 'react';
import { View } from 'react-native';

import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

/**
 * An empty screen that stays at the bottom of the root stack, so that `LoadingScreen` can be replaced by the screen it
 * opens.
 */
class EmptyScreen extends Component<EnhancedScreenProps> {
  componentDidMount() {
    this.props.navigateTo('LoadingScreen');
  }

  render() {
    return <View />;
  }
}

export const PreLoadingScreen = _enhancedNavigation(EmptyScreen);
