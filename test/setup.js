jest.mock('react-native-webview', () => {
  const { Component, createElement } = require('react');
  /** Every page is there at once. */
  class WebView extends Component {
    componentDidMount() {
      this.props.onLoadEnd?.();
    }
    render() {
      return createElement(require('react-native').View, { style: this.props.style });
    }
  }
  return { WebView };
});
jest.mock('expo-image', () => {
  const { Component, createElement } = require('react');
  /** Every picture is there at once. */
  class Image extends Component {
    componentDidMount() {
      this.props.onLoad?.({ source: { width: 3, height: 2 } });
    }
    render() {
      const { accessibilityLabel, style } = this.props;
      return createElement(require('react-native').View, { accessibilityLabel, style });
    }
  }
  return { Image };
});
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () => require('@react-native-community/netinfo/jest/netinfo-mock.js'));
jest.mock('expo-audio', () => ({}));
jest.mock('expo-video', () => ({
  createVideoPlayer: () => ({ addListener: () => undefined, play: () => undefined, release: () => undefined }),
  VideoView: require('react-native').View,
}));
jest.mock('expo-updates', () => ({ channel: 'test', isEnabled: false, runtimeVersion: '' }));
jest.mock('expo-sqlite', () => ({ openDatabaseAsync: async () => ({ runAsync: async () => ({}), getAllAsync: async () => [] }) }));
jest.mock('expo-notifications', () => ({
  addNotificationReceivedListener: () => ({ remove: () => undefined }),
  addNotificationResponseReceivedListener: () => ({ remove: () => undefined }),
  dismissAllNotificationsAsync: async () => undefined,
  getDevicePushTokenAsync: async () => ({ data: 'token' }),
  getLastNotificationResponse: () => null,
  getPermissionsAsync: async () => ({ granted: true }),
  IosAuthorizationStatus: {},
  setNotificationHandler: () => undefined,
}));
