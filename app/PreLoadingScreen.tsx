import { Component } from 'react';
import { View } from 'react-native';

import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

/** Stays at the bottom of the root stack, so that the start-up can be replaced by what it opens. */
class EmptyScreen extends Component<EnhancedScreenProps> {
  componentDidMount() {
    this.props.navigateTo('LoadingScreen');
  }

  render() {
    return <View />;
  }
}

export const PreLoadingScreen = _enhancedNavigation(EmptyScreen);
