import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, useContext, useEffect, useRef } from 'react';
import { useLatest } from '../../core/frames/useLatest';
import { isInFront } from '../../core/inFront';
import { AroundPopup, isPopupOpen } from '../../core/kit/popups';
import { NotSent } from '../../core/request/answers';
import { ShownError } from '../../core/ShownError';
import { isOffline } from '../../platform/network';

export const noUploads = () => ({
  /** The number of uploaders with running uploads, and of answers that a form has to wait for. */
  running: 0,
  /** The number of failed uploads so far. */
  refused: 0,
  /** The number of presses so far that had to wait for uploads. */
  presses: 0,
  /** Called when `running` is 0 again, or without a network. */
  waiting: [] as (() => void)[],
});

export function resumeWaiting({ waiting }: ReturnType<typeof noUploads>) {
  for (const resume of waiting.splice(0)) resume();
}

/** The uploads of one page. Popups are outside of their pages, and share the default value. */
export const Uploads = createContext(noUploads());

/** While `busy` is true, everything that waits for the page's uploads waits for this, too. */
export function useCountAsUpload(busy: boolean) {
  const page = useContext(Uploads);
  useEffect(() => {
    if (!busy) return;
    page.running++;
    return () => {
      if (!--page.running) resumeWaiting(page);
    };
  }, [busy, page]);
}

/**
 * Returns a function that waits for the page's uploads and then calls the latest `run`. It doesn't if an upload
 * has failed, if there is no network, or if the user has opened something else meanwhile: then the user decides
 * again. After another press that waits, only that one counts: "取消" also stops a waiting "提交".
 */
export function useAfterUploads(run?: () => unknown) {
  const uploads = useContext(Uploads);
  const page = useContext(NavigationRouteContext)?.key;
  const popup = useContext(AroundPopup);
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
    const press = ++uploads.presses;
    // The press before ends at once, so that its button can be pressed again.
    resumeWaiting(uploads);
    if (!isOffline()) await new Promise<void>(resolve => uploads.waiting.push(resolve));
    if (isOffline()) throw new NotSent();
    const isElsewhere = isUnmounted.current || !isInFront(page) || isPopupOpen(popup);
    if (isElsewhere || uploads.refused > refused || uploads.presses > press)
      throw new ShownError('', 'silent');
    return latest.current?.();
  }
  return () => (uploads.running ? wait() : run?.());
}
