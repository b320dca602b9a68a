import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { type ImageRequireSource, View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { TabBarItem } from '../../api/records/menus';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { useBottomFill } from '../../core/kit/AboveSystemBar';
import { NavigationService } from '../../core/NavigationService';
import { settings } from '../../core/settings';
import { useStoreActions, useStoreState } from '../../core/store';
import { wechat } from '../../platform/wechat';
import { openMallProgram } from '../mall/openMallProgram';
import { type ShownSlot, shownSlots } from './tabSlots';

/**
 * Updates the cart's count whenever the tabs are shown again, because other pages may change the
 * cart.
 */
function useFreshCartCount() {
  const isSignedIn = useStoreState(state => !!state.userModel.ssoLoginToken);
  const getCartNum = useStoreActions(actions => actions.userModel.getCartNum);
  useFocusEffect(
    useCallback(() => {
      if (isSignedIn) getCartNum().catch(() => {});
    }, [isSignedIn, getCartNum]),
  );
}

function Slot({ route, name, selected, picture, colour, icon }: ShownSlot) {
  const size = picture ? 50 : 24;
  return (
    <Button
      accessibilityRole="tab"
      accessibilityLabel={name}
      aria-selected={selected}
      onPress={() => (route ? NavigationService.jumpTo(route) : openMallProgram())}
      style={[s.uf1, s.h(54), s.uac, s.ujc]}
    >
      <Image
        key={icon.uri}
        source={icon.uri ? { uri: icon.uri } : icon.builtIn}
        defaultSource={icon.placeholder as ImageRequireSource}
        errSource={icon.builtIn}
        style={[s.w(size), s.h(size)]}
      />
      {!picture && (
        <Text
          numberOfLines={1}
          style={[s.mt(3), s.fSize(11), s.color(colour), s.fWeight(selected ? '500' : '400')]}
        >
          {name}
        </Text>
      )}
    </Button>
  );
}

/** The tab bar, with the main pages and the online mall. */
export function Tabbar({ state }: Pick<BottomTabBarProps, 'state'>) {
  const account = useStoreState(({ userModel }) => userModel.account);
  const [configured, setConfigured] = useState<TabBarItem[]>();
  useFreshCartCount();

  useEffect(() => {
    wechat.register(settings.wechatApp, settings.wechatLink).catch(() => {});
    const fields = { platform: 'APP' };
    ask(api.footerNavigationConfig_findByPlatformnd_GET, fields, { ok: [0] }).then(
      setConfigured,
      () => {},
    );
  }, []);

  return (
    <View
      accessibilityRole="tablist"
      style={[s.udr, useBottomFill(), s.bgColor('#fff'), s.bt(0.5), s.bdColor('#EEEEEE')]}
    >
      {shownSlots(account, state.index, configured).map(slot => (
        <Slot key={slot.route ?? 'mall'} {...slot} />
      ))}
    </View>
  );
}
