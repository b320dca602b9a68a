import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import axios from 'axios';
import { createStore, StoreProvider } from 'easy-peasy';
import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';

axios.defaults.timeout = 60_000;

const store = createStore({});
const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();

const Nothing = () => (
  <View>
    <Text>Nothing</Text>
  </View>
);

const Page = () => (
  <View>
    <Text>An empty page</Text>
  </View>
);

const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="home" component={Nothing} />
  </Tab.Navigator>
);

/** What every app of this toolkit has, and nothing else. */
const Empty = () => (
  <StoreProvider store={store}>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="MainTab" component={Tabs} />
        <Stack.Screen name="Page" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>
  </StoreProvider>
);

registerRootComponent(Empty);
