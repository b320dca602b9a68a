import { useMemo, useRef } from 'react';
import { Animated, View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { useAnswer } from '../../core/frames/useAnswer';
import { NavigationService } from '../../core/NavigationService';
import { isWeb } from '../../core/PlatformFlags';
import { palette } from '../../core/palette';
import { type ServerMenuItem, session, useStoreState } from '../../core/store';
import { MenuIcon } from './MenuIcon';
import { openServerMenuItem } from './menu';
import { Thumb } from './Thumb';

/** The number of entries that fit on the screen. */
const visibleCount = 5;
const entryWidth = s.w(80).width as number;

const loadMenus = (): Promise<ServerMenuItem[]> =>
  ask(api.custMenuVisit_homePageMenuListnd_GET, { clientPlatform: 'APP' });

function open(item: ServerMenuItem) {
  if (!session().ssoLoginToken) return NavigationService.open('Login');
  return openServerMenuItem(item, { academy: 'strip' });
}

/** A row of menu entries at the top of the home tab. */
export function NavigatRegNew() {
  const accountName = useStoreState(({ userModel }) => userModel.account?.account ?? 'nobody');
  const { value: items = [] } = useAnswer(accountName, loadMenus, {
    reloadOnShow: true,
    cacheKey: 'homeMenus',
  });
  const scrollX = useRef(new Animated.Value(0)).current;
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { x: scrollX } } }], {
        useNativeDriver: !isWeb,
      }),
    [scrollX],
  );
  const hiddenCount = items.length - visibleCount;
  if (!items.length) return null;
  return (
    <View style={[s.pt(14), s.pb(hiddenCount > 0 ? 4 : 12)]}>
      <Animated.ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={[s.plr(11), { gap: s.w(13).width as number }]}
      >
        {items.map(item => (
          <Button key={item.id} onPress={() => open(item)} style={[s.w(60), s.uac]}>
            <MenuIcon {...item} size={44} />
            <Text
              numberOfLines={2}
              style={[s.mt(6), s.fSize(12), s.lh(17), s.color(palette.ink), s.utxc]}
            >
              {item.sourceName}
            </Text>
          </Button>
        ))}
      </Animated.ScrollView>
      {hiddenCount > 0 && (
        <Thumb
          style={[s.mt(10), s.uSelfCenter]}
          position={scrollX.interpolate({
            inputRange: [0, entryWidth * hiddenCount],
            outputRange: [0, 1],
            extrapolate: 'clamp',
          })}
        />
      )}
    </View>
  );
}
