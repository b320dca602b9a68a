import { baseData } from '../../../api';
import type { Id } from '../../../api/records/common';
import {
  type loadDealerAddresses,
  loadDealerWarehouses,
  loadSender,
} from '../../../business/order/agent';
import { loadKeepers } from '../../../business/order/keepers';
import { ifNotRefused } from '../../../ComponentLibrary';

interface AgentQuestion {
  /** The dealer's addresses for the goods; none where they couldn't be had. */
  dealer: Promise<Partial<Awaited<ReturnType<typeof loadDealerAddresses>>>>;
  /** Who sells, where it isn't the dealer's usual agent, and by which of its organisations. */
  seller?: string;
  orgId: Id;
  /** All of them, where the goods come from several. */
  orgIds?: string;
  /** The goods go to a consumer, whom no warehouse's keeper knows. */
  toConsumer?: boolean;
}

/** Where an agent's goods leave, where the dealer can take them in, and who enters that. */
export async function agentSide({ dealer, seller, orgId, orgIds, toConsumer }: AgentQuestion) {
  const [{ addresses: address }, keeper, consignor, warehouse, clerks] = await Promise.all([
    dealer,
    toConsumer ? undefined : dealer.then(({ addresses }) => loadKeepers(addresses?.[0])),
    dealer.then(({ agent }) => loadSender(seller ?? agent, orgIds ?? `${orgId}`)),
    // Goods that go straight to an end user need no warehouse.
    ifNotRefused(loadDealerWarehouses(orgId)),
    // An order can be sent without the name of the clerk.
    baseData('purchaseSellers', { orgId: `${orgId}` }).catch(() => []),
  ]);
  return { orgId, lists: { address, keeper, warehouse }, consignor, clerk: clerks[0]?.key };
}
