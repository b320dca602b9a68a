import { MainApiClient as api, ask, baseData, dms, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Balance, SampleOffer, SampleTerms } from '../../../api/records/orderForms';
import { methodsOf } from '../../../business/order/deliveryMethods';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { LoadedOrder, Order, OrderLine } from '../../../business/order/order';
import { currentLines } from '../../../business/order/stopIfChanged';
import { ifNotRefused } from '../../../ComponentLibrary';
import { session } from '../../../core/store';

export interface Params {
  /** What was picked; the first says how it is ordered. */
  currentGoods: {
    productInfoId: Id;
    orgId?: Id;
    materialGroupCode?: Id;
    /** "2": from an agent; "1": from the maker, as far as the dealer's money goes. */
    operateFlag?: string | number;
  }[];
  /** The store that shows it. */
  shopKdvCode?: string;
  /** A distributor's order, for which the dealer buys: its number, whose it is, and what it says. */
  orderCode?: string;
  mdmCode?: string;
  remark?: string;
}

export interface SampleOrderLine extends OrderLine {
  sample: SampleOffer;
}

/** An order of models that a store puts on display. */
export interface SampleOrder extends Order<SampleOrderLine>, MakerOrderFields {
  terms: SampleTerms;
  balance: Balance;
}

export const startsFromAgent = ({ currentGoods: [first] = [] }: Partial<Params>) =>
  Number(first?.operateFlag) === 2;

/** The way of delivery follows from where the order starts: the user doesn't choose it. */
const wayOf = (params: Partial<Params>) =>
  startsFromAgent(params)
    ? { id: '', code: '02', name: '送货到仓' }
    : params.orderCode
      ? { id: 502005, code: '01', name: '直配到分销商' }
      : { id: 502001, code: '01', name: '自提' };

const lineOf = (sample: SampleOffer, at: number): SampleOrderLine => ({
  id: at,
  productId: sample.productId,
  name: sample.productModel,
  price: Number(sample.price),
  quantity: Number(sample.quantity),
  loadVolume: sample.volume,
  sample,
});

/** Where the dealer takes them in, if that is to be said. */
export function sampleWarehouses({ currentGoods, mdmCode }: Partial<Params>) {
  const dealerCode = mdmCode || session().customer?.customerCode;
  const asked = { orgId: currentGoods?.[0]?.orgId ?? '', warehouseType: '70' };
  return options(dms('getWarehouseList', { ...asked, warehouseCode: dealerCode, dealerCode }), {
    key: 'cId',
  });
}

const offered = ({ currentGoods = [] }: Partial<Params>) =>
  ask(api.prototype_findProductInfoInitnd_POST, {
    orgId: currentGoods[0]?.orgId ?? '',
    productInfoQueryList: currentGoods.map(({ productInfoId }) => ({ productInfoId, quantity: 1 })),
  });

/** What its models cost by now. */
export async function samplesNow({ lines }: SampleOrder, params: Partial<Params>) {
  const { productDTOList } = (await offered(params)) ?? {};
  return {
    lines: currentLines(
      lines,
      productDTOList?.map(({ price }, id) => ({ id, price })),
    ),
  };
}

export async function loadSamples(params: Partial<Params>): Promise<LoadedOrder<SampleOrder>> {
  const { currentGoods = [], shopKdvCode = '' } = params;
  const [first] = currentGoods;
  const orgId = first?.orgId ?? '';
  const [terms = {}, goods = {}, clerk, warehouse] = await Promise.all([
    ask(api.prototype_findOrderConfirmInitnd_GET, {
      shopCode: shopKdvCode,
      materialGroupCode: first?.materialGroupCode ?? '',
    }),
    offered(params),
    // An order can be sent without the name of the clerk.
    baseData('purchaseSellers').catch(() => []),
    ifNotRefused(sampleWarehouses(params)),
  ]);
  const { shippingAddressId: key, shippingAddress: name = '' } = terms;
  const lines: SampleOrderLine[] = (goods.productDTOList ?? []).map(lineOf);
  return {
    orgId: lines[0]?.sample.orgId ?? orgId,
    matklId: lines[0]?.sample.materialGroupId ?? '',
    lines,
    lists: { clerk, warehouse, address: key ? [{ key, name }] : [] },
    methods: methodsOf([{ ...wayOf(params), check: 1 }]),
    terms,
    balance: { canUseMoney: goods.availableBalance, rebate: goods.rebate },
    contact: terms.contactPerson ?? '',
    phone: terms.contactPhone ?? '',
    remark: params.remark ?? '',
    useRebate: true,
  };
}
