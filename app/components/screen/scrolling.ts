import { createContext, useRef, useState } from 'react';

/** What long parts of a page need to know of whatever scrolls them. */
export interface Scrolling {
  /** Told whenever it has moved. */
  hearers: Set<() => void>;
  /** How high their parts were drawn: rows of a list go, and come back as high as they were. */
  heights: Map<string, number>;
}

/** Nothing where nobody tells of it. */
export const ScrollingContext = createContext<Scrolling | undefined>(undefined);

/** By then a phone can tell where everything stands. */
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
