import { Component } from 'react';
import { View } from 'react-native';

import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

/** The first screen of the app. It only opens `LoadingScreen`, and then stays empty below all other screens. */
class EmptyScreen extends Component<EnhancedScreenProps> {
  componentDidMount() {
    this.props.navigateTo('LoadingScreen');
  }

  render() {
    return <View />;
  }
}

export const PreLoadingScreen = _enhancedNavigation(EmptyScreen);
