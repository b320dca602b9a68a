import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { useCovered } from './overPages';

/** What popups stand over: as long as one is open, a screen reader finds nothing here. */
export const Behind = ({ children }: { children: ReactNode }) => (
  // Always a view of its own: the system would otherwise build the pages anew for it.
  <View collapsable={false} aria-hidden={useCovered()} style={s.uf1}>
    {children}
  </View>
);
