import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { palette } from '../palette';

/** Pages are designed for phones. A wide browser window shows them in its middle. */
export const Column = ({ children }: { children: ReactNode }) => (
  <View style={[s.uf1, s.uac, s.bgColor(palette.line)]}>
    <View style={[s.uf1, s.w100, s.maxw(375), s.uof]}>{children}</View>
  </View>
);
