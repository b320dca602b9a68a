import { type ReactNode, useEffect, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';

interface Layer {
  key: number;
  drawn: ReactNode;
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

/** What stands over the pages, the newest uppermost. Added before the app is drawn, it waits. */
export const layers = {
  add(drawn: ReactNode): number {
    made += 1;
    show([...shown, { key: made, drawn }]);
    return made;
  },
  change: (key: number, drawn: ReactNode) =>
    show(shown.map(layer => (layer.key === key ? { key, drawn } : layer))),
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

/** Belongs to the page that draws it, and stands over all of them. */
export function Over({ children }: { children: ReactNode }) {
  const key = useRef(0);
  useLayoutEffect(() => {
    key.current = layers.add(children);
    return () => layers.remove(key.current);
  }, []);
  useLayoutEffect(() => {
    layers.change(key.current, children);
  }, [children]);
  return null;
}
