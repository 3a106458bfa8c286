import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert, AppState } from 'react-native';
import { Provider } from 'react-redux';

import { onPublishing } from '@/core/services/publication';
import type { PostDraft } from '@/core/store/publication';
import { appStore } from '@/core/store/store';

import FeedPostTopic from './FeedPostTopic';

const Stack = createNativeStackNavigator();
const PHOTO = { uri: 'laut.jpg', base64: 'AAAA', fileName: 'laut.jpg' };

test('a post is not published while a chosen photo is still loading, or after the member has signed out', async () => {
  jest.useFakeTimers();
  AppState.currentState = 'active';
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const published = jest.fn();
  onPublishing(published);
  let respond: (images?: PostDraft['images']) => void = () => undefined;
  const getImages = () => new Promise((resolve) => (respond = resolve));
  render(
    <Provider store={appStore}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen
            name="FeedPostTopic"
            component={FeedPostTopic}
            initialParams={{ description: 'Laut', selectedIds: ['1'], getImages }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const publish = async () => {
    // The button ignores taps for a moment after each change.
    await act(() => jest.advanceTimersByTimeAsync(1000));
    fireEvent.press(screen.getByText('Publish'));
  };
  await publish();
  await act(async () => respond(undefined));
  expect(published).not.toHaveBeenCalled();
  expect(alert).toHaveBeenCalledTimes(1);

  await publish();
  screen.unmount();
  await act(async () => respond([PHOTO]));
  expect(published).not.toHaveBeenCalled();
});
