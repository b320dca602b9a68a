import type { ReactNode } from 'react';
import { View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../AtomicStyles';
import { Column } from './Column';
import { LayerHost } from './layers';

/** What toasts and popups need around the app: they are drawn in it, over its children. */
export const Provider = ({ children }: { children: ReactNode }) => (
  <Column>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <View style={[s.uf1, s.uof]}>
        {children}
        <LayerHost />
      </View>
    </SafeAreaProvider>
  </Column>
);
