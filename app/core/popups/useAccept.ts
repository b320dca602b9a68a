import { useRef } from 'react';
import { outcome, UnknownResult } from '../outcome';
import { BackendRefusal } from '../request';
import type { Reply } from './open';

export interface Accepting<T> {
  /** Looks up what was entered: the popup stays open, with it, until this succeeds. */
  accept?: (value: T) => Promise<unknown>;
  /**
   * Changes something: the popup stays open after a refusal, which whoever has opened it hears of once
   * it is given up. Without an answer it closes, and they get the unknown result.
   */
  send?: (value: T) => Promise<unknown>;
}

/** Answers a popup with what was entered. It can't be closed while that is on its way. */
export function useAccept<T>(answer: Reply<T>, { accept, send }: Accepting<T>) {
  const sending = useRef(false);
  const refused = useRef(false);
  return {
    close: () => {
      if (sending.current) return;
      answer(refused.current ? Promise.reject(new BackendRefusal('', 'silent')) : undefined);
    },
    async finish(value: T) {
      sending.current = true;
      try {
        await accept?.(value);
        if (send) await outcome(() => send(value));
        answer(value);
      } catch (failure) {
        refused.current ||= !!send && failure instanceof BackendRefusal;
        if (!(failure instanceof UnknownResult)) throw failure;
        answer(Promise.reject(failure));
      } finally {
        sending.current = false;
      }
    },
  };
}
