import { MainApiClient as api, dms, options } from '../../../api';
import type { AgreedProduct } from '../../../api/records/orderForms';
import { agentChoices, loadDealerAddresses, loadDealerStores } from '../../../business/order/agent';
import { siteMethods } from '../../../business/order/deliveryMethods';
import { consignmentsOf, loadDeliveryMethods } from '../../../business/order/loadDeliveryMethods';
import { firstChoices, type LoadedOrder, type Supplier } from '../../../business/order/order';
import { ifNotRefused } from '../../../ComponentLibrary';
import { session } from '../../../core/store';
import { loadAgentLists } from '../agent/agentLists';
import type { ChannelLine, ChannelOrder } from './order';

type OrderPart = Pick<ChannelOrder, 'chosen' | 'lines'>;

export function loadChannelMethods({ chosen, lines }: OrderPart) {
  const { project, materialGroup, supplier } = chosen;
  const group = { orgId: project?.orgId ?? '', materialGroup: `${materialGroup?.matklCode}` };
  return loadDeliveryMethods(
    {
      orderType: '2',
      // Empty until a supplier is selected. Otherwise the dealer itself would count as the seller.
      seller: supplier?.kdvCode ?? '',
      items: consignmentsOf(lines.map(({ productId }) => ({ productId, ...group }))),
    },
    siteMethods,
  );
}

/** Here, the end users of a store are found by the store's id. */
const loadStoresById = async () =>
  (await loadDealerStores()).map(store => ({ ...store, code: `${store.id ?? store.code}` }));

/** The form is empty at first: everything depends on what the user selects. */
export async function loadChannelOrder(): Promise<LoadedOrder<ChannelOrder>> {
  const [materialGroups, stores, methods] = await Promise.all([
    options(api.fxEngineering_selectKtMatklnd_GET, {}, { key: 'id', name: 'matklName' }),
    ifNotRefused(loadStoresById()),
    loadChannelMethods({ chosen: {}, lines: [] }),
  ]);
  const chosen = { materialGroup: undefined };
  return { lines: [], lists: { materialGroup: materialGroups, store: stores }, chosen, methods };
}

/** Removes the building site, and everything that depends on it. */
export const withoutProject = ({ lists, chosen }: ChannelOrder) => ({
  orgId: undefined,
  lines: [],
  lists: { ...lists, warehouse: undefined },
  chosen: { ...chosen, project: undefined, warehouse: undefined },
});

/** Loads the agents for the selected material group. */
export async function withAgents(order: ChannelOrder): Promise<Partial<ChannelOrder>> {
  const matklId = order.chosen.materialGroup?.key ?? '';
  const agents = await options(
    api.fxEngineering_findDlCustnd_GET,
    { matklId },
    { key: 'custId', name: 'custName' },
  );
  const clearedOrder = withoutProject(order);
  const suppliers = agents.map(agent => ({ ...agent, code: agent.mdmCode })) as Supplier[];
  return {
    ...clearedOrder,
    lists: { ...clearedOrder.lists, supplier: suppliers },
    chosen: { ...clearedOrder.chosen, supplier: undefined },
  };
}

const lineOf = (agreed: AgreedProduct): ChannelLine => ({
  id: agreed.id,
  productId: agreed.id,
  name: agreed.model,
  price: Number(agreed.price),
  quantity: 0,
  loadVolume: agreed.volume,
  agreed,
});

const loadAddresses = ({ materialGroup }: ChannelOrder['chosen']) =>
  loadDealerAddresses({ kdvCode: session().customer?.kdvCode, matklId: materialGroup?.key });

/** Loads stores and addresses again if they couldn't be loaded before. */
export const channelChoices = agentChoices<ChannelOrder>().map(choice => {
  if (choice.kind === 'store') return { ...choice, loadOptions: loadStoresById };
  return choice.kind === 'address'
    ? {
        ...choice,
        loadOptions: async ({ chosen }: ChannelOrder) =>
          chosen.project ? (await loadAddresses(chosen)).addresses : [],
      }
    : choice;
});

/** The products that the agent has agreed to sell for the building site, with their prices. */
export const loadAgreedProducts = async ({
  project,
}: ChannelOrder['chosen']): Promise<AgreedProduct[]> =>
  (await dms('findProductListByEngineeringCode', { engineeringCode: project?.key })).data ?? [];

/** Loads the products for the selected building site, and where they can be sent. */
export async function withProjectGoods({
  lists,
  chosen,
}: ChannelOrder): Promise<Partial<ChannelOrder>> {
  const { project, supplier } = chosen;
  const [agreedProducts, agentLists] = await Promise.all([
    loadAgreedProducts(chosen),
    loadAgentLists({
      dealer: ifNotRefused(loadAddresses(chosen)).then(addresses => addresses ?? {}),
      seller: supplier?.kdvCode,
      orgId: project?.orgId ?? '',
    }),
  ]);
  return {
    ...agentLists,
    lines: agreedProducts.map(lineOf),
    lists: { ...lists, ...agentLists.lists },
    chosen: { ...chosen, ...firstChoices(agentLists.lists) },
  };
}
