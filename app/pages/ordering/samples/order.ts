import { MainApiClient as api, ask, baseData, dms, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Balance, SampleOffer, SampleTerms } from '../../../api/records/orderForms';
import { methodsOf } from '../../../business/order/deliveryMethods';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { LoadedOrder, Order, OrderLine } from '../../../business/order/order';
import { ifNotRefused } from '../../../ComponentLibrary';
import { session } from '../../../core/store';

export interface Params {
  /** The selected products. The first one determines from whom they are ordered. */
  currentGoods: {
    productInfoId: Id;
    orgId?: Id;
    materialGroupCode?: Id;
    /** "2": from an agent; "1": from the maker, if the dealer's balance covers it. */
    operateFlag?: string | number;
  }[];
  /** The store that displays the products. */
  shopKdvCode?: string;
  /**
   * Only if the dealer buys for a distributor: code of the distributor's order, the distributor,
   * and its remark.
   */
  orderCode?: string;
  mdmCode?: string;
  remark?: string;
}

export interface SampleOrderLine extends OrderLine {
  sample: SampleOffer;
}

export interface SampleOrder extends Order<SampleOrderLine>, MakerOrderFields {
  terms: SampleTerms;
  balance: Balance;
}

export const buysFromAgent = ({ currentGoods: [first] = [] }: Partial<Params>) =>
  Number(first?.operateFlag) === 2;

/** The delivery method depends on the kind of order. The user can't change it. */
const methodFor = (params: Partial<Params>) =>
  buysFromAgent(params)
    ? { id: '', code: '02', name: '送货到仓' }
    : params.orderCode
      ? { id: 502005, code: '01', name: '直配到分销商' }
      : { id: 502001, code: '01', name: '自提' };

const lineOf = (sample: SampleOffer, index: number): SampleOrderLine => ({
  id: index,
  productId: sample.productId,
  name: sample.productModel,
  price: Number(sample.price),
  quantity: Number(sample.quantity),
  loadVolume: sample.volume,
  sample,
});

/** The dealer's warehouses for the goods. The order can be sent without one. */
export function loadSampleWarehouses({ currentGoods, mdmCode }: Partial<Params>) {
  const dealerCode = mdmCode || session().customer?.customerCode;
  const query = { orgId: currentGoods?.[0]?.orgId ?? '', warehouseType: '70' };
  return options(dms('getWarehouseList', { ...query, warehouseCode: dealerCode, dealerCode }), {
    key: 'cId',
  });
}

const loadOffers = ({ currentGoods = [] }: Partial<Params>) =>
  ask(api.prototype_findProductInfoInitnd_POST, {
    orgId: currentGoods[0]?.orgId ?? '',
    productInfoQueryList: currentGoods.map(({ productInfoId }) => ({ productInfoId, quantity: 1 })),
  });

/** The lines at current prices, which belong to the current price policies. */
export async function reloadSamples(params: Partial<Params>) {
  const { productDTOList = [] } = (await loadOffers(params)) ?? {};
  return { lines: productDTOList.map(lineOf) };
}

export async function loadSamples(params: Partial<Params>): Promise<LoadedOrder<SampleOrder>> {
  const { currentGoods = [], shopKdvCode = '' } = params;
  const [first] = currentGoods;
  const orgId = first?.orgId ?? '';
  const [terms = {}, goods = {}, clerk, warehouses] = await Promise.all([
    ask(api.prototype_findOrderConfirmInitnd_GET, {
      shopCode: shopKdvCode,
      materialGroupCode: first?.materialGroupCode ?? '',
    }),
    loadOffers(params),
    // An order can be sent without a clerk.
    baseData('purchaseSellers').catch(() => []),
    ifNotRefused(loadSampleWarehouses(params)),
  ]);
  const { shippingAddressId: key, shippingAddress: name = '' } = terms;
  const lines: SampleOrderLine[] = (goods.productDTOList ?? []).map(lineOf);
  return {
    orgId: lines[0]?.sample.orgId ?? orgId,
    matklId: lines[0]?.sample.materialGroupId ?? '',
    lines,
    lists: { clerk, warehouse: warehouses, address: key ? [{ key, name }] : [] },
    methods: methodsOf([{ ...methodFor(params), check: 1 }]),
    terms,
    balance: { canUseMoney: goods.availableBalance, rebate: goods.rebate },
    contact: terms.contactPerson ?? '',
    phone: terms.contactPhone ?? '',
    remark: params.remark ?? '',
    useRebate: true,
  };
}
