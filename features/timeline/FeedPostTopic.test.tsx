import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert, AppState } from 'react-native';
import { Provider } from 'react-redux';

import { memberSwitched } from '@/core/store/memberSwitched';
import type { PostDraft } from '@/core/store/publication';
import { appStore } from '@/core/store/store';

import FeedPostScreen from './FeedPostScreen';
import FeedPostTopic from './FeedPostTopic';

jest.mock('@/ui/widgets/photo/choosePhoto', () => ({ choosePhoto: () => new Promise(() => undefined) }));

const Stack = createNativeStackNavigator();
const PHOTO = { uri: 'laut.jpg', base64: 'AAAA', fileName: 'laut.jpg' };
const DRAFT = { description: 'Laut', selectedIds: ['1'] };

const alert = jest.spyOn(Alert, 'alert').mockImplementation();
const publications = () => appStore.getState().publication;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  AppState.currentState = 'active';
  appStore.dispatch(memberSwitched({ id_user: '812' }));
});

function open(route: 'FeedPostScreen' | 'FeedPostTopic', params: object) {
  render(
    <Provider store={appStore}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }} initialRouteName={route}>
          <Stack.Screen name="FeedPostScreen" component={FeedPostScreen} initialParams={params} />
          <Stack.Screen name="FeedPostTopic" component={FeedPostTopic} initialParams={params} />
          <Stack.Screen name="HomeStack">{() => null}</Stack.Screen>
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

test('a post is not published while a chosen photo is still loading, or after the member has signed out', async () => {
  let respond: (images?: PostDraft['images']) => void = () => undefined;
  const getImages = () => new Promise((resolve) => (respond = resolve));
  open('FeedPostTopic', { ...DRAFT, getImages });
  await press('Publish');
  await act(async () => respond(undefined));
  expect(publications()).toEqual([]);
  expect(alert).toHaveBeenCalledTimes(1);

  await press('Publish');
  screen.unmount();
  await act(async () => respond([PHOTO]));
  expect(publications()).toEqual([]);
});

test('if a photo never arrives, an alert says so, and the member can then publish the post without it', async () => {
  open('FeedPostScreen', DRAFT);
  await wait(1000);
  fireEvent.press(screen.getByLabelText('Pilih foto'));
  await press('Next');
  await press('Publish');
  await wait(40_000);
  expect(publications()).toEqual([]);
  expect(alert).toHaveBeenCalledTimes(1);

  await press('Publish');
  await wait(1000);
  expect(publications()).toHaveLength(1);
});

test('the text of a post comes back after the member has published a project that they started from it', async () => {
  open('FeedPostScreen', DRAFT);
  await press('Lainnya ');
  await press('Add Collaboration Project');
  await wait(1000);
  screen.unmount();

  open('FeedPostScreen', {});
  await wait(1000);
  expect(screen.getByDisplayValue('Laut')).toBeTruthy();
});
