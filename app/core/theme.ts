import { useSyncExternalStore } from 'react';
import { DeviceEventEmitter, type ViewStyle } from 'react-native';
import { AppStorage } from './AppStorage';
import { palette } from './palette';

const btn: ViewStyle = {
  height: 50,
  borderWidth: 1,
  backgroundColor: '#fff',
  borderColor: '#cccccc',
  borderRadius: 6,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
};

export const DefaultTheme = {
  wing: 12,
  gray: false,
  colors: {
    primary: palette.accent,
    background: '#fff',
    card: '#fff',
    mainText: palette.ink,
    secondaryText: '#cccccc',
    border: '#cccccc',
    selected: palette.accent,
    unselected: '#AAAAAA',
  },
  btn,
};

export type Theme = typeof DefaultTheme;

export const DarkTheme: Theme = {
  wing: 12,
  gray: false,
  colors: {
    primary: palette.accent,
    background: '#000000',
    card: '#333333',
    mainText: '#e6e6e6',
    secondaryText: '#333333',
    border: '#333333',
    selected: '#000000',
    unselected: '#aaaaaa',
  },
  btn: { ...btn, backgroundColor: '#000' },
};

export const ThemeNames = { default: 'default', dark: 'dark' } as const;
export const StoreThemeKey = 'AppThemeName';
export const EEThemeChange = 'EESetTheme';

type ThemeName = keyof typeof ThemeNames;

let current: ThemeName | undefined;

export const getTheme = (): Theme => (current === ThemeNames.dark ? DarkTheme : DefaultTheme);

export function setThemeName(name: ThemeName) {
  current = name;
}

/** Saves the theme, and updates all components that use it. */
export async function setTheme(name: ThemeName) {
  const hasChanged = name !== current;
  setThemeName(name);
  await AppStorage.setStore(StoreThemeKey, name);
  if (hasChanged) DeviceEventEmitter.emit(EEThemeChange, name);
}

function watch(callback: () => void) {
  const subscription = DeviceEventEmitter.addListener(EEThemeChange, callback);
  return () => subscription.remove();
}

export const useTheme = (): Theme => useSyncExternalStore(watch, getTheme);
