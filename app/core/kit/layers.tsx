import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import {
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useSyncExternalStore,
} from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { useInFront } from '../inFront';
import { isWeb } from '../PlatformFlags';

/** The order of the layers: popups and covering spinners by their age, then messages. */
const heights = { popup: 0, cover: 0, message: 1 };

interface Layer {
  key: number;
  drawn: ReactNode;
  height: number;
}

let made = 0;
let shown: Layer[] = [];
const watchers = new Set<() => void>();

function show(next: Layer[]) {
  shown = next;
  for (const changed of watchers) changed();
}

function watch(changed: () => void) {
  watchers.add(changed);
  return () => watchers.delete(changed);
}

/** All that is drawn over the pages; the newest is uppermost, but for messages. */
export const layers = {
  add(drawn: ReactNode, kind: keyof typeof heights = 'popup'): number {
    // Before the popup comes: a field of its own may take the keyboard at once.
    if (kind === 'popup' && !isWeb) Keyboard.dismiss();
    made += 1;
    const layer = { key: made, drawn, height: heights[kind] };
    show([...shown, layer].sort((one, other) => one.height - other.height));
    return layer.key;
  },
  change: (key: number, drawn: ReactNode) =>
    show(shown.map(layer => (layer.key === key ? { ...layer, drawn } : layer))),
  remove: (key: number) => show(shown.filter(layer => layer.key !== key)),
};

export function LayerHost() {
  useEffect(() => () => show([]), []);
  return useSyncExternalStore(watch, () => shown).map(({ key, drawn }, place) => (
    <View
      key={key}
      pointerEvents="box-none"
      style={[StyleSheet.absoluteFill, s.zindex(1000 + place)]}
    >
      {drawn}
    </View>
  ));
}

/** Hidden while another page is above its own; what was typed into it stays. */
export function VisibleWithPage({ children }: { children: ReactNode }) {
  const display = useInFront() ? 'flex' : 'none';
  return (
    <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, { display }]}>
      {children}
    </View>
  );
}

/** Draws its children above all pages; they belong to the page that draws them. */
export function AbovePages({ children }: { children: ReactNode }) {
  // It is drawn outside the page, but needs the page's navigation.
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const drawn = (
    <NavigationContext value={navigation}>
      <NavigationRouteContext value={route}>
        <VisibleWithPage>{children}</VisibleWithPage>
      </NavigationRouteContext>
    </NavigationContext>
  );
  const key = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is laid over the page once, and changed below
  useLayoutEffect(() => {
    key.current = layers.add(drawn);
    return () => layers.remove(key.current);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is drawn is made of these
  useLayoutEffect(() => {
    layers.change(key.current, drawn);
  }, [children, navigation, route]);
  return null;
}
