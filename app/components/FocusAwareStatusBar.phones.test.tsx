import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { navigator } from '../core/NavigationService';
import { FocusAwareStatusBar } from './FocusAwareStatusBar';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();

const Light = () => <FocusAwareStatusBar barStyle="light-content" />;
const Dark = () => <FocusAwareStatusBar barStyle="dark-content" />;

const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Home" component={Light} />
    <Tab.Screen name="Mine" component={Dark} />
  </Tab.Navigator>
);

/** What the stack's pages say of the bar; Android doesn't ask them. */
const bars = () =>
  Array.from(
    JSON.stringify(screen.toJSON()).matchAll(/"statusBarStyle":"(\w+)"/g),
    ([, style]) => style,
  );

test('an iPhone colours its bar as the page in front says, whether it is a tab or stands on them', async () => {
  render(
    <NavigationContainer ref={navigator}>
      <Stack.Navigator>
        <Stack.Screen name="Tabs" component={Tabs} />
        <Stack.Screen name="Order" component={Dark} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const seen = [bars()];
  for (const go of ['Mine', 'Home', 'Order'] as never[]) {
    await act(async () => navigator.navigate(go));
    seen.push(bars());
  }
  expect(seen).toEqual(
    Platform.OS === 'ios' ? [['light'], ['dark'], ['light'], ['dark']] : [[], [], [], []],
  );
});
