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

/** Messages are above popups and covers, which are ordered by age. */
const levels = { popup: 0, cover: 0, message: 1 };

interface Layer {
  key: number;
  element: ReactNode;
  level: number;
}

let lastKey = 0;
let currentLayers: Layer[] = [];
const watchers = new Set<() => void>();

function show(next: Layer[]) {
  currentLayers = next;
  for (const callback of watchers) callback();
}

function watch(callback: () => void) {
  watchers.add(callback);
  return () => watchers.delete(callback);
}

/** Everything above the pages. The newest layer is on top, but below messages. */
export const layers = {
  add(element: ReactNode, kind: keyof typeof levels = 'popup'): number {
    // Before the popup is rendered, because a field in it may open the keyboard at once.
    if (kind === 'popup' && !isWeb) Keyboard.dismiss();
    lastKey += 1;
    const layer = { key: lastKey, element, level: levels[kind] };
    show([...currentLayers, layer].sort((one, other) => one.level - other.level));
    return layer.key;
  },
  change: (key: number, element: ReactNode) =>
    show(currentLayers.map(layer => (layer.key === key ? { ...layer, element } : layer))),
  remove: (key: number) => show(currentLayers.filter(layer => layer.key !== key)),
};

export function LayerHost() {
  useEffect(() => () => show([]), []);
  return useSyncExternalStore(watch, () => currentLayers).map(({ key, element }, index) => (
    <View
      key={key}
      pointerEvents="box-none"
      style={[StyleSheet.absoluteFill, s.zindex(1000 + index)]}
    >
      {element}
    </View>
  ));
}

/** Hides its children while another page is above their page. They keep their state. */
export function VisibleWithPage({ children }: { children: ReactNode }) {
  const display = useInFront() ? 'flex' : 'none';
  return (
    <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, { display }]}>
      {children}
    </View>
  );
}

/** Renders its children above all pages. They still belong to the page that renders them. */
export function AbovePages({ children }: { children: ReactNode }) {
  // The layer is outside of the page, but needs its navigation.
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const element = (
    <NavigationContext value={navigation}>
      <NavigationRouteContext value={route}>
        <VisibleWithPage>{children}</VisibleWithPage>
      </NavigationRouteContext>
    </NavigationContext>
  );
  const key = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the layer is added once, and updated below
  useLayoutEffect(() => {
    key.current = layers.add(element);
    return () => layers.remove(key.current);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `element` only depends on these values
  useLayoutEffect(() => {
    layers.change(key.current, element);
  }, [children, navigation, route]);
  return null;
}
