import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  Button,
  FocusAwareStatusBar,
  IconSvg,
  KeyboardScroll,
  NavigationService,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { settings } from '../../../core/settings';
import { pauseSessionRenewal } from './login';
import { Shopfront } from './Shopfront';

interface Props {
  /** Height of the banner, in points of the design. */
  height: number;
  /** Stops the page from scrolling while a list inside it scrolls. */
  scrollDisabled?: boolean;
  children: ReactNode;
}

const Banner = ({ height, low }: { height: number; low: boolean }) => (
  <LinearGradient
    colors={['#0FC0B4', '#00A09D']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 1 }}
    style={[s.h(low ? 84 : height), s.uof]}
  >
    <View
      style={[
        s.upa,
        s.w(260),
        s.h(260),
        s.top(-110),
        s.right(-70),
        s.radiusA(130),
        s.bgColor('#FFFFFF12'),
      ]}
    />
    {!low && (
      <>
        <View style={[s.upa, s.left(24), s.bottom(height - 130)]}>
          <Text style={[s.fSize(24), s.lh(32), s.fWeight('600'), s.color('#fff')]}>
            {settings.appName}
          </Text>
          <Text style={[s.mt(4), s.fSize(13), s.color('#FFFFFFCC')]}>进货 · 销售 · 服务</Text>
        </View>
        <Shopfront width={s.w(196).width} style={[s.upa, s.right(20), s.bottom(32)]} />
      </>
    )}
  </LinearGradient>
);

/** Frame of the sign-in pages. Its banner shrinks when the keyboard is open. */
export function SignInPage({ height, scrollDisabled, children }: Props) {
  const { top } = useSafeAreaInsets();
  const [availableHeight, setAvailableHeight] = useState(s.winh);
  useEffect(() => {
    pauseSessionRenewal();
  }, []);
  return (
    <View style={[s.uf1, s.bgColor('#fff')]}>
      <FocusAwareStatusBar translucent barStyle="light-content" backgroundColor="transparent" />
      <KeyboardScroll
        onLayout={({ nativeEvent }) => setAvailableHeight(nativeEvent.layout.height)}
        scrollEnabled={!scrollDisabled}
        bounces={false}
        style={s.bgColor('#fff')}
        contentContainerStyle={{ flexGrow: 1 }}
      >
        <Banner height={height} low={availableHeight < s.h(560).height} />
        <View
          style={[
            s.uf1,
            s.mt(-20),
            s.pt(24),
            s.plr(24),
            s.pb(16),
            s.radiusTL(20),
            s.radiusTR(20),
            s.bgColor('#fff'),
          ]}
        >
          {children}
        </View>
      </KeyboardScroll>
      <Button
        accessibilityLabel="返回"
        onPress={NavigationService.goBack}
        style={[s.upa, s.top_(top + 4), s.left(9), s.w(40), s.h(40), s.uac, s.ujc]}
      >
        <IconSvg type="new_go_back_no_background_icon_white" width={18} height={18} />
      </Button>
    </View>
  );
}
