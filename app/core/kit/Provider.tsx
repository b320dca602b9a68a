import { SafeAreaProviderCompat } from '@react-navigation/elements';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../AtomicStyles';
import { BehindPopups } from './BehindPopups';
import { Column } from './Column';
import { LayerHost } from './layers';
import { SecondTap } from './SecondTap';
import { tapObserver } from './tapObserver';

/** Wraps the app. Toasts and popups are rendered in it, above its children. */
export const Provider = ({ children }: { children: ReactNode }) => (
  <Column>
    {/* With estimated sizes, browsers can render before they have measured the window. */}
    <SafeAreaProvider initialMetrics={SafeAreaProviderCompat.initialMetrics}>
      <View style={[s.uf1, s.uof]} {...tapObserver}>
        <BehindPopups>{children}</BehindPopups>
        <LayerHost />
        <SecondTap />
      </View>
    </SafeAreaProvider>
  </Column>
);
