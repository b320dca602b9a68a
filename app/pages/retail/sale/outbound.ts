import { MainApiClient as api, ask, dms, optionFor } from '../../../api';
import type { RetailRule } from '../../../api/records/orderForms';
import type { OutsideOrder } from '../../../api/records/sales';
import { loadRetailRule, retailPriceOf } from '../../../business/order/retail';
import { reloadStock } from '../../../business/stock/loadStock';
import { reloadStockLines } from '../../../business/stock/stockForOrder';
import {
  AddedValues,
  type Check,
  type Field,
  ifNotRefused,
  loadStockForOrder,
  type StockLine,
  stockLines,
  sum,
} from '../../../ComponentLibrary';
import { session } from '../../../core/store';
import { makerRecycling, type ReviewParams, readOutsideOrder, tradeInLabel } from './review';
import type { RetailSale, SaleLine } from './sale';

/** The lines that are sent: one for each portion that is taken from the stock. */
const saleLines = ({ outboundLines = [], reviewed }: RetailSale): SaleLine[] =>
  outboundLines.flatMap(({ goods, portions }) =>
    portions.map(({ stock, quantity }) => ({
      stock: stock && { productLabel: reviewed?.salesOrderItem?.[0]?.productLabel, ...stock },
      quantity,
      price: `${goods.price ?? ''}`,
      codes: [],
    })),
  );

/**
 * Applies the maker's price to a mall order, or the order's own if the maker has set none. Until the
 * rule is loaded, the price is unknown.
 */
function withRulePrice(sale: RetailSale, rule?: RetailRule): Partial<RetailSale> {
  const [item] = sale.reviewed?.salesOrderItem ?? [];
  const price = rule && (retailPriceOf(undefined, rule) || item?.bprice);
  const notes = [!rule && '价格加载失败'];
  const outboundLines = sale.outboundLines?.map(line => ({
    ...line,
    goods: { ...line.goods, price, notes },
  }));
  return {
    outboundLines,
    lines: saleLines({ ...sale, outboundLines }),
    unpriced: !rule,
  };
}

/** The stock from which the order's only product can be taken. */
function loadOutboundStock({ orgId, salesOrderItem: [item] = [] }: OutsideOrder) {
  if (!item) return Promise.resolve([]);
  const { productCode, zzprdmodel, materialGroupCode, borderedQty } = item;
  return loadStockForOrder({ orgId, orgCode: `${orgId ?? ''}`, kdvCode: session().kdvCode }, [
    { productCode, zzprdmodel, materialGroupCode, quantity: Number(borderedQty) },
  ]);
}

/** Updates the available quantities. */
export const reloadSaleStock = async (sale: RetailSale): Promise<Partial<RetailSale>> =>
  sale.outboundLines
    ? {
        outboundLines: await reloadStockLines(
          sale.outboundLines,
          loadOutboundStock(sale.reviewed ?? {}),
        ),
      }
    : reloadStock(sale);

/** An order for one product, whose pieces can be taken from several rows of the stock. */
async function loadSingleProductOrder(
  params: Partial<ReviewParams>,
  isO2O: boolean,
): Promise<RetailSale> {
  const request = dms('findPDQSalesOrderDetail', { salesOrderId: params.id }, { as: 'dealer' });
  const { data: order = {} }: { data?: OutsideOrder } = await request;
  const [item] = order.salesOrderItem ?? [];
  const sale = await readOutsideOrder(order, params.documentNum);
  if (!item) return sale;
  const [[stockOptions], rule] = await Promise.all([
    loadOutboundStock(order),
    isO2O ? ifNotRefused(loadRetailRule(item.productCode)) : undefined,
  ]);
  if (!stockOptions) return sale;
  const goods = {
    picture: { productId: item.productCode },
    name: item.zzprdmodel || item.model,
    specs: [item.brand, item.colour ?? item.color],
    price: item.bprice,
    quantity: stockOptions.remaining,
  };
  const outboundLines = [{ ...stockOptions, goods, stock: { ...stockOptions.stock, isO2O } }];
  return {
    ...sale,
    outboundLines,
    ...(isO2O && withRulePrice({ ...sale, outboundLines }, rule)),
  };
}

/** A sale that a guide reported. Source and labels are filled in once the customer is looked up. */
export const loadGuideOrder = async (params: Partial<ReviewParams>): Promise<RetailSale> => ({
  ...(await loadSingleProductOrder(params, false)),
  tradeIn: false,
  isOldComplete: undefined,
  source: undefined,
  labels: [],
});

const isFromMaker = ({ reviewed }: RetailSale) =>
  reviewed?.salesOrderItem?.[0]?.itemCouponModelList?.some(
    ({ source }) => source === makerRecycling.source,
  );

/** Source and labels of a guide's customer whom the store doesn't know. */
export const strangerDefaults = (sale: RetailSale) =>
  isFromMaker(sale)
    ? { source: makerRecycling, labels: [tradeInLabel] }
    : { source: undefined, labels: [] };

/** An order from the mall, with the old machine that the customer trades in. */
export async function loadMallOrder(params: Partial<ReviewParams>): Promise<RetailSale> {
  const sale = await loadSingleProductOrder(params, true);
  const { recycleOrderNum: recycleOrder, isOldNew, isCompleteOld, message } = sale.reviewed ?? {};
  const oldMachine =
    recycleOrder &&
    (await ifNotRefused(ask(api.tamselCoupon_queryReatWayAndCategorynd_GET, { recycleOrder })));
  return {
    ...sale,
    source: makerRecycling,
    labels: [],
    remark: message ?? '',
    tradeIn: Number(isOldNew) === 1,
    isOldComplete: Number(isCompleteOld) === 1,
    ...(oldMachine && {
      oldKind: optionFor(oldMachine.oldMachCategory, oldMachine.oldMachCategoryName),
      oldDisposal: optionFor(oldMachine.oldMachTreatWay, oldMachine.oldMachTreatWayName),
    }),
  };
}

const { rules, ...portionsField } = stockLines<{ lines: StockLine[] }>('出库');

/** The stock from which the pieces are taken. */
export const outboundField = {
  ...portionsField,
  key: 'outboundLines',
  fills: sale => ({ lines: saleLines(sale) }),
} as Field<RetailSale>;

/** All portions together must have the ordered quantity. */
export const wholeOrderChecks: Check<RetailSale>[] = [
  [({ lines }) => !lines.length, '请添加出库信息'],
  [
    ({ lines, outboundLines: [line] = [] }) =>
      sum(lines, ({ quantity }) => quantity) !== line?.remaining,
    '明细中出库数量需和下单数量一致',
  ],
];

/** Loads the price again if that failed before, so that no goods are sold for nothing. */
export const loadMissingPrice: Check<RetailSale> = [
  async sale => {
    const [item] = sale.reviewed?.salesOrderItem ?? [];
    if (!sale.unpriced || !item) return false;
    return new AddedValues(withRulePrice(sale, await loadRetailRule(item.productCode)));
  },
  '',
];
