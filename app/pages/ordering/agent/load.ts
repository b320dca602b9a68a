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
import type { AgentLine, HandedLine, OrderFromAgent, Params } from './order';
import { agentSide } from './side';

const pricesOf = (lines: Omit<HandedLine, 'id'>[]) =>
  loadAgentPrices(lines.map(line => ({ ...line, isFenXiao: 'Y', model: '' })));

/** What the agent asks for the lines by now. */
export async function agentNow({ lines }: OrderFromAgent) {
  const prices = await pricesOf(lines);
  return {
    lines: currentLines(
      lines,
      lines.map(({ id }, at) => ({ id, price: prices[at]?.standardPrice })),
    ),
  };
}

/** Reviews price the first line only. */
async function priced(lines: HandedLine[]): Promise<AgentLine[]> {
  const known = lines.every(({ prices }) => prices);
  const asked = known ? [] : await pricesOf(lines);
  const all = lines.map(({ id = '', ...line }, at) => {
    const prices = line.prices ?? asked[at];
    return {
      ...line,
      prices,
      id: id || `${line.productId}-${at}`,
      cartId: id,
      name: line.b2bName ?? line.productName,
      price: Number(prices?.standardPrice),
      quantity: Number(line.num ?? line.quantity),
    };
  });
  const unpriced = findMissingPrice(all);
  if (unpriced) throw new Error(unpriced);
  return all;
}

/** Reviews hand over an empty region where none is known. */
const given = (region?: Region) => (region?.key ? region : undefined);

/** What the review of a consumer's order knows of the consumer. */
const consumerIn = (params: Partial<Params>): Partial<OrderFromAgent> => ({
  regions: {
    province: given(params.province),
    city: given(params.city),
    district: given(params.country),
    town: given(params.town),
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
    ? agentDealers.map(({ value, ...dealer }, at) => ({ ...dealer, key: at, name: value }))
    : [{ key: '', name: classname }];

const isReview = ({ skuOrderId, saleOrderId }: Partial<Params>) => !!(skuOrderId || saleOrderId);

/** Who delivers what: the chosen agent, or the one that the lines were handed over with. */
const delivererOf = ({ agentKdvCode, cartDTOs = [] }: Partial<Params>, agent?: Supplier) => ({
  seller: agent?.kdvCode ?? agentKdvCode,
  items: consignmentsOf(cartDTOs.map(line => ({ ...line, orgId: agent?.orgId ?? line.orgId }))),
});

export async function agentMethods(params: Partial<Params>, agent?: Supplier) {
  const buyer = session().customer?.kdvCode;
  const deliverer = delivererOf(params, agent);
  const methods = await loadDeliveryMethods({ orderType: '2', buyer, ...deliverer });
  // The dealer decides how a consumer's order goes on.
  return isReview(params) ? methods.map(method => ({ ...method, check: 0 })) : methods;
}

/** Everything that the confirmation starts with, or starts anew with for the supplier chosen in it. */
export async function loadAgentOrder(
  params: Partial<Params>,
  before?: OrderFromAgent,
): Promise<LoadedOrder<OrderFromAgent>> {
  const { kdvCode, orgAndGroup = '', cartDTOs = [], storeCode } = params;
  const reviews = isReview(params);
  const suppliers = suppliersOf(params);
  const supplier = before?.chosen.supplier ?? (suppliers.length > 1 ? undefined : suppliers[0]);
  const { seller, items } = delivererOf(params, supplier);
  const [organisation, matklId] = orgAndGroup.split('-');
  const orgId = supplier?.orgId ?? organisation;

  const [lines, side, methods, store] = await Promise.all([
    priced(cartDTOs),
    agentSide({
      dealer: loadDealerAddresses({ kdvCode, orgId, matklId }),
      seller,
      orgId: orgId ?? '',
      orgIds: items.map(item => item.orgId).join(','),
      toConsumer: reviews,
    }),
    agentMethods(params, supplier),
    ifNotRefused(loadDealerStores()),
  ]);
  return {
    lines,
    ...side,
    lists: { ...side.lists, store, supplier: suppliers },
    methods,
    reviews,
    // What the dealer has put right since is not undone.
    ...(reviews && !before && consumerIn(params)),
    chosen: {
      supplier,
      store: before?.chosen.store ?? (reviews ? byKey(store, storeCode, 'kdvCode') : store?.[0]),
    },
  };
}
