import { createContext, useContext, useEffect, useRef } from 'react';
import { useLatest } from '../../core/frames/useLatest';
import { ShownError } from '../../core/ShownError';

export const noUploads = () => ({
  /** The number of uploaders with running uploads, and of answers that a form has to wait for. */
  running: 0,
  /** The number of failed uploads so far. */
  refused: 0,
  /** Called when `running` is 0 again. */
  waiting: [] as (() => void)[],
});

/** The uploads of one page. Popups are outside of their pages, and share the default value. */
export const Uploads = createContext(noUploads());

/** While `busy` is true, everything that waits for the page's uploads waits for this, too. */
export function useCountAsUpload(busy: boolean) {
  const page = useContext(Uploads);
  useEffect(() => {
    if (!busy) return;
    page.running++;
    return () => {
      if (!--page.running) for (const resume of page.waiting.splice(0)) resume();
    };
  }, [busy, page]);
}

/**
 * Returns a function that waits for the page's uploads and then calls the latest `run`. After a failed upload it
 * doesn't: the user has seen the message, and decides again.
 */
export function useAfterUploads(run?: () => unknown) {
  const uploads = useContext(Uploads);
  const latest = useLatest(run);
  const isUnmounted = useRef(false);
  useEffect(() => {
    isUnmounted.current = false;
    return () => {
      isUnmounted.current = true;
    };
  }, []);

  async function wait() {
    const { refused } = uploads;
    await new Promise<void>(resolve => uploads.waiting.push(resolve));
    if (isUnmounted.current || uploads.refused > refused) throw new ShownError('', 'silent');
    return latest.current?.();
  }
  return () => (uploads.running ? wait() : run?.());
}
