import { createContext, useContext, useEffect, useRef } from 'react';
import { useCurrent } from '../../core/frames/useCurrent';
import { ShownError } from '../../core/ShownError';

export const noUploads = () => ({
  /** Uploaders with files on their way, and answers that a form must not be sent without. */
  running: 0,
  /** Files that did not arrive, ever since. */
  refused: 0,
  /** Goes on when nothing runs any more. */
  waiting: [] as (() => void)[],
});

/** The uploads of one page. Popups stand outside their pages, and share these first ones. */
export const Uploads = createContext(noUploads());

/** As long as it lasts, whatever waits for the page's uploads waits for this, too. */
export function useUnderWay(busy: boolean) {
  const page = useContext(Uploads);
  useEffect(() => {
    if (!busy) return;
    page.running++;
    return () => {
      if (!--page.running) for (const goOn of page.waiting.splice(0)) goOn();
    };
  }, [busy, page]);
}

/**
 * An action that waits for the uploads of its page, and then runs with all that has come of them.
 * A file that did not arrive stops it: the user has been told, and decides anew.
 */
export function useAfterUploads(run?: () => unknown) {
  const uploads = useContext(Uploads);
  const now = useCurrent(run);
  const left = useRef(false);
  useEffect(() => {
    left.current = false;
    return () => {
      left.current = true;
    };
  }, []);

  async function wait() {
    const { refused } = uploads;
    await new Promise<void>(done => uploads.waiting.push(done));
    if (left.current || uploads.refused > refused) throw new ShownError('', 'silent');
    return now.current?.();
  }
  return () => (uploads.running ? wait() : run?.());
}
