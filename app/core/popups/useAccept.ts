import { useRef } from 'react';
import { blockImpatientTap, isImpatientTap } from '../kit/SecondTap';
import { whileBusy } from '../kit/whileBusy';
import { outcome, UnknownResult } from '../outcome';
import { BackendRefusal } from '../request';
import type { Reply } from './open';

export interface AcceptOptions<T> {
  /** Checks the value with a request. The popup stays open until this succeeds. */
  accept?: (value: T) => Promise<unknown>;
  /**
   * Sends a change. After a refusal the popup stays open; if the user then closes it, the caller gets a
   * refusal without a message. Without an answer the popup closes, and the caller gets an `UnknownResult`.
   */
  send?: (value: T) => Promise<unknown>;
}

/** Closes a popup with the entered value, once that is accepted. Meanwhile the popup is covered. */
export function useAccept<T>(answer: Reply<T>, { accept, send }: AcceptOptions<T>) {
  const wasRefused = useRef(false);
  async function run(enteredValue: T | Promise<T>, isImpatient: boolean) {
    const value = await enteredValue;
    if (isImpatient) return;
    try {
      await accept?.(value);
      if (send) {
        await outcome(() => send(value));
        blockImpatientTap();
      }
      answer(value);
    } catch (failure) {
      wasRefused.current ||= !!send && failure instanceof BackendRefusal;
      if (!(failure instanceof UnknownResult)) throw failure;
      answer(Promise.reject(failure));
    }
  }
  return {
    close: () =>
      answer(wasRefused.current ? Promise.reject(new BackendRefusal('', 'silent')) : undefined),
    finish: (enteredValue: T | Promise<T>) => whileBusy(run(enteredValue, isImpatientTap())),
  };
}
