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

const EmptyTab = () => (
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
    <Tab.Screen name="home" component={EmptyTab} />
  </Tab.Navigator>
);

/** An app with only the libraries that every app of this kind uses, for comparison. */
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
