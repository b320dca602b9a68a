import { type RefObject, useRef } from 'react';
import { showFailure } from '../../core/controls/Button';
import { useOnChange } from '../../core/frames/useOnChange';
import { ShownError } from '../../core/ShownError';
import { type Order, waysOf } from './order';
import type { OrderSpec } from './spec';
import type { Method } from './ways';

/**
 * The ways of delivery of an order. If they depend on what is ordered, they are loaded again when that
 * changes; the newest answer counts.
 */
export function useWays<O extends Order>(
  { methods, waysBy }: Pick<OrderSpec<O>, 'methods' | 'waysBy'>,
  now: RefObject<O>,
  change: (changes: Partial<Order>) => void,
) {
  const keyOf = (order: O) => JSON.stringify(waysBy?.(order) ?? '');
  const key = keyOf(now.current);
  /** What the present ways were asked with. */
  const known = useRef(key);
  const asked = useRef<{ key: string; answer: Promise<Method[]> }>(undefined);

  async function settle(): Promise<void> {
    const wanted = keyOf(now.current);
    if (!methods || wanted === known.current) return;
    if (asked.current?.key !== wanted)
      asked.current = { key: wanted, answer: methods(now.current) };
    const { answer } = asked.current;
    const found = await answer.finally(() => {
      if (asked.current?.answer === answer) asked.current = undefined;
    });
    if (wanted !== keyOf(now.current)) return settle();
    // A refusal gives no ways: the present ones stay until the next try, before anything is sent.
    if (wanted === known.current || !found.length) return;
    known.current = wanted;
    change(waysOf(found, now.current.method));
  }

  useOnChange([key], () => {
    settle().catch(showFailure);
  });

  return {
    async again() {
      known.current = '';
      await settle();
    },
    /** Nothing is sent by a way that the user hasn't seen chosen. */
    async complete() {
      const before = now.current.method?.id;
      await settle();
      if (now.current.method?.id !== before)
        throw new ShownError('配送方式已更新，请确认后再提交', 'info');
    },
  };
}
