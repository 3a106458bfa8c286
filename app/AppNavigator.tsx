import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import type { NavigationState, ParamListBase, RouteProp } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

import { BLACK50 } from '@/core/util/colors';
import { isBrowser } from '@/core/util/system';
import { ReservedBottom } from '@/ui/kit/screen/BottomInset';
import { TabBarBottom } from '@/ui/kit/tabs/TabBarBottom';
import type { TabOptions } from '@/ui/kit/tabs/TabBarBottom';

import { AuthNavigator } from './AuthNavigator';
import { LoadingModalScreen } from './LoadingModalScreen';
import { tabBarHiddenRoutes } from './routes';
import { ScreenLayout } from './ScreenLayout';
import { tabScreens } from './screens';
import { stackOptions } from './stackOptions';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();

const TabScreenLayout = ({ route, children }: { route: { name: string }; children: ReactNode }) => (
  <ReservedBottom value={tabBarHiddenRoutes.has(route.name) ? undefined : 0}>
    <ScreenLayout>{children}</ScreenLayout>
  </ReservedBottom>
);

/** Creates the stack navigator of a tab. `first` is the tab's own screen, all other screens open on top of it. */
function tabStack(first: Parameters<typeof tabScreens>[0]) {
  const screens = tabScreens(first).map((screen) => <Stack.Screen key={screen.name} {...screen} />);
  return function TabStack() {
    return (
      <Stack.Navigator screenOptions={stackOptions} screenLayout={TabScreenLayout}>
        {screens}
      </Stack.Navigator>
    );
  };
}

const ExploreStack = tabStack('ExploreScreen');
const HomeStack = tabStack('TimelineScreen');
const NotificationStack = tabStack('NotificationScreen');
const ProfileStack = tabStack('ProfileScreen');

interface TabHandle {
  route: RouteProp<ParamListBase>;
  navigation: { getState: () => NavigationState };
}

/**
 * Returns true for the selected tab, even while another screen covers all tabs. In that case, `navigation.isFocused()` would
 * return false.
 */
function isTabFocused({ route, navigation }: TabHandle): boolean {
  const { routes, index } = navigation.getState();
  return routes[index]?.key === route.key;
}

const tabOptions = (tab: TabHandle): BottomTabNavigationOptions & TabOptions => ({
  headerShown: false,
  tabBarVisible: !tabBarHiddenRoutes.has(getFocusedRouteNameFromRoute(tab.route) ?? ''),
  // In browsers, hide the screens of the tabs that aren't selected. They stay rendered, so the Tab key could still focus
  // their buttons.
  sceneStyle: isBrowser && !isTabFocused(tab) ? { display: 'none' } : undefined,
});

const Main = () => (
  <Tab.Navigator tabBar={(bar) => <TabBarBottom {...bar} />} screenOptions={tabOptions}>
    <Tab.Screen name="ExploreStack" component={ExploreStack} />
    <Tab.Screen name="HomeStack" component={HomeStack} />
    <Tab.Screen name="NotificationStack" component={NotificationStack} />
    <Tab.Screen name="ProfileStack" component={ProfileStack} />
  </Tab.Navigator>
);

/** Options for a screen that covers the app. The app stays visible behind it, but darkened. */
const overTheApp: NativeStackNavigationOptions = {
  presentation: 'transparentModal',
  // Don't let this screen fade out. On iPhones, a sheet that opens during the animation would never appear, and no other sheet
  // would open after it.
  animation: 'none',
  contentStyle: { backgroundColor: BLACK50 },
};

/** The tabs, and the screens that can cover them: the sign-in flow, and the loading screen after a sign-in. */
export const AppNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, animation: 'fade' }}>
    <Stack.Screen name="Main" component={Main} />
    {/* On iOS, a swipe from the edge would leave a registration at any step, even if the current screen disables the gesture. */}
    <Stack.Screen name="AuthNavigator" component={AuthNavigator} options={{ gestureEnabled: false }} />
    <Stack.Screen name="LoadingModalScreen" component={LoadingModalScreen} options={overTheApp} />
  </Stack.Navigator>
);
