import AsyncStorage from '@react-native-async-storage/async-storage';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Provider } from 'react-redux';

import { clientHttp } from '@/core/api/clientHttp';
import { getProfileDetail } from '@/core/api/endpoints/memberRecord';
import { AppConfig } from '@/core/platform/appConfig';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { KEY_USER_ID } from '@/core/storage/keys';
import { authDispatcher } from '@/core/store/auth';
import { paymentDispatcher } from '@/core/store/payment';
import { appStore } from '@/core/store/store';
import { readFields } from '@/core/util/read';
import { isIos } from '@/core/util/system';
import { routeSamples } from '@/e2e/routeSamples';
import { Service } from '@/service/service';

import { App } from './App';
import { authRoutes, sharedRoutes } from './routes';
import type { Route } from './routes';
import { ScreenLayout } from './ScreenLayout';

// The walks see the browser's twins of core/platform and of the kit. Here the phone's own files draw every screen, once
// on each system, against the local service in the same process.

const MEMBER = '812';

const routes: Record<string, Route> = { ExploreScreen: { load: () => import('@/features/explore/ExploreScreen') }, ...sharedRoutes, ...authRoutes };
const samples: Record<string, object | undefined> = routeSamples;
const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** The steps that follow lie beside the one in front, and load when it is their turn. */
const LOADS_LATER = 'RegisterV3';

const service = new Service({ port: 0 });

function requestOf(method: string, address: string, sent: unknown, params?: object) {
  const { pathname: path, searchParams } = new URL(address, 'http://service');
  const query = { ...Object.fromEntries(searchParams), ...readFields(params) };
  return { method, path, query, body: readFields(sent), files: {} };
}

const answer = async (...request: Parameters<typeof requestOf>) => ({
  status: 200,
  data: JSON.parse(service.callApi(requestOf(...request), { headers: {} })) as unknown,
});

function mockChatAnswer(method: string, address: string, sent: unknown, headers: Record<string, string>) {
  const { body, status } = service.chat.call({ ...requestOf(method, address, sent), headers, at: '' });
  if (status !== 200) throw new Error(`The chat service answered ${address} with ${status}`);
  return { status, body: JSON.parse(JSON.stringify(body)) as unknown };
}

/** What the chat library sends its requests with. */
jest.mock('superagent', () => {
  const begin = (method: string) => (address: string) => {
    const headers: Record<string, string> = {};
    let sent: unknown;
    const request = {
      set(name: string, value: string) {
        headers[name.toLowerCase()] = value;
        return request;
      },
      send(body: unknown) {
        sent = body;
        return request;
      },
      then: (resolve: (response: unknown) => void, reject: (error: unknown) => void) =>
        Promise.resolve().then(() => mockChatAnswer(method, address, sent, headers)).then(resolve, reject),
    };
    return request;
  };
  return { get: begin('GET'), post: begin('POST') };
});
jest.mock('pusher-js', () => class {
  subscribe = () => ({ bind_global: () => undefined });
  unsubscribe = () => undefined;
});

const failures: unknown[] = [];

beforeAll(async () => {
  // The app's clock: what waits for a moment comes at once, and at the same moment however busy the machine is.
  jest.useFakeTimers();
  jest.spyOn(clientHttp, 'get').mockImplementation((path, { params } = {}) => answer('GET', path, undefined, params));
  jest.spyOn(clientHttp, 'post').mockImplementation((path, body, { params } = {}) => answer('POST', path, body, params));
  jest.replaceProperty(AppConfig, 'webUrl', 'http://service');
  jest.replaceProperty(AppConfig, 'qiscusAppId', 'local');
  jest.replaceProperty(AppConfig, 'adminAccountId', '800');

  // React's warnings come this way.
  jest.spyOn(console, 'error').mockImplementation((...told) => void failures.push(told));
  jest.spyOn(console, 'warn').mockImplementation((...told) => void failures.push(told));
  jest.spyOn(ErrorReporter, 'notify').mockImplementation((error) => void failures.push(error));

  await AsyncStorage.setItem(KEY_USER_ID, MEMBER);
  const { data } = await getProfileDetail({ id_user: MEMBER, show: 'all' });
  appStore.dispatch(authDispatcher.setUserDetail(data.result));
  // A purchase that nobody knows the beginning of is reported.
  appStore.dispatch(paymentDispatcher.paymentSourceSet('profile'));
});

beforeEach(() => {
  failures.length = 0;
});

async function pass(milliseconds: number) {
  for (let passed = 0; passed < milliseconds; passed += 50) await act(() => jest.advanceTimersByTimeAsync(50));
}

/** Whether the screen has its frame and its content, and nobody has complained until it was left. */
function expectDrawn(name: string) {
  // Only what is seen: a screen that still waits for one of its files is there, but hidden.
  const seen = JSON.stringify(screen.toJSON(), ['children', 'props', 'testID', 'accessibilityRole', 'aria-busy']);
  screen.unmount();
  expect(failures).toEqual([]);
  // iOS sells no membership: the steps of the purchase show the information about it.
  expect(seen).toMatch(new RegExp(`"testID":"(${isIos ? `${name}|MembershipScreen` : name})"`));
  expect((name === LOADS_LATER ? /progressbar|Coba lagi/ : /progressbar|"aria-busy":true|Coba lagi/).exec(seen)).toBeNull();
}

test('the app opens on its first tab', async () => {
  render(<App />);
  await pass(3000);
  expectDrawn('ExploreScreen');
});

test.each(Object.keys(routes))('%s is drawn, and nothing fails', async (name) => {
  const { default: Screen } = await routes[name]!.load();
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  render(
    <Provider store={appStore}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenLayout={ScreenLayout} screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Below" component={View} />
          <Stack.Screen name={name} component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => navigation.navigate(name, samples[name]));
  await pass(500);
  expectDrawn(name);
});
