import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useBottomFill } from '../../core/kit/AboveSystemBar';

/** Stays at the bottom of a page, above the system bar. */
export const BottomBar = ({ children }: { children: ReactNode }) => (
  <View style={[s.bgColor('#fff'), s.bt(0.5), s.bdColor('#EEE'), useBottomFill()]}>
    <View style={[s.udr, s.uac, s.minh(56), s.plr(12), { gap: 8 }]}>{children}</View>
  </View>
);
