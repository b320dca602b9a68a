import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import type { ComponentType } from 'react';
import { Provider } from '../app/core/kit';
import { navigator } from '../app/core/NavigationService';
import { store } from '../app/core/store';
import { backend, signIn } from './backend';

const Stack = createNativeStackNavigator();

interface Options {
  params?: object;
  /** The account that is signed in; default: the main account. */
  account?: string;
  /** Prepares the back end before the screen sends its first request. */
  before?: (standin: ReturnType<typeof backend>) => void;
}

/** Renders a screen for a signed-in user, with a new back end. */
export async function openScreen(Screen: ComponentType, { params, account, before }: Options = {}) {
  const standin = backend();
  await signIn(standin, account);
  before?.(standin);
  render(
    <StoreProvider store={store}>
      <Provider>
        <NavigationContainer ref={navigator}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="screen" component={Screen} initialParams={params} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </StoreProvider>,
  );
  return { standin, navigation: navigator };
}
