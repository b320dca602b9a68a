import { MainApiClient as api, options } from '../../../api';
import type { OrderedItem, OutsideOrder } from '../../../api/records/sales';
import type { Field } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { NavigationService, type Params } from '../../../core/NavigationService';
import { ShownError } from '../../../core/ShownError';
import { session } from '../../../core/store';
import type { RetailSale } from './sale';

/** Params with which the agent's order refers to the reviewed order. */
type ReferenceParams = (order: OutsideOrder) => Params;

/**
 * Opens an order to the dealer's agent, with the same goods and customer. It replaces this form, so
 * that the goods can't be sent twice.
 */
async function handOver(sale: RetailSale, referenceParams: ReferenceParams) {
  const { agentDealers = [], salesOrderItem = [] } = sale.reviewed ?? {};
  // The dealer may have removed some of several products.
  const items = sale.outboundLines ? salesOrderItem : sale.lines.flatMap(({ item }) => item ?? []);
  if (!items.length) throw new ShownError('请至少选择一个商品！', 'info');
  const [agent] = agentDealers;
  const groups = await options(api.comm_queryMatklnd_GET);
  const group = byKey(groups, items[0]?.materialGroupCode, 'desc');
  if (!agent || !group) throw new ShownError('暂无可发货的代理商', 'info');

  const cartLineOf = (item: OrderedItem) => ({
    id: '',
    orgCode: '',
    agentCode: agent.code,
    orgId: agent.orgId,
    orgName: agent.orgName,
    productId: item.productCode,
    productName: item.model,
    model: item.model,
    b2bName: item.zzprdmodel,
    fullName: item.productName,
    productLabel: item.productLabel,
    brandName: item.brand ?? item.brandName,
    color: item.colour ?? item.color,
    loadVolume: item.volume,
    quantity: Number(item.borderedQty),
    materialGroup: item.materialGroupCode,
    materialGroupName: item.materialGroupName,
    materialGroupId: group.key,
  });
  const agents = agentDealers.map(agentDealer => ({
    ...agentDealer,
    value: `${agentDealer.orgName}-${agentDealer.dealerName}`,
  }));
  const { province, city, district, town } = sale.regions;
  NavigationService.replace('FxOrderconfirmation', {
    kdvCode: session().kdvCode,
    agentKdvCode: agent.kdvCode,
    classname: agents[0]?.value,
    orgAndGroup: `${agent.orgId}-${group.key}`,
    cartDTOs: items.map(cartLineOf),
    ...referenceParams(sale.reviewed ?? {}),
    storeCode: sale.store?.key,
    fullAddress: sale.street,
    province,
    city,
    country: district,
    town,
    user: sale.contact,
    phone: sale.phone,
    gender: sale.gender,
    source: sale.source,
    labels: sale.labels.map(label => ({ ...label, select: 1 })),
    agentDealers: agents,
  });
}

/** Lets an agent send the goods if the dealer doesn't have them. */
export const handOverField = (
  referenceParams: ReferenceParams = ({ id }) => ({ saleOrderId: id }),
): Field<RetailSale> => ({
  section: '',
  kind: 'pick',
  key: 'reviewed',
  label: '本店无货',
  shown: ({ reviewed }) => reviewed?.agentDealers?.length,
  text: () => '转代理商发货',
  pick: sale => handOver(sale, referenceParams),
});
