import { baseData } from '../../../api';
import type { Id } from '../../../api/records/common';
import {
  type loadDealerAddresses,
  loadDealerWarehouses,
  loadSender,
} from '../../../business/order/agent';
import { loadKeepers } from '../../../business/order/keepers';
import { ifNotRefused } from '../../../ComponentLibrary';

interface AgentQuery {
  /** The dealer's addresses for the goods; empty if they couldn't be loaded. */
  dealer: Promise<Partial<Awaited<ReturnType<typeof loadDealerAddresses>>>>;
  /** Dealer code of the seller, if it isn't the dealer's usual agent, and the organisation that sells. */
  seller?: string;
  orgId: Id;
  /** All organisations, if several of them sell the goods. */
  orgIds?: string;
  /** The goods go to an end user, so no contact at a warehouse is needed. */
  toEndUser?: boolean;
}

/** The lists to choose from in an order from an agent, the sender of the goods, and the clerk. */
export async function loadAgentLists({ dealer, seller, orgId, orgIds, toEndUser }: AgentQuery) {
  const [{ addresses }, keepers, consignor, warehouses, clerks] = await Promise.all([
    dealer,
    toEndUser ? undefined : dealer.then(({ addresses }) => loadKeepers(addresses?.[0])),
    dealer.then(({ agent }) => loadSender(seller ?? agent, orgIds ?? `${orgId}`)),
    // Goods that go directly to an end user need no warehouse.
    ifNotRefused(loadDealerWarehouses(orgId)),
    // An order can be sent without a clerk.
    baseData('purchaseSellers', { orgId: `${orgId}` }).catch(() => []),
  ]);
  return {
    orgId,
    lists: { address: addresses, keeper: keepers, warehouse: warehouses },
    consignor,
    clerk: clerks[0]?.key,
  };
}
