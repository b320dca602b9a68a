import { MainApiClient as api, dms, options } from '../../../api';
import type { AgreedProduct } from '../../../api/records/orderForms';
import { agentChoices, loadDealerAddresses, loadDealerStores } from '../../../business/order/agent';
import { siteMethods } from '../../../business/order/deliveryMethods';
import { consignmentsOf, loadDeliveryMethods } from '../../../business/order/loadDeliveryMethods';
import { firstChoices, type LoadedOrder, type Supplier } from '../../../business/order/order';
import { ifNotRefused } from '../../../ComponentLibrary';
import { session } from '../../../core/store';
import { agentSide } from '../agent/side';
import type { ChannelLine, ChannelOrder } from './order';

type Part = Pick<ChannelOrder, 'chosen' | 'lines'>;

export function channelMethods({ chosen, lines }: Part) {
  const { project, materialGroup, supplier } = chosen;
  const group = { orgId: project?.orgId ?? '', materialGroup: `${materialGroup?.matklCode}` };
  return loadDeliveryMethods(
    {
      orderType: '2',
      // Empty until a supplier is chosen; else the dealer itself would count as the seller.
      seller: supplier?.kdvCode ?? '',
      items: consignmentsOf(lines.map(({ productId }) => ({ productId, ...group }))),
    },
    siteMethods,
  );
}

/** End users are known to a store by its id here. */
const knowingStores = async () =>
  (await loadDealerStores()).map(store => ({ ...store, code: `${store.id ?? store.code}` }));

/** The form begins with the question for what; all else follows from the answers. */
export async function loadChannelOrder(): Promise<LoadedOrder<ChannelOrder>> {
  const [materialGroup, store, methods] = await Promise.all([
    options(api.fxEngineering_selectKtMatklnd_GET, {}, { key: 'id', name: 'matklName' }),
    ifNotRefused(knowingStores()),
    channelMethods({ chosen: {}, lines: [] }),
  ]);
  const chosen = { materialGroup: undefined };
  return { lines: [], lists: { materialGroup, store }, chosen, methods };
}

/** Without a project there is nothing to order, and nowhere to take it in. */
export const withoutProject = ({ lists, chosen }: ChannelOrder) => ({
  orgId: undefined,
  lines: [],
  lists: { ...lists, warehouse: undefined },
  chosen: { ...chosen, project: undefined, warehouse: undefined },
});

/** Another material group has other agents. */
export async function agentsFor(order: ChannelOrder): Promise<Partial<ChannelOrder>> {
  const matklId = order.chosen.materialGroup?.key ?? '';
  const found = await options(
    api.fxEngineering_findDlCustnd_GET,
    { matklId },
    { key: 'custId', name: 'custName' },
  );
  const none = withoutProject(order);
  const supplier = found.map(agent => ({ ...agent, code: agent.mdmCode })) as Supplier[];
  return {
    ...none,
    lists: { ...none.lists, supplier },
    chosen: { ...none.chosen, supplier: undefined },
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

const addressesFor = ({ materialGroup }: ChannelOrder['chosen']) =>
  loadDealerAddresses({ kdvCode: session().customer?.kdvCode, matklId: materialGroup?.key });

/** Where that can go is asked again where it could not be had with the project. */
export const channelChoices = agentChoices<ChannelOrder>().map(choice => {
  if (choice.kind === 'store') return { ...choice, loadOptions: knowingStores };
  return choice.kind === 'address'
    ? {
        ...choice,
        loadOptions: async ({ chosen }: ChannelOrder) =>
          chosen.project ? (await addressesFor(chosen)).addresses : [],
      }
    : choice;
});

/** What the agent agreed to sell for the project, at its price. */
export const agreedFor = async ({ project }: ChannelOrder['chosen']): Promise<AgreedProduct[]> =>
  (await dms('findProductListByEngineeringCode', { engineeringCode: project?.key })).data ?? [];

/** What the agent agreed to sell for the project, and where that can go. */
export async function goodsFor({ lists, chosen }: ChannelOrder): Promise<Partial<ChannelOrder>> {
  const { project, supplier } = chosen;
  const [agreed, side] = await Promise.all([
    agreedFor(chosen),
    agentSide({
      dealer: ifNotRefused(addressesFor(chosen)).then(found => found ?? {}),
      seller: supplier?.kdvCode,
      orgId: project?.orgId ?? '',
    }),
  ]);
  return {
    ...side,
    lines: agreed.map(lineOf),
    lists: { ...lists, ...side.lists },
    chosen: { ...chosen, ...firstChoices(side.lists) },
  };
}
