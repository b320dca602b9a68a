import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, type ReactElement, useEffect, useMemo, useState } from 'react';
import { Image, StatusBar, View } from 'react-native';
import { enableScreens } from 'react-native-screens';
import launchImage from '../../images/launch_image.png';
import { hideWelcome } from '../../platform/welcome';
import { Button } from '../controls/Button';
import { IconSvg } from '../controls/IconSvg';
import { Text } from '../controls/Text';
import { leaveSignIn } from '../enterSession';
import { Spinner } from '../frames/loadStates';
import { PageAboveKeyboard } from '../kit/AboveKeyboard';
import { NavigationService, navigator, type Params } from '../NavigationService';
import { isWeb } from '../PlatformFlags';
import { createStyles } from '../StyleFactory';
import { settings } from '../settings';
import { useStoreState } from '../store';
import { useTheme } from '../theme';
import { linking } from './linking';
import { paramsKey } from './params';
import { type PageEntry, type Pages, screenOf } from './registry';
import { useAddress } from './useAddress';

// Without this, the Tab key could reach hidden pages in browsers.
if (isWeb) enableScreens();

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();

export interface RouterProps {
  pages: Pages;
  /** The routes of the tab bar, in order. */
  tabs: Pages;
  Tabbar: ComponentType<BottomTabBarProps>;
}

const styles = createStyles({
  page: { flex: 1 },
  cover: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 9,
    backgroundColor: '#fff',
  },
  picture: { width: '100%', height: '100%' },
  back: { padding: 10 },
  title: { fontSize: 18, fontWeight: '600' },
} as const);

const Back = ({ canGoBack }: { canGoBack?: boolean }) =>
  canGoBack ? (
    <Button accessibilityLabel="返回" onPress={NavigationService.goBack} style={styles.back}>
      <IconSvg type="iconicBack" />
    </Button>
  ) : null;

interface OpenedRoute {
  route: { params?: object };
  children: ReactElement;
}

/** Recreates the page when its params change, because its state belongs to the previous ones. */
const recreateForParams = ({ route, children }: OpenedRoute) => (
  <PageAboveKeyboard key={paramsKey(route.params)}>{children}</PageAboveKeyboard>
);

function recordIdOf({ recordOf }: PageEntry) {
  if (!recordOf) return undefined;
  const idOf = typeof recordOf === 'string' ? (params: Params) => `${params[recordOf]}` : recordOf;
  return (route: { params?: object }) => {
    const params: Params = { ...route.params };
    // A clicked notification opens a page of its own.
    return `${idOf(params)} ${params.clicked}`;
  };
}

function Tabs({ tabs, Tabbar }: Pick<RouterProps, 'tabs' | 'Tabbar'>) {
  const { colors } = useTheme();
  return (
    <Tab.Navigator
      tabBar={props => <Tabbar {...props} />}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: colors.selected,
        tabBarInactiveTintColor: colors.unselected,
      }}
    >
      {Object.entries(tabs).map(([name, page]) => (
        <Tab.Screen key={name} name={name} component={screenOf(page)} />
      ))}
    </Tab.Navigator>
  );
}

/** The start state after all pages were closed. The address may still name another page. */
const firstPage = { routes: [{ name: 'MainTab' }] };

function Navigation({ pages, tabs, Tabbar }: RouterProps) {
  const { colors } = useTheme();
  const links = useMemo(() => linking(pages, tabs), [pages, tabs]);
  const closings = useStoreState(state => state.systemModel.closings);
  const address = useAddress(links, closings);
  return (
    <NavigationContainer
      key={closings}
      ref={navigator}
      linking={address.linking}
      initialState={closings ? firstPage : address.initialState}
      fallback={<Text>Loading...</Text>}
      documentTitle={{ formatter: options => options?.title || settings.appName }}
    >
      <Stack.Navigator
        screenLayout={({ children }) => <PageAboveKeyboard>{children}</PageAboveKeyboard>}
        screenOptions={{
          gestureEnabled: false,
          headerBackButtonDisplayMode: 'minimal',
          headerLeft: Back,
          headerShadowVisible: false,
          headerStyle: { backgroundColor: '#fff' },
          headerTitleAlign: 'center',
          headerTitleStyle: { ...styles.title, color: colors.mainText },
          contentStyle: { backgroundColor: '#F5F6F8' },
        }}
      >
        <Stack.Screen name="MainTab" options={{ headerShown: false }}>
          {() => <Tabs tabs={tabs} Tabbar={Tabbar} />}
        </Stack.Screen>
        {Object.entries(pages).map(([name, page]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={screenOf(page)}
            layout={page.recordOf ? undefined : recreateForParams}
            listeners={name === 'Login' ? { beforeRemove: leaveSignIn } : undefined}
            getId={recordIdOf(page)}
            options={{
              // A page with its own header shows its title there.
              title: page.title ?? (page.headerShown === false ? '' : name),
              headerShown: page.headerShown ?? true,
              ...page.options,
            }}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

const Splash = () => (
  <View style={styles.cover}>
    <Image source={launchImage} resizeMode="cover" style={styles.picture} onLoadEnd={hideWelcome} />
  </View>
);

/** Contains all pages. They are shown after the saved session was checked. */
export function Router(props: RouterProps) {
  const { preloading, splashVisible } = useStoreState(state => state.systemModel);
  // The first pages are rendered from an effect, so that they are visible before they send requests.
  const [ready, setReady] = useState(!preloading);
  useEffect(() => setReady(!preloading), [preloading]);
  // On a slow connection, the start picture may only load when it should already be gone.
  useEffect(() => {
    if (!splashVisible) hideWelcome();
  }, [splashVisible]);
  return (
    <View style={styles.page}>
      <StatusBar barStyle="dark-content" />
      {ready && <Navigation {...props} />}
      {!ready && !splashVisible && <Spinner />}
      {splashVisible && <Splash />}
    </View>
  );
}
