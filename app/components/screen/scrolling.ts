import { createContext, useRef, useState } from 'react';

/** What long parts of a page need to know of whatever scrolls them. */
export interface Scrolling {
  /** Called after each scroll. */
  hearers: Set<() => void>;
  /** The measured heights of their parts, for rows that are removed while out of sight. */
  heights: Map<string, number>;
}

/** Undefined where nothing reports scrolling. */
export const ScrollingContext = createContext<Scrolling | undefined>(undefined);

/** Milliseconds after which a phone has measured everything. */
const settled = 200;

export function useScrolling() {
  const [hearers] = useState(() => new Set<() => void>());
  const [known] = useState(() => new Map<string, Scrolling>());
  const last = useRef<ReturnType<typeof setTimeout>>(undefined);
  const tell = () => {
    for (const hear of hearers) hear();
  };
  return {
    onScroll() {
      tell();
      clearTimeout(last.current);
      last.current = setTimeout(tell, settled);
    },
    /** For the page itself, or for the row with this key. */
    of(key = '') {
      const scrolling = known.get(key) ?? { hearers, heights: new Map() };
      known.set(key, scrolling);
      return scrolling;
    },
  };
}
