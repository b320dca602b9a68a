import { MainApiClient as api, ask } from '../../../api';
import { retailPriceOf, withCents } from '../../../business/order/retail';
import { listOfSets } from '../../../business/stock/loadStock';
import {
  ifNotRefused,
  limitTest,
  type PurchaseLimits,
  pickStock,
  ShownError,
  type StockQuery,
  takeStock,
} from '../../../ComponentLibrary';
import { getMsgInfo } from '../../../core/CommonUtils';
import { Toast } from '../../../core/kit';
import { whileBusy } from '../../../core/kit/whileBusy';
import { siteProductFault } from './checks';
import { isOnePerLine } from './findCoupons';
import { isRetail, isSpecialty, loadLineRule, type RetailSale, type SaleLine } from './sale';

const loadLimit = (key: string) => ask(api.comm_sysconfignd_GET, { key }).then(Number, () => 0);

/** The quantity limits of specialty stores; 0 if they can't be loaded. */
export async function loadStoreLimits(): Promise<RetailSale['limits']> {
  const [limitTotal, limitSingleQuantity] = await Promise.all([
    loadLimit('ORDER_ALL_NUMBER'),
    loadLimit('ORDER_MODEL_NUMBER'),
  ]);
  return { limitTotal, limitSingleQuantity };
}

/** The quantity limits for a model. Only retail sales of specialty stores have limits. */
export const limitsOf = (sale: RetailSale, model?: string): PurchaseLimits | undefined =>
  isSpecialty(sale.store) && isRetail(sale)
    ? {
        ...sale.limits,
        limitSingleQuantityMessage: getMsgInfo(15184220064)?.join('\n'),
        limitTotalMessage: getMsgInfo(15184220065)?.join('\n'),
        model,
        limitData: sale.lines.map(({ stock, ordered, quantity }) => ({
          data: { model: (stock ?? ordered)?.model },
          xssl: quantity,
        })),
      }
    : undefined;

/** Adds the price rule and the suggested price. If the rule is refused, both stay empty. */
async function withPrice(line: SaleLine): Promise<SaleLine> {
  const rule = await ifNotRefused(loadLineRule(line));
  return { ...line, rule, price: withCents(retailPriceOf(undefined, rule)) };
}

const saleStockQuery: StockQuery = {
  defaultUrl: listOfSets,
  isLingshou: true,
  orgShow: true,
  isShowShipper: true,
};

/** Lets the user pick stock for a sale. */
export const pickFor =
  (queryFor: (sale: RetailSale, replacedLine?: SaleLine) => StockQuery) =>
  async (sale: RetailSale, replacedLine?: SaleLine) => {
    const pickedStock = await pickStock(
      { ...saleStockQuery, ...queryFor(sale, replacedLine) },
      sale.lines,
    );
    if (!pickedStock) return undefined;
    const { row } = pickedStock;
    const orderedQuantity = replacedLine?.stock ? undefined : replacedLine?.ordered?.quantity;
    const limits = replacedLine?.stock ? undefined : limitsOf(sale, row.model);
    const limitMessage = limits && limitTest(orderedQuantity ?? 1, limits);
    if (limitMessage && !replacedLine) throw new ShownError(limitMessage, 'info');
    if (limitMessage) Toast.info(limitMessage);

    const line: SaleLine = {
      price: '',
      codes: [],
      ...replacedLine,
      quantity: replacedLine?.quantity || (!limitMessage && orderedQuantity) || 1,
      stock: row,
      // These coupons only apply to the previous product.
      ...(isOnePerLine(sale.couponType?.key) && { codes: [] }),
    };
    const lines = takeStock(sale.lines, line, replacedLine);
    if (!lines.includes(line)) return lines;
    // Covers the form, because changes that are made meanwhile would be lost.
    const pricedLine = await whileBusy(withPrice(line));
    const fault = siteProductFault({ ...sale, lines: [pricedLine] });
    if (fault) Toast.fail(fault);
    return lines.map(other => (other === line ? pricedLine : other));
  };
