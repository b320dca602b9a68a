import LocaleProvider from '@ant-design/react-native/lib/locale-provider';
import zhCN from '@ant-design/react-native/lib/locale-provider/zh_CN';
import Portal from '@ant-design/react-native/lib/portal';
import { ThemeProvider } from '@ant-design/react-native/lib/style';
import type { ReactNode } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../AtomicStyles';
import { DialogHost } from '../popups/open';
import { Column } from './Column';

const teal = '#00AAA6';
const theme = {
  brand_primary: teal,
  brand_primary_tap: '#009894',
  color_link: teal,
  primary_button_fill: teal,
  primary_button_fill_tap: '#009894',
  ghost_button_color: teal,
};

/** What toasts and popups need around the app: they are drawn in it, over its children. */
export const Provider = ({ children }: { children: ReactNode }) => (
  <Column>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <LocaleProvider locale={zhCN}>
        <ThemeProvider value={theme}>
          <Portal.Host style={s.uf1}>
            {children}
            <DialogHost />
          </Portal.Host>
        </ThemeProvider>
      </LocaleProvider>
    </SafeAreaProvider>
  </Column>
);
