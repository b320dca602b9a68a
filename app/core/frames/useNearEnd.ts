import { useRef } from 'react';
import { useOnChange } from './useOnChange';

/** Milliseconds until new rows are drawn and measured. */
const settled = 200;

/**
 * Asks for more rows whenever less than half a window of them is left below. The platform's own
 * event comes with scrolling, and never where the first rows don't fill the window.
 */
export function useNearEnd(rows: unknown[], more: () => void) {
  const seen = useRef({ rows, drawn: 0, window: 0, content: 0, offset: 0 }).current;
  if (seen.rows !== rows) Object.assign(seen, { rows, drawn: 0 });

  function look(changes?: Partial<typeof seen>) {
    const { drawn, window, content, offset } = Object.assign(seen, changes);
    // Rows are drawn a few at a time: how much is left is known once the last one is drawn.
    if (drawn >= rows.length - 1 && content - offset - window < window / 2) more();
  }

  useOnChange([rows], () => {
    // New rows that are as high as the old ones cause no layout event.
    const timer = setTimeout(look, settled);
    return () => clearTimeout(timer);
  });
  return { seen, look };
}
