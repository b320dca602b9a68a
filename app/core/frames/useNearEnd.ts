import { useRef } from 'react';
import { useOnChange } from './useOnChange';

/** Milliseconds until new rows are rendered and measured. Old phones take longer. */
const renderTimes = [200, 1000, 4000];

/**
 * Loads more rows whenever less than half a window of them is left. The event of React Native needs
 * scrolling, so it never comes if the first rows don't fill the window.
 */
export function useNearEnd(rows: unknown[], loadMore: () => void) {
  const measurements = useRef({ rows, lastRendered: 0, window: 0, content: 0, offset: 0 }).current;
  if (measurements.rows !== rows) Object.assign(measurements, { rows, lastRendered: 0 });

  function update(changes?: Partial<typeof measurements>) {
    const { lastRendered, window, content, offset } = Object.assign(measurements, changes);
    // Rows are rendered a few at a time. How much is left is only known after the last one.
    if (lastRendered >= rows.length - 1 && content - offset - window < window / 2) loadMore();
  }

  useOnChange([rows], () => {
    // New rows that are as high as the old ones cause no layout event.
    const timers = renderTimes.map(time => setTimeout(update, time));
    return () => timers.forEach(clearTimeout);
  });
  return { measurements, update };
}
