import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  Button,
  FocusAwareStatusBar,
  IconSvg,
  NavigationService,
  AtomicStyles as s,
} from '../../../ComponentLibrary';
import { useBottomFill } from '../../../core/kit/AboveSystemBar';
import { isIOS } from '../../../core/PlatformFlags';

interface Props {
  /** Called before the page goes back. */
  onLeave?: () => void;
  children: ReactNode;
}

/** Page for users who aren't signed in, with the maker's logo. */
export function LogoPage({ onLeave, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[s.uf1, s.bgColor('#fff'), useBottomFill()]}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
      <View style={[s.udr, s.uac, s.ujb, s.pr(20), isIOS && s.mt_(top)]}>
        <Button
          accessibilityLabel="返回"
          onPress={() => {
            onLeave?.();
            NavigationService.goBack();
          }}
          style={[s.w(48), s.h(44), s.pl(12), s.ujc]}
        >
          <IconSvg type="iconicBack" width={18} height={18} />
        </Button>
        <IconSvg type="iconvelmora" width={s.w(128).width} height={s.h(20).height} />
      </View>
      {children}
    </View>
  );
}
