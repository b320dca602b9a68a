import { createContext, type ReactNode, use, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../AtomicStyles';

/** The height that is kept free below the content. */
const BarHeight = createContext(0);

export function AboveSystemBar({ children }: { children: ReactNode }) {
  const insets = use(SafeAreaInsetsContext);
  const innerInsets = useMemo(() => insets && { ...insets, bottom: 0 }, [insets]);
  const barHeight = insets?.bottom ?? 0;
  return (
    <BarHeight value={barHeight}>
      <SafeAreaInsetsContext value={innerInsets}>{children}</SafeAreaInsetsContext>
      <View pointerEvents="none" style={s.h_(barHeight)} />
    </BarHeight>
  );
}

/** Styles for the lowest element of the screen, so that its background continues behind the system bar. */
export function useBottomFill() {
  const barHeight = use(BarHeight);
  return [s.mb_(-barHeight), s.pb_(barHeight)];
}

/**
 * The same for a scroll view: `fillStyle` extends it behind the system bar, and `endStyle` adds as much
 * space at the end of its content.
 */
export function useScrollBottomFill(content?: StyleProp<ViewStyle>) {
  const barHeight = use(BarHeight);
  const { paddingBottom = 0 } = StyleSheet.flatten(content) ?? {};
  return {
    fillStyle: s.mb_(-barHeight),
    endStyle: s.pb_(Number(paddingBottom) + barHeight),
    barHeight,
  };
}
