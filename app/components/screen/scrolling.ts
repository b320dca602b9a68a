import { createContext, useRef, useState } from 'react';

/** What long lists in a page need to know about its scrolling. */
export interface Scrolling {
  /** Called after each scroll. */
  listeners: Set<() => void>;
  /** The measured heights of their groups. They outlive rows that are removed while out of sight. */
  heights: Map<string, number>;
}

/** Undefined where nothing reports scrolling. */
export const ScrollingContext = createContext<Scrolling | undefined>(undefined);

/** Milliseconds after which a phone has measured everything. */
const measuringTime = 200;

export function useScrolling() {
  const [listeners] = useState(() => new Set<() => void>());
  const [byKey] = useState(() => new Map<string, Scrolling>());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const notify = () => {
    for (const listener of listeners) listener();
  };
  return {
    onScroll() {
      notify();
      clearTimeout(timer.current);
      timer.current = setTimeout(notify, measuringTime);
    },
    /** For the page itself, or for the row with this key. */
    of(key = '') {
      const scrolling = byKey.get(key) ?? { listeners, heights: new Map() };
      byKey.set(key, scrolling);
      return scrolling;
    },
  };
}
