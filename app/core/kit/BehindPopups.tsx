import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { useCovered } from './popups';

/** The part of the app below all popups. Screen readers skip it while a popup is open. */
export const BehindPopups = ({ children }: { children: ReactNode }) => (
  // If the system could collapse this view, it would recreate all pages whenever a popup opens.
  <View collapsable={false} aria-hidden={useCovered()} style={s.uf1}>
    {children}
  </View>
);
