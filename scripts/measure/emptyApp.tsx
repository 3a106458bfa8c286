import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { View } from 'react-native';

const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();
const Nothing = () => <View />;

const Main = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    {['Home', 'Feed', 'Notifications', 'Profile'].map((name) => (
      <Tabs.Screen key={name} name={name} component={Nothing} />
    ))}
  </Tabs.Navigator>
);

/**
 * The smallest possible app with the navigation libraries of Velumo: four empty tabs in a stack. `npm run measure` compares
 * Velumo with this app.
 */
function EmptyApp() {
  return (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Main" component={Main} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}

registerRootComponent(EmptyApp);
