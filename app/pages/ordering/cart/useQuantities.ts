import { useRef } from 'react';
import { refreshCartCount } from '../../../business/goods/buying';
import { showFailure } from '../../../core/controls/Button';
import { useLatest } from '../../../core/frames/useLatest';
import { newestOnly } from '../../../core/newestOnly';
import { outcome, UnknownResult } from '../../../core/outcome';
import { saveQuantity } from './actions';
import type { CartRow } from './records';

type Id = CartRow['id'];

interface Change {
  /** The quantity that the back end has. */
  saved: number;
  send: (quantity: number) => Promise<void>;
  sent?: Promise<void>;
}

/**
 * Saves changed quantities, with one request at a time for each line. After a refusal, the saved
 * quantity is shown again. After a lost answer, the cart is loaded again.
 */
export function useQuantities(show: (id: Id, quantity: number) => void, reload: () => unknown) {
  const latestShow = useLatest(show);
  const changes = useRef(new Map<Id, Change>()).current;

  function startChange(id: Id, savedQuantity: number) {
    const change: Change = {
      saved: savedQuantity,
      send: newestOnly(async quantity => {
        await outcome(() => saveQuantity(id, quantity));
        change.saved = quantity;
      }),
    };
    changes.set(id, change);
    return change;
  }

  return {
    change({ id, quantity: currentQuantity }: CartRow, quantity: number) {
      // The field also reports a quantity that is typed again.
      if (quantity === currentQuantity) return;
      latestShow.current(id, quantity);
      const change = changes.get(id) ?? startChange(id, currentQuantity);
      const request = change.send(quantity);
      if (request === change.sent) return;
      change.sent = request;
      const finish = () => {
        changes.delete(id);
        latestShow.current(id, change.saved);
      };
      request.then(
        () => {
          finish();
          refreshCartCount();
        },
        error => {
          finish();
          showFailure(error);
          if (error instanceof UnknownResult) reload();
        },
      );
    },
    /** Waits until all quantities are saved; throws if one was refused. */
    async saved() {
      while (changes.size) await Promise.all([...changes.values()].map(({ sent }) => sent));
    },
  };
}
