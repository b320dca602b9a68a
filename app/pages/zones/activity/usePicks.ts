import { useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import type { ActivityProduct, ActivityStock } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import { useReturn } from '../../../components/screen/useReturn';
import { isGone, type Pack, type PickedOffer, pickedOffer, piecesOf } from './records';

/**
 * What is picked over all activities, with how many of it, and how much of each product is left.
 * That is asked anew whenever the user comes back; what is gone by then isn't picked any more.
 */
export function usePicks() {
  const [picked, pick] = useState<ReadonlyMap<string, { pack: Pack; ids: Id[] }>>(new Map());
  const [entered, enter] = useState<Record<string, number>>({});
  const [statuses, setStatuses] = useState<ReadonlyMap<string, ActivityStock>>(new Map());

  async function renew(ids: Id[]) {
    if (!ids.length) return;
    const list = await ask(api.marketActivity_queryStatusnd_POST, { ids: ids.join(',') });
    setStatuses(was => new Map([...was, ...list.map(one => [`${one.id}`, one] as const)]));
  }
  // Without an answer the one before still stands.
  useReturn(() => renew([...statuses.keys()]).catch(() => {}));

  const statusOf = (id: Id) => statuses.get(`${id}`);
  const gone = (id: Id) => isGone(statusOf(id));
  const amountOf = (key: Id) => entered[key];
  const idsIn = ({ key }: Pack) => picked.get(key)?.ids ?? [];
  const entryIn = (pack: Pack, ids: Id[]) => pickedOffer(pack, ids, amountOf, gone);

  return {
    renew,
    statusOf,
    gone,
    amountOf,
    piecesOf: (pack: Pack, product: ActivityProduct) => piecesOf(pack, product, amountOf),
    /** Whether one product is picked, or, without naming one, the package. */
    has: (pack: Pack, id?: Id) =>
      id === undefined ? !!entryIn(pack, idsIn(pack)) : idsIn(pack).includes(id) && !gone(id),
    /** Which products are picked of it, in place of those before. */
    set: (pack: Pack, ids: Id[]) =>
      pick(was => {
        const next = new Map(was);
        if (ids.length) next.set(pack.key, { pack, ids });
        else next.delete(pack.key);
        return next;
      }),
    idsIn,
    enter: (amounts: Record<string, number>) => enter(was => ({ ...was, ...amounts })),
    clear: () => pick(new Map()),
    entries: [...picked.values()].flatMap<PickedOffer>(({ pack, ids }) => entryIn(pack, ids) ?? []),
  };
}

export type Picks = ReturnType<typeof usePicks>;
