import { baseData } from '../../../api';
import type { Id } from '../../../api/records/common';
import { type dealerAddresses, senderOf } from '../../../business/order/agent';
import { keepersOf } from '../../../business/order/keepers';

interface Asked {
  /** The dealer's addresses for the goods. */
  dealer: ReturnType<typeof dealerAddresses>;
  /** Who sells, where it isn't the dealer's usual agent, and by which of its organisations. */
  seller?: string;
  orgId: Id;
  /** All of them, where the goods come from several. */
  orgIds?: string;
  /** The goods go to a consumer, whom no warehouse's keeper knows. */
  toConsumer?: boolean;
}

/** Where an agent's goods leave, where the dealer can take them in, and who enters that. */
export async function agentSide({ dealer, seller, orgId, orgIds, toConsumer }: Asked) {
  const [{ addresses: address }, keeper, consignor, warehouse, clerks] = await Promise.all([
    dealer,
    toConsumer ? undefined : dealer.then(({ addresses: [first] }) => keepersOf(first)),
    dealer.then(({ agent }) => senderOf(seller ?? agent, orgIds ?? `${orgId}`)),
    baseData('purchaseWarehouses', { orgId: `${orgId}` }),
    // An order can do without the name of whoever enters it.
    baseData('purchaseSellers', { orgId: `${orgId}` }).catch(() => []),
  ]);
  return { lists: { address, keeper, warehouse }, consignor, clerk: clerks[0]?.key };
}
