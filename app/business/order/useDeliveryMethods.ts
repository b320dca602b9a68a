import { type RefObject, useRef } from 'react';
import { showFailure } from '../../core/controls/Button';
import { useOnChange } from '../../core/frames/useOnChange';
import { ShownError } from '../../core/ShownError';
import type { DeliveryMethod } from './deliveryMethods';
import { type Order, selectMethod } from './order';
import type { OrderSpec } from './spec';

/**
 * The delivery methods of an order. If they depend on the order's content, they are loaded again
 * when that changes; only the latest answer counts.
 */
export function useDeliveryMethods<O extends Order>(
  { loadMethods, methodsDependOn }: Pick<OrderSpec<O>, 'loadMethods' | 'methodsDependOn'>,
  latest: RefObject<O>,
  change: (changes: Partial<Order>) => void,
) {
  const keyOf = (order: O) => JSON.stringify(methodsDependOn?.(order) ?? '');
  const key = keyOf(latest.current);
  const loadedKey = useRef(key);
  const request = useRef<{ key: string; answer: Promise<DeliveryMethod[]> }>(undefined);

  async function refresh(): Promise<void> {
    const wantedKey = keyOf(latest.current);
    if (!loadMethods || wantedKey === loadedKey.current) return;
    if (request.current?.key !== wantedKey)
      request.current = { key: wantedKey, answer: loadMethods(latest.current) };
    const { answer } = request.current;
    const methods = await answer.finally(() => {
      if (request.current?.answer === answer) request.current = undefined;
    });
    if (wantedKey !== keyOf(latest.current)) return refresh();
    // After a refusal there are no methods. The current ones stay until the next request, which is sent before
    // the order at the latest.
    if (wantedKey === loadedKey.current || !methods.length) return;
    loadedKey.current = wantedKey;
    change(selectMethod(methods, latest.current.method));
  }

  useOnChange([key], () => {
    refresh().catch(showFailure);
  });

  return {
    async reload() {
      loadedKey.current = '';
      await refresh();
    },
    /** Stops the order if another method gets selected at the last moment: the user must see it first. */
    async complete() {
      const previousId = latest.current.method?.id;
      await refresh();
      if (latest.current.method?.id !== previousId)
        throw new ShownError('配送方式已更新，请确认后再提交', 'info');
    },
  };
}
