import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';

import { memberSwitched } from '@/core/store/memberSwitched';
import { appStore } from '@/core/store/store';

import FeedPostScreen from './FeedPostScreen';
import FeedPostTopic from './FeedPostTopic';

jest.mock('@/ui/widgets/photo/choosePhoto', () => ({ choosePhoto: () => new Promise(() => undefined) }));

const Stack = createNativeStackNavigator();

beforeEach(() => {
  jest.useFakeTimers();
  AppState.currentState = 'active';
  appStore.dispatch(memberSwitched({ id_user: '812' }));
});

function open(params: object) {
  render(
    <Provider store={appStore}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="FeedPostScreen" component={FeedPostScreen} initialParams={params} />
          <Stack.Screen name="FeedPostTopic" component={FeedPostTopic} />
          <Stack.Screen name="CollaborationForm">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
}

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function press(text: string) {
  // The button may be on a screen that is still opening.
  await wait(1000);
  fireEvent.press(screen.getByText(text));
}

test('a post can only be continued after a chosen photo has loaded', async () => {
  open({ description: 'Laut' });
  await wait(1000);
  fireEvent.press(screen.getByLabelText('Pilih foto'));
  await press('Next');
  expect(screen.queryByText('Pilih Topik')).toBeNull();
});

test('the text of a post comes back after the member has published a project that they started from it', async () => {
  open({});
  await wait(1000);
  fireEvent.changeText(screen.getByPlaceholderText('Ada apa hari ini?'), 'Laut');
  await press('Lainnya ');
  await press('Add Collaboration Project');
  await wait(1000);
  screen.unmount();

  open({});
  await wait(1000);
  expect(screen.getByDisplayValue('Laut')).toBeTruthy();
});

test('a post that was opened again after a failure comes back if the phone ends the app', async () => {
  open({ description: 'Gunung' });
  await wait(1000);
  screen.unmount();

  open({});
  await wait(1000);
  expect(screen.getByDisplayValue('Gunung')).toBeTruthy();
});
