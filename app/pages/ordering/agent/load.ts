import { baseData } from '../../../api';
import { agentPrices } from '../../../business/goods/offers';
import { dealerAddresses, dealerStores, keepersOf, senderOf } from '../../../business/order/agent';
import { consignmentsOf, deliveryMethods } from '../../../business/order/delivery';
import type { Choices, Loaded, Supplier } from '../../../business/order/order';
import type { Region } from '../../../components/region/cascade';
import { session } from '../../../core/store';
import type { AgentLine, AgentOrder, HandedLine, Params } from './order';

/** Reviews price the first line only. */
async function priced(lines: HandedLine[]): Promise<AgentLine[]> {
  const known = lines.every(({ prices }) => prices);
  const asked = known
    ? []
    : await agentPrices(lines.map(line => ({ ...line, isFenXiao: 'Y', model: '' })));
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
  const unpriced = all.find(({ price }) => !(price >= 0));
  if (unpriced) throw new Error(`【${unpriced.name}】暂无价格，请联系分公司维护价格`);
  return all;
}

/** Reviews hand over an empty region where none is known. */
const given = (region?: Region) => (region?.key ? region : undefined);

/** What the review of a consumer's order knows of the consumer. */
const consumerIn = (params: Partial<Params>): Partial<AgentOrder> => ({
  regions: {
    province: given(params.province),
    city: given(params.city),
    district: given(params.country),
    town: given(params.town),
  },
  street: params.fullAddress ?? '',
  contact: params.user ?? '',
  phone: params.phone ?? '',
  gender: params.gender ?? '1',
  source: params.source,
  labels: (params.labels ?? []).filter(({ select }) => Number(select) === 1),
});

const suppliersOf = ({ agentDealers = [], classname = '' }: Partial<Params>): Supplier[] =>
  agentDealers.length
    ? agentDealers.map(({ value, ...dealer }, at) => ({ ...dealer, key: at, name: value }))
    : [{ key: '', name: classname }];

/** Everything that the confirmation starts with, or starts anew with for another supplier. */
export async function loadAgentOrder(
  params: Partial<Params>,
  chosen?: Choices['supplier'],
): Promise<Loaded<AgentOrder>> {
  const { kdvCode, agentKdvCode, orgAndGroup = '', cartDTOs = [], storeCode } = params;
  const { customer } = session();
  const reviews = !!(params.skuOrderId || params.saleOrderId);
  const suppliers = suppliersOf(params);
  const supplier = chosen ?? (suppliers.length > 1 ? undefined : suppliers[0]);
  const [organisation, matklId] = orgAndGroup.split('-');
  const orgId = supplier?.orgId ?? organisation;
  const seller = supplier?.kdvCode ?? agentKdvCode;
  const items = consignmentsOf(
    cartDTOs.map(line => ({ ...line, orgId: supplier?.orgId ?? line.orgId })),
  );
  const addresses = dealerAddresses({ kdvCode, orgId, matklId });

  const [lines, address, keeper, consignor, methods, warehouse, clerks, store] = await Promise.all([
    priced(cartDTOs),
    addresses,
    // Whoever takes a consumer's goods is the consumer.
    reviews ? undefined : addresses.then(([first]) => keepersOf(first)),
    senderOf(seller, items.map(item => item.orgId).join(',')),
    deliveryMethods({ orderType: '2', buyer: customer?.kdvCode, seller, items }),
    baseData('purchaseWarehouses', { orgId: `${orgId}` }),
    baseData('purchaseSellers', { orgId: `${orgId}` }),
    dealerStores(customer?.kdvCode),
  ]);
  return {
    lines,
    lists: { address, keeper, warehouse, store, supplier: suppliers },
    consignor,
    clerk: clerks[0]?.key,
    reviews,
    ...(reviews
      ? {
          ...consumerIn(params),
          // The dealer decides how a consumer's order goes on.
          methods: methods.map(method => ({ ...method, check: 0 })),
          chosen: { supplier, store: store.find(known => known.kdvCode === storeCode) },
        }
      : { methods, chosen: { supplier } }),
  };
}
