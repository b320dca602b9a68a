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

/** The bar styles that the stack's pages set. Android ignores them. */
const barStyles = () =>
  Array.from(
    JSON.stringify(screen.toJSON()).matchAll(/"statusBarStyle":"(\w+)"/g),
    ([, style]) => style,
  );

test('FocusAwareStatusBar: sets the style of the page or tab in front on iOS', async () => {
  render(
    <NavigationContainer ref={navigator}>
      <Stack.Navigator>
        <Stack.Screen name="Tabs" component={Tabs} />
        <Stack.Screen name="Order" component={Dark} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const styles = [barStyles()];
  for (const route of ['Mine', 'Home', 'Order'] as never[]) {
    await act(async () => navigator.navigate(route));
    styles.push(barStyles());
  }
  expect(styles).toEqual(
    Platform.OS === 'ios' ? [['light'], ['dark'], ['light'], ['dark']] : [[], [], [], []],
  );
});
