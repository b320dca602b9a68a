import { useState } from 'react';
import { MainApiClient as api, ask } from '../../../api';
import type { ActivityProduct, ActivityStock } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import { useOnReturn } from '../../../components/screen/useOnReturn';
import { isOutOfStock, type Pack, type PickedOffer, pickedOffer, pieceCount } from './records';

/**
 * The selected products of all activities, their quantities and their stock. The stock is loaded
 * again when the user returns. Products that are sold out by then are no longer selected.
 */
export function usePicks() {
  const [selectedPacks, setSelectedPacks] = useState<
    ReadonlyMap<string, { pack: Pack; ids: Id[] }>
  >(new Map());
  const [quantities, setQuantities] = useState<Record<string, number>>({});
  const [statuses, setStatuses] = useState<ReadonlyMap<string, ActivityStock>>(new Map());

  async function loadStock(ids: Id[]) {
    if (!ids.length) return;
    const list = (await ask(api.marketActivity_queryStatusnd_POST, { ids: ids.join(',') })) ?? [];
    setStatuses(
      previous => new Map([...previous, ...list.map(status => [`${status.id}`, status] as const)]),
    );
  }
  // After a failure, the previous stock stays.
  useOnReturn(() => loadStock([...statuses.keys()]).catch(() => {}));

  const statusOf = (id: Id) => statuses.get(`${id}`);
  const isSoldOut = (id: Id) => isOutOfStock(statusOf(id));
  const enteredQuantity = (key: Id) => quantities[key];
  const idsIn = ({ key }: Pack) => selectedPacks.get(key)?.ids ?? [];
  const offerIn = (pack: Pack, ids: Id[]) => pickedOffer(pack, ids, enteredQuantity, isSoldOut);

  return {
    loadStock,
    statusOf,
    isSoldOut,
    enteredQuantity,
    pieceCount: (pack: Pack, product: ActivityProduct) =>
      pieceCount(pack, product, enteredQuantity),
    /** Whether the product is selected, or the whole package if no id is given. */
    has: (pack: Pack, id?: Id) =>
      id === undefined ? !!offerIn(pack, idsIn(pack)) : idsIn(pack).includes(id) && !isSoldOut(id),
    /** Replaces the selected products of a package. */
    set: (pack: Pack, ids: Id[]) =>
      setSelectedPacks(previous => {
        const next = new Map(previous);
        if (ids.length) next.set(pack.key, { pack, ids });
        else next.delete(pack.key);
        return next;
      }),
    idsIn,
    setQuantities: (newQuantities: Record<string, number>) =>
      setQuantities(previous => ({ ...previous, ...newQuantities })),
    clear: () => setSelectedPacks(new Map()),
    offers: [...selectedPacks.values()].flatMap<PickedOffer>(
      ({ pack, ids }) => offerIn(pack, ids) ?? [],
    ),
  };
}

export type Picks = ReturnType<typeof usePicks>;
