import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, useMemo } from 'react';
import { Image, StatusBar, View } from 'react-native';
import launchImage from '../../images/launch_image.png';
import { hideWelcome } from '../../platform/welcome';
import { AtomicStyles as s } from '../AtomicStyles';
import { Button } from '../controls/Button';
import { IconSvg } from '../controls/IconSvg';
import { Text } from '../controls/Text';
import { Spinner } from '../frames/parts';
import { NavigationService, navigator, type Params } from '../NavigationService';
import { useStoreState } from '../store';
import { useTheme } from '../theme';
import { linking } from './linking';
import { type Pages, screenOf } from './registry';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();

export interface RouterProps {
  pages: Pages;
  /** The routes of the tab bar, in its order. */
  tabs: Pages;
  Tabbar: ComponentType<BottomTabBarProps>;
}

const Back = ({ canGoBack }: { canGoBack?: boolean }) =>
  canGoBack ? (
    <Button accessibilityLabel="返回" onPress={NavigationService.goBack} style={s.pa(10)}>
      <IconSvg type="iconicBack" />
    </Button>
  ) : null;

function Navigation({ pages, tabs, Tabbar }: RouterProps) {
  const { colors } = useTheme();
  const links = useMemo(() => linking(pages, tabs), [pages, tabs]);
  const MainTab = useMemo(
    () => () => (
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
    ),
    [tabs, Tabbar, colors],
  );

  return (
    <NavigationContainer ref={navigator} linking={links} fallback={<Text>Loading...</Text>}>
      <Stack.Navigator
        screenOptions={{
          gestureEnabled: false,
          headerBackButtonDisplayMode: 'minimal',
          headerLeft: Back,
          headerShadowVisible: false,
          headerStyle: { backgroundColor: '#fff' },
          headerTitleAlign: 'center',
          headerTitleStyle: { color: colors.mainText },
          contentStyle: { backgroundColor: '#F5F6F8' },
        }}
      >
        <Stack.Screen name="MainTab" component={MainTab} options={{ headerShown: false }} />
        {Object.entries(pages).map(([name, page]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={screenOf(page)}
            getId={page.recordOf && (({ params }) => page.recordOf?.((params ?? {}) as Params))}
            options={{
              title: page.title ?? name,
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
  <View
    style={[s.upa, s.top(0), s.left(0), s.right(0), s.bottom(0), s.zindex(9), s.bgColor('#fff')]}
  >
    <Image
      source={launchImage}
      resizeMode="cover"
      style={[s.w100, s.h100]}
      onLoadEnd={hideWelcome}
    />
  </View>
);

/** Holds every page; shows none until the kept session has been checked. */
export function Router(props: RouterProps) {
  const { preloading, splashVisible } = useStoreState(state => state.systemModel);
  return (
    <View style={s.uf1}>
      <StatusBar barStyle="dark-content" />
      {!preloading && <Navigation {...props} />}
      {preloading && !splashVisible && <Spinner />}
      {splashVisible && <Splash />}
    </View>
  );
}
