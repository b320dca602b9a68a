import { loadAgentPrices } from '../../../business/goods/pricesAndStock';
import { loadDealerAddresses, loadDealerStores } from '../../../business/order/agent';
import { findMissingPrice } from '../../../business/order/checks';
import { consignmentsOf, loadDeliveryMethods } from '../../../business/order/loadDeliveryMethods';
import type { LoadedOrder, Supplier } from '../../../business/order/order';
import { currentLines } from '../../../business/order/stopIfChanged';
import { ifNotRefused } from '../../../ComponentLibrary';
import type { Region } from '../../../components/region/cascade';
import { byKey } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { loadAgentLists } from './agentLists';
import type { AgentLine, LineParams, OrderFromAgent, Params } from './order';

const loadPrices = (lines: Omit<LineParams, 'id'>[]) =>
  loadAgentPrices(lines.map(line => ({ ...line, isFenXiao: 'Y', model: '' })));

/** The lines at the agent's current prices. */
export async function reloadAgentLines({ lines }: OrderFromAgent) {
  const prices = await loadPrices(lines);
  return {
    lines: currentLines(
      lines,
      lines.map(({ id }, index) => ({ id, price: prices[index]?.standardPrice })),
    ),
  };
}

/** Reviews contain a price only for the first line; the other prices are loaded. */
async function withPrices(lines: LineParams[]): Promise<AgentLine[]> {
  const haveAllPrices = lines.every(({ prices }) => prices);
  const loadedPrices = haveAllPrices ? [] : await loadPrices(lines);
  return lines.map(({ id = '', ...line }, index) => {
    const prices = line.prices ?? loadedPrices[index];
    return {
      ...line,
      prices,
      id: id || `${line.productId}-${index}`,
      cartId: id,
      name: line.b2bName ?? line.productName,
      price: Number(prices?.standardPrice),
      quantity: Number(line.num ?? line.quantity),
    };
  });
}

/** Reviews contain an empty region if it is unknown. */
const regionOrNone = (region?: Region) => (region?.key ? region : undefined);

/** The end user's details from the review of an order. */
const endUserFields = (params: Partial<Params>): Partial<OrderFromAgent> => ({
  regions: {
    province: regionOrNone(params.province),
    city: regionOrNone(params.city),
    district: regionOrNone(params.country),
    town: regionOrNone(params.town),
  },
  street: params.fullAddress ?? '',
  contact: params.user ?? '',
  phone: `${params.phone ?? ''}`,
  gender: params.gender ?? '1',
  source: params.source,
  labels: (params.labels ?? []).filter(({ select }) => Number(select) === 1),
});

const suppliersOf = ({ agentDealers = [], classname = '' }: Partial<Params>): Supplier[] =>
  agentDealers.length
    ? agentDealers.map(({ value, ...dealer }, index) => ({ ...dealer, key: index, name: value }))
    : [{ key: '', name: classname }];

const isReview = ({ skuOrderId, saleOrderId }: Partial<Params>) => !!(skuOrderId || saleOrderId);

/** The goods as the selected agent's organisation sells them: each has its own prices. */
const goodsOf = ({ cartDTOs = [] }: Partial<Params>, agent?: Supplier) =>
  cartDTOs.map(line => ({ ...line, orgId: agent?.orgId ?? line.orgId }));

/** The agent that delivers, and the goods. Without a selected agent, it is the one from the params. */
const deliveryOf = (params: Partial<Params>, agent?: Supplier) => ({
  seller: agent?.kdvCode ?? params.agentKdvCode,
  items: consignmentsOf(goodsOf(params, agent)),
});

export async function loadAgentMethods(params: Partial<Params>, agent?: Supplier) {
  const buyer = session().customer?.kdvCode;
  const delivery = deliveryOf(params, agent);
  const methods = await loadDeliveryMethods({ orderType: '2', buyer, ...delivery });
  // For an end user's order, the dealer must select the method.
  return isReview(params) ? methods.map(method => ({ ...method, check: 0 })) : methods;
}

/**
 * Loads the order for its form. After the user has selected another supplier, `previous` is the
 * order so far.
 */
export async function loadAgentOrder(
  params: Partial<Params>,
  previous?: OrderFromAgent,
): Promise<LoadedOrder<OrderFromAgent>> {
  const { kdvCode, orgAndGroup = '', storeCode } = params;
  const isForwarded = isReview(params);
  const suppliers = suppliersOf(params);
  const supplier = previous?.chosen.supplier ?? (suppliers.length > 1 ? undefined : suppliers[0]);
  const { seller, items } = deliveryOf(params, supplier);
  const [organisation, matklId] = orgAndGroup.split('-');
  const orgId = supplier?.orgId ?? organisation;

  const [lines, agentLists, methods, stores] = await Promise.all([
    withPrices(goodsOf(params, supplier)),
    loadAgentLists({
      dealer: loadDealerAddresses({ kdvCode, orgId, matklId }),
      seller,
      orgId: orgId ?? '',
      orgIds: items.map(item => item.orgId).join(','),
      toEndUser: isForwarded,
    }),
    loadAgentMethods(params, supplier),
    ifNotRefused(loadDealerStores()),
  ]);
  // Until an agent is selected, the form must open: another one may have the prices.
  const message = supplier && findMissingPrice(lines);
  if (message) throw new Error(message);
  return {
    lines,
    ...agentLists,
    lists: { ...agentLists.lists, store: stores, supplier: suppliers },
    methods,
    isForwarded,
    // The dealer's own corrections stay.
    ...(isForwarded && !previous && endUserFields(params)),
    chosen: {
      supplier,
      store:
        previous?.chosen.store ?? (isForwarded ? byKey(stores, storeCode, 'kdvCode') : stores?.[0]),
    },
  };
}
