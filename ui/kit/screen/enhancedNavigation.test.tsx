import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Component } from 'react';
import { Text } from 'react-native';

import { appStore } from '@/core/store/store';

import { _enhancedNavigation } from './enhancedNavigation';
import { replaceFlow } from './replaceFlow';
import type { EnhancedScreenProps, RouteParamMapper, ScreenNavigation, ScreenRoute } from './screenProps';

interface Parameters {
  idUser: string;
  initialTab: number;
}

interface ProbeProps extends EnhancedScreenProps, Parameters {
  route: ScreenRoute;
  navigation: ScreenNavigation;
}

/** The props of the topmost screen. Tests use them to navigate. */
let front: ProbeProps;

class Probe extends Component<ProbeProps> {
  render() {
    front = this.props;
    return <Text>{`${this.props.route.name} ${this.props.idUser} ${this.props.initialTab} ${this.props.isLoading}`}</Text>;
  }
}

const mapParams: RouteParamMapper<Parameters> = (getParam) => ({
  idUser: getParam('idUser', 'nobody'),
  initialTab: getParam('initialTab', 15),
});
const ProbeScreen = _enhancedNavigation(Probe, mapParams);

const Outer = createNativeStackNavigator();
const Inner = createNativeStackNavigator();
const InnerStack = () => (
  <Inner.Navigator>
    <Inner.Screen name="ProfileFollowScreen" component={ProbeScreen} />
    <Inner.Screen name="ListExperienceScreen" component={ProbeScreen} />
  </Inner.Navigator>
);

async function open() {
  render(
    <NavigationContainer>
      <Outer.Navigator>
        <Outer.Screen name="AuthNavigator" component={InnerStack} />
        <Outer.Screen name="LoadingScreen" component={ProbeScreen} />
      </Outer.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText('ProfileFollowScreen nobody 15 false');
}

test('opens the same route with another id as a new screen with its own parameters', async () => {
  await open();
  act(() => front.navigateTo('ProfileFollowScreen', { idUser: '813', initialTab: 0 }));
  await screen.findByText('ProfileFollowScreen 813 15 false');
  act(() => front.navigateTo('ProfileFollowScreen', { idUser: '814' }));
  await screen.findByText('ProfileFollowScreen 814 15 false');
  expect(appStore.getState().helper.currentScreen).toBe('ProfileFollowScreen');
  act(() => front.navigateBack());
  await waitFor(() => expect(screen.queryByText('ProfileFollowScreen 814 15 false')).toBeNull());
  expect(screen.getByText('ProfileFollowScreen 813 15 false')).toBeTruthy();
});

test("a closed screen can't close or replace another screen", async () => {
  await open();
  act(() => front.navigateTo('ListExperienceScreen', { idUser: '813' }));
  await screen.findByText('ListExperienceScreen 813 15 false');
  const closed = front;
  act(() => front.navigateBack());
  await waitFor(() => expect(screen.queryByText(/ListExperienceScreen/)).toBeNull());
  act(() => front.navigateTo('ProfileFollowScreen', { idUser: '814' }));
  await screen.findByText('ProfileFollowScreen 814 15 false');
  act(() => {
    closed.navigateBack();
    expect(closed.isUnmounted()).toBe(true);
    expect(closed.popToTop()).toBe(false);
    closed.navigateTo('ListExperienceScreen', undefined, 'replace');
  });
  expect(screen.getByText('ProfileFollowScreen 814 15 false')).toBeTruthy();
  expect(screen.queryByText(/ListExperienceScreen/)).toBeNull();
});

test('a covered screen closes only itself', async () => {
  await open();
  act(() => front.navigateTo('ListExperienceScreen', { idUser: '813' }));
  await screen.findByText('ListExperienceScreen 813 15 false');
  const covered = front;
  act(() => front.navigateTo('ProfileFollowScreen', { idUser: '814' }, 'push'));
  // The second tap of a double tap must not open the screen again.
  act(() => covered.navigateTo('ProfileFollowScreen', { idUser: '814' }, 'push'));
  await screen.findByText('ProfileFollowScreen 814 15 false');
  act(() => covered.navigateBack());
  expect(screen.getByText('ProfileFollowScreen 814 15 false')).toBeTruthy();
  act(() => front.navigateBack());
  await waitFor(() => expect(screen.queryByText('ProfileFollowScreen 814 15 false')).toBeNull());
  expect(screen.queryByText(/ListExperienceScreen/)).toBeNull();
});

test('a covered form closes itself and its steps, and the screens after a purchase replace those of the purchase', async () => {
  await open();
  const push = async (route: 'ProfileFollowScreen' | 'ListExperienceScreen', idUser: string) => {
    act(() => front.navigateTo(route, { idUser }, 'push'));
    await screen.findByText(`${route} ${idUser} 15 false`);
  };
  await push('ListExperienceScreen', 'step');
  await push('ListExperienceScreen', 'form');
  const form = front;
  expect(form.isInFront()).toBe(true);
  await push('ProfileFollowScreen', 'over');
  const over = front;
  expect(form.isInFront()).toBe(false);
  act(() => expect(form.popToTop()).toBe(false));
  const openIds = () =>
    over.navigation.getState().routes.map(({ params }) => (params as Partial<Parameters> | undefined)?.idUser);
  expect(openIds()).toEqual([undefined, 'over']);

  act(() => replaceFlow(over, { name: 'ListExperienceScreen', params: { idUser: 'paid' } }));
  expect(openIds()).toEqual([undefined, 'paid']);
  await screen.findByText('ListExperienceScreen paid 15 false');
});

test('"popTo" goes back to an open route, and "replace" with an outer route replaces the whole inner stack', async () => {
  await open();
  act(() => front.navigateTo('ListExperienceScreen'));
  await screen.findByText('ListExperienceScreen nobody 15 false');
  act(() => front.navigateTo('ProfileFollowScreen', { idUser: '813' }, 'popTo'));
  await waitFor(() => expect(screen.queryByText(/ListExperienceScreen/)).toBeNull());

  act(() => front.navigateTo('LoadingScreen', undefined, 'replace'));
  await screen.findByText('LoadingScreen nobody 15 false');
  expect(screen.queryByText(/ProfileFollowScreen/)).toBeNull();
});
