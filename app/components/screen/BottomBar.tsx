import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../../core/AtomicStyles';

/** Stays at the bottom of a page, clear of the phone's own bar. */
export const BottomBar = ({ children }: { children: ReactNode }) => (
  <View
    style={[
      s.udr,
      s.uac,
      s.minh(56),
      s.plr(12),
      s.pb_(useSafeAreaInsets().bottom),
      s.bgColor('#fff'),
      s.bt(0.5),
      s.bdColor('#EEE'),
      { gap: 8 },
    ]}
  >
    {children}
  </View>
);
