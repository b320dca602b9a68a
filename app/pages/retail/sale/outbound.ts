import { MainApiClient as api, ask, dms, optionFor } from '../../../api';
import type { RetailRule } from '../../../api/records/orderForms';
import type { OutsideOrder } from '../../../api/records/sales';
import { loadRetailRule, retailPriceOf } from '../../../business/order/retail';
import { reloadStock } from '../../../business/stock/loadStock';
import { reloadStockLines } from '../../../business/stock/stockForOrder';
import {
  type Check,
  type Field,
  ifNotRefused,
  Learnt,
  loadStockForOrder,
  type StockLine,
  stockLines,
  sum,
} from '../../../ComponentLibrary';
import { session } from '../../../core/store';
import { forNew, makerRecycling, outsideReview, type ReviewParams } from './review';
import type { RetailSale, SaleLine } from './sale';

/** The sale's own lines: one for each place from which it leaves. */
const linesIn = ({ served = [], reviewed }: RetailSale): SaleLine[] =>
  served.flatMap(({ goods, portions }) =>
    portions.map(({ stock, quantity }) => ({
      stock: stock && { productLabel: reviewed?.salesOrderItem?.[0]?.productLabel, ...stock },
      quantity,
      price: `${goods.price ?? ''}`,
      codes: [],
    })),
  );

/** The maker sets the price of what the mall has sold; until its rule is loaded, that is unknown. */
function atRule(sale: RetailSale, rule?: RetailRule): Partial<RetailSale> {
  const price = retailPriceOf(undefined, rule) || undefined;
  const notes = [!rule && '价格加载失败'];
  const served = sale.served?.map(line => ({ ...line, goods: { ...line.goods, price, notes } }));
  return { served, lines: linesIn({ ...sale, served }), unpriced: !rule };
}

/** From where the one product of an order can leave. */
function servingOf({ orgId, salesOrderItem: [item] = [] }: OutsideOrder) {
  if (!item) return Promise.resolve([]);
  const { productCode, zzprdmodel, materialGroupCode, borderedQty } = item;
  return loadStockForOrder({ orgId, orgCode: `${orgId ?? ''}`, kdvCode: session().kdvCode }, [
    { productCode, zzprdmodel, materialGroupCode, quantity: Number(borderedQty) },
  ]);
}

/** What there is of the goods by now. */
export const saleNow = async (sale: RetailSale): Promise<Partial<RetailSale>> =>
  sale.served
    ? { served: await reloadStockLines(sale.served, servingOf(sale.reviewed ?? {})) }
    : reloadStock(sale);

/** An order for one product, which can leave from several places. */
async function ordered(params: Partial<ReviewParams>, isO2O: boolean): Promise<RetailSale> {
  const asked = dms('findPDQSalesOrderDetail', { salesOrderId: params.id }, { as: 'dealer' });
  const { data: order = {} }: { data?: OutsideOrder } = await asked;
  const [item] = order.salesOrderItem ?? [];
  const sale = await outsideReview(order, params.documentNum);
  if (!item) return sale;
  const [[place], rule] = await Promise.all([
    servingOf(order),
    isO2O ? ifNotRefused(loadRetailRule(item.productCode)) : undefined,
  ]);
  if (!place) return sale;
  const goods = {
    picture: { productId: item.productCode },
    name: item.zzprdmodel ?? item.model,
    specs: [item.brand, item.colour ?? item.color],
    price: item.bprice,
    quantity: place.rest,
  };
  const served = [{ ...place, goods, stock: { ...place.stock, isO2O } }];
  return { ...sale, served, ...(isO2O && atRule({ ...sale, served }, rule)) };
}

/** What a guide has sold. The customer is looked up by phone number. */
export const guidesOrder = async (params: Partial<ReviewParams>): Promise<RetailSale> => ({
  ...(await ordered(params, false)),
  tradeIn: false,
  whole: undefined,
  source: undefined,
  labels: [],
});

const isFromMaker = ({ reviewed }: RetailSale) =>
  reviewed?.salesOrderItem?.[0]?.itemCouponModelList?.some(
    ({ source }) => source === makerRecycling.source,
  );

/** What counts where the store doesn't know the customer of a guide. */
export const unknownTo = (sale: RetailSale) =>
  isFromMaker(sale)
    ? { source: makerRecycling, labels: [forNew] }
    : { source: undefined, labels: [] };

/** What was bought in the mall, and the old machine that is given away for it. */
export async function mallOrder(params: Partial<ReviewParams>): Promise<RetailSale> {
  const sale = await ordered(params, true);
  const { recycleOrderNum: recycleOrder, isOldNew, isCompleteOld, message } = sale.reviewed ?? {};
  const old =
    recycleOrder &&
    (await ifNotRefused(ask(api.tamselCoupon_queryReatWayAndCategorynd_GET, { recycleOrder })));
  return {
    ...sale,
    source: makerRecycling,
    labels: [],
    remark: message ?? '',
    tradeIn: Number(isOldNew) === 1,
    whole: Number(isCompleteOld) === 1,
    ...(old && {
      oldKind: optionFor(old.oldMachCategory, old.oldMachCategoryName),
      oldWay: optionFor(old.oldMachTreatWay, old.oldMachTreatWayName),
    }),
  };
}

const { rules, ...portions } = stockLines<{ lines: StockLine[] }>('出库');

/** From which places it leaves. */
export const servedField = {
  ...portions,
  key: 'served',
  fills: sale => ({ lines: linesIn(sale) }),
} as Field<RetailSale>;

/** Exactly what was ordered leaves, however it is split. */
export const wholeOrderChecks: Check<RetailSale>[] = [
  [({ lines }) => !lines.length, '请添加出库信息'],
  [
    ({ lines, served: [line] = [] }) => sum(lines, ({ quantity }) => quantity) !== line?.rest,
    '明细中出库数量需和下单数量一致',
  ],
];

/** A price that could not be had is asked for again: nothing leaves for nothing. */
export const priced: Check<RetailSale> = [
  async sale => {
    const [item] = sale.reviewed?.salesOrderItem ?? [];
    if (!sale.unpriced || !item) return false;
    return new Learnt(atRule(sale, await loadRetailRule(item.productCode)));
  },
  '',
];
