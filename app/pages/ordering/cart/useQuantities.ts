import { useRef } from 'react';
import { refreshCartCount } from '../../../business/goods/buying';
import { showFailure } from '../../../core/controls/Button';
import { useCurrent } from '../../../core/frames/useCurrent';
import { newestOnly } from '../../../core/newestOnly';
import { outcome, UnknownResult } from '../../../core/outcome';
import { saveQuantity } from './actions';
import type { CartRow } from './records';

type Id = CartRow['id'];

interface Change {
  /** The quantity that the back end has. */
  kept: number;
  send: (quantity: number) => Promise<void>;
  sent?: Promise<void>;
}

/**
 * Sends changed quantities: one request a line, the newest number next. What is refused gives way
 * to the number that the back end has; without an answer the cart is loaded again, to know it.
 */
export function useQuantities(show: (id: Id, quantity: number) => void, reload: () => unknown) {
  const now = useCurrent(show);
  const changes = useRef(new Map<Id, Change>()).current;

  function begin(id: Id, kept: number) {
    const change: Change = {
      kept,
      send: newestOnly(async quantity => {
        await outcome(() => saveQuantity(id, quantity));
        change.kept = quantity;
      }),
    };
    changes.set(id, change);
    return change;
  }

  return {
    change({ id, quantity: kept }: CartRow, quantity: number) {
      // The field reports its quantity again when the user leaves it.
      if (quantity === kept) return;
      now.current(id, quantity);
      const change = changes.get(id) ?? begin(id, kept);
      const sent = change.send(quantity);
      if (sent === change.sent) return;
      change.sent = sent;
      const end = () => {
        changes.delete(id);
        now.current(id, change.kept);
      };
      sent.then(
        () => {
          end();
          refreshCartCount();
        },
        error => {
          end();
          showFailure(error);
          if (error instanceof UnknownResult) reload();
        },
      );
    },
    /** Waits until the back end has them all; fails when it refused one. */
    async saved() {
      while (changes.size) await Promise.all([...changes.values()].map(({ sent }) => sent));
    },
  };
}
