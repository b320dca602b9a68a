import { useRef } from 'react';
import { whileBusy } from '../kit/whileBusy';
import { outcome, UnknownResult } from '../outcome';
import { BackendRefusal } from '../request';
import type { Reply } from './open';

export interface Accepting<T> {
  /** Looks up what was entered: the popup stays open, with it, until this succeeds. */
  accept?: (value: T) => Promise<unknown>;
  /**
   * Changes something. After a refusal the popup stays open; if the user then closes it, the caller gets
   * a refusal without a message. Without an answer it closes, and the caller gets an `UnknownResult`.
   */
  send?: (value: T) => Promise<unknown>;
}

/** Answers a popup with what was entered. It can't be changed or closed while that is on its way. */
export function useAccept<T>(answer: Reply<T>, { accept, send }: Accepting<T>) {
  const refused = useRef(false);
  async function run(entered: T | Promise<T>) {
    const value = await entered;
    try {
      await accept?.(value);
      if (send) await outcome(() => send(value));
      answer(value);
    } catch (failure) {
      refused.current ||= !!send && failure instanceof BackendRefusal;
      if (!(failure instanceof UnknownResult)) throw failure;
      answer(Promise.reject(failure));
    }
  }
  return {
    close: () =>
      answer(refused.current ? Promise.reject(new BackendRefusal('', 'silent')) : undefined),
    finish: (entered: T | Promise<T>) => whileBusy(run(entered)),
  };
}
