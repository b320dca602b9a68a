import { createContext, type ReactNode, use, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../AtomicStyles';

/** How much room is kept free below the content. */
const Below = createContext(0);

/** Keeps its children above the system's bar at the lower edge of the screen. */
export function AboveSystemBar({ children }: { children: ReactNode }) {
  const insets = use(SafeAreaInsetsContext);
  const free = useMemo(() => insets && { ...insets, bottom: 0 }, [insets]);
  const below = insets?.bottom ?? 0;
  return (
    <Below value={below}>
      <SafeAreaInsetsContext value={free}>{children}</SafeAreaInsetsContext>
      <View pointerEvents="none" style={s.h_(below)} />
    </Below>
  );
}

/** Styles for the lowest element: its background goes on behind the system's bar. */
export function useBottomFill() {
  const below = use(Below);
  return [s.mb_(-below), s.pb_(below)];
}

/**
 * For what scrolls: it goes on behind the system's bar, or behind what is below it, and has as
 * much more room at its end.
 */
export function useScrollBottomFill(content?: StyleProp<ViewStyle>) {
  const below = use(Below);
  const { paddingBottom = 0 } = StyleSheet.flatten(content) ?? {};
  return {
    fillStyle: s.mb_(-below),
    endStyle: s.pb_(Number(paddingBottom) + below),
    barHeight: below,
  };
}
