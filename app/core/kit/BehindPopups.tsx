import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { useCovered } from './popups';

/** The part of the app below the popups: while one is open, screen readers skip it. */
export const BehindPopups = ({ children }: { children: ReactNode }) => (
  // Always a view of its own: the system would otherwise build the pages anew for it.
  <View collapsable={false} aria-hidden={useCovered()} style={s.uf1}>
    {children}
  </View>
);
