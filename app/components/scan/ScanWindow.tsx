/*
 * Draws the overlay of the scanner: dimmed bands around a clear window with marked corners, a line
 * sweeping through it and a hint below. It takes no touches, so whatever lies beneath stays
 * usable. The numbers in `Line` depend on the window's height in `styles` and must change with it.
 */
import { useEffect, useRef } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { isWeb } from '../../core/PlatformFlags';

/**
 * Used for each direction, so going down and up takes 3 s. The native driver is left out on the
 * web.
 */
const sweep = { duration: 1500, easing: Easing.linear, useNativeDriver: !isWeb };

function Line() {
  // Kept in a ref so that renders don't restart the sweep. The line is 2 high, so at -2 it sits
  // just above the window.
  const moveAnim = useRef(new Animated.Value(-2)).current;
  useEffect(() => {
    // 254 is the window's height of 256 less the line's 2: the line stops at the lower edge.
    const moveDown = Animated.timing(moveAnim, { toValue: 254, ...sweep });
    const moveUp = Animated.timing(moveAnim, { toValue: -1, ...sweep });
    const loop = Animated.loop(Animated.sequence([moveDown, moveUp]));
    loop.start();
    // Returned, not called: React runs it on unmounting, or the loop would go on.
    return loop.stop;
  }, [moveAnim]);
  return <Animated.View style={[styles.line, { transform: [{ translateY: moveAnim }] }]} />;
}

const Corners = () =>
  [styles.topLeft, styles.topRight, styles.bottomLeft, styles.bottomRight].map((corner, index) => (
    <View key={index} style={[styles.corner, corner]} />
  ));

/** Dims everything around the window for the code. */
export const ScanWindow = ({ hint }: { hint: string }) => (
  <View style={StyleSheet.absoluteFill} pointerEvents="none">
    <View style={[styles.dark, styles.above]} />
    <View style={s.udr}>
      <View style={[styles.dark, s.uf1]} />
      <View style={styles.window}>
        <Line />
        <Corners />
      </View>
      <View style={[styles.dark, s.uf1]} />
    </View>
    <View style={[styles.dark, styles.below]}>
      <Text style={[s.mt(20), s.fSize(14), s.color('#fff'), s.utxc]}>{hint}</Text>
    </View>
  </View>
);

const edge = { borderColor: '#18D1BC' };

/**
 * On a screen 800 high, the bands take 250, 256 and 294. At 640, `below` keeps its 220 and `above`
 * shrinks to 164.
 */
const styles = StyleSheet.create({
  dark: { backgroundColor: 'rgba(0,0,0,0.5)' },
  // On a low screen the window moves up, so that the buttons below have enough space.
  above: { height: 250, flexShrink: 1 },
  below: { flexGrow: 1, minHeight: 220 },
  window: { width: 254, height: 256 },
  line: { width: 254, height: 2, borderRadius: 1, backgroundColor: '#18D1BC' },
  corner: { position: 'absolute', width: 20, height: 20, ...edge },
  topLeft: { top: 0, left: 0, borderTopWidth: 3, borderLeftWidth: 3 },
  topRight: { top: 0, right: 0, borderTopWidth: 3, borderRightWidth: 3 },
  bottomLeft: { bottom: 0, left: 0, borderBottomWidth: 3, borderLeftWidth: 3 },
  bottomRight: { bottom: 0, right: 0, borderBottomWidth: 3, borderRightWidth: 3 },
});
