import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import type { NavigationState, PartialState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';

import { NavigationService, resetAction } from './navigationService';

const { navigationRef } = NavigationService;
const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const Blank = () => null;

/** The navigation object of the first screen in the tab that was opened last. */
let stack: Parameters<typeof resetAction>[0];
const First = () => {
  const navigation = useNavigation();
  useEffect(() => {
    stack = navigation;
  }, [navigation]);
  return null;
};

const tab = (first: 'ExploreScreen' | 'TimelineScreen') =>
  function TabStack() {
    return (
      <Stack.Navigator>
        <Stack.Screen name={first} component={First} />
        <Stack.Screen name="ProfileScreenNoTab" component={Blank} />
        <Stack.Screen name="BrowserScreenNoTab" component={Blank} />
      </Stack.Navigator>
    );
  };
const ExploreStack = tab('ExploreScreen');
const HomeStack = tab('TimelineScreen');

const Main = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="ExploreStack" component={ExploreStack} />
    <Tabs.Screen name="HomeStack" component={HomeStack} />
  </Tabs.Navigator>
);
const AppNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen name="Main" component={Main} />
    <Stack.Screen name="AuthNavigator" component={Blank} />
  </Stack.Navigator>
);

type State = NavigationState | PartialState<NavigationState> | undefined;
/**
 * Returns the names of the open routes, starting with the outermost navigator. "A+B" means that B is on top of A in the
 * same stack. "A>B" means that B is inside the navigator A.
 */
function open(state: State = navigationRef.getRootState()): string {
  if (!state) return '';
  const { routes, index = routes.length - 1, type } = state;
  const front = routes[index];
  const names = type === 'tab' ? front?.name : routes.map(({ name }) => name).join('+');
  return front?.state ? `${names}>${open(front.state)}` : `${names}`;
}
const params = () => navigationRef.getCurrentRoute()?.params;

test('opens every kind of route from code outside the screens', async () => {
  NavigationService.navigate('ProfileScreenNoTab');
  NavigationService.push('ProfileScreenNoTab');

  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="AppNavigator" component={AppNavigator} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigationRef.navigate('AppNavigator', { screen: 'Main', params: { screen: 'HomeStack' } }));
  await act(async () => navigationRef.navigate('AppNavigator', { screen: 'AuthNavigator' }, { pop: true }));
  expect(open()).toBe('AppNavigator>Main+AuthNavigator');

  await act(async () => NavigationService.navigate('ProfileScreenNoTab', { idUser: '813' }));
  expect(open()).toBe('AppNavigator>Main>ExploreStack>ExploreScreen+ProfileScreenNoTab');
  await act(async () => NavigationService.navigate('ProfileScreenNoTab', { idUser: '814' }));
  expect(open()).toBe('AppNavigator>Main>ExploreStack>ExploreScreen+ProfileScreenNoTab+ProfileScreenNoTab');
  expect(params()).toEqual({ idUser: '814' });
  await act(async () => NavigationService.navigate('ExploreScreen'));
  expect(open()).toBe('AppNavigator>Main>ExploreStack>ExploreScreen');

  await act(async () => navigationRef.navigate('AppNavigator', { screen: 'Main', params: { screen: 'HomeStack' } }));
  await act(async () => NavigationService.push('BrowserScreenNoTab', { url: 'https://velumo.id' }));
  await act(async () => NavigationService.push('BrowserScreenNoTab', { url: 'https://velumo.id' }));
  expect(open()).toBe('AppNavigator>Main>HomeStack>TimelineScreen+BrowserScreenNoTab');
  await act(async () => resetAction(stack, 1, [{ name: 'ProfileScreenNoTab' }]));
  expect(open()).toBe('AppNavigator>Main>HomeStack>TimelineScreen+ProfileScreenNoTab');
  // `ExploreScreen` doesn't exist in this tab's stack. So the stack keeps its own first screen.
  await act(async () => resetAction(stack, 0, [], 'ExploreScreen'));
  expect(open()).toBe('AppNavigator>Main>HomeStack>TimelineScreen');

  await act(async () => NavigationService.resetToSignIn());
  expect(open()).toBe('AppNavigator>Main+AuthNavigator');
});
