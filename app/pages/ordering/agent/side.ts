import { baseData } from '../../../api';
import type { Id } from '../../../api/records/common';
import { dealerAddresses, keepersOf, senderOf } from '../../../business/order/agent';

interface Asked {
  /** Whose addresses, and for which goods. */
  addresses: Parameters<typeof dealerAddresses>[0];
  /** Who sells, and by which of its organisations. */
  seller?: string;
  orgId: Id;
  /** All of them, where the goods come from several. */
  orgIds?: string;
  /** The goods go to a consumer, whom no warehouse's keeper knows. */
  toConsumer?: boolean;
}

/** Where an agent's goods leave, where the dealer can take them in, and who enters that. */
export async function agentSide({ addresses, seller, orgId, orgIds, toConsumer }: Asked) {
  const found = dealerAddresses(addresses);
  const [address, keeper, consignor, warehouse, clerks] = await Promise.all([
    found,
    toConsumer ? undefined : found.then(([first]) => keepersOf(first)),
    senderOf(seller, orgIds ?? `${orgId}`),
    baseData('purchaseWarehouses', { orgId: `${orgId}` }),
    // An order can do without the name of whoever enters it.
    baseData('purchaseSellers', { orgId: `${orgId}` }).catch(() => []),
  ]);
  return { lists: { address, keeper, warehouse }, consignor, clerk: clerks[0]?.key };
}
