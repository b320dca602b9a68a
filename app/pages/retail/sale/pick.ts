import { MainApiClient as api, ask } from '../../../api';
import { retailPriceOf, withCents } from '../../../business/order/retail';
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
import { forSites } from './checks';
import { isSingle } from './codes';
import { isRetail, isSpecialty, type RetailSale, ruleFor, type SaleLine } from './sale';

const limitOf = (key: string) => ask(api.comm_sysconfignd_GET, { key }).then(Number, () => 0);

/** How much a specialty store sells at once. */
export async function storeLimits(): Promise<RetailSale['limits']> {
  const [limitTotal, limitSingleQuantity] = await Promise.all([
    limitOf('ORDER_ALL_NUMBER'),
    limitOf('ORDER_MODEL_NUMBER'),
  ]);
  return { limitTotal, limitSingleQuantity };
}

/** How much of a model one may buy: only specialty stores have to care. */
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

/** The line with what the maker says of its price; without that it stands all the same. */
async function priced(line: SaleLine): Promise<SaleLine> {
  const rule = await ifNotRefused(ruleFor(line));
  return { ...line, rule, price: withCents(retailPriceOf(undefined, rule)) };
}

/** Which stock a sale can be served from. */
const sold: StockQuery = {
  defaultUrl: 'findMaterialInventoryList',
  isLingshou: true,
  orgShow: true,
  isShowShipper: true,
};

/** Takes something out of stock for a sale: what it has already gets one more. */
export const pickFor =
  (question: (sale: RetailSale, instead?: SaleLine) => StockQuery) =>
  async (sale: RetailSale, instead?: SaleLine) => {
    const picked = await pickStock({ ...sold, ...question(sale, instead) }, sale.lines);
    if (!picked) return undefined;
    const { row } = picked;
    const ordered = instead?.stock ? undefined : instead?.ordered?.quantity;
    const limits = instead?.stock ? undefined : limitsOf(sale, row.model);
    const over = limits && limitTest(ordered ?? 1, limits);
    if (over && !instead) throw new ShownError(over, 'info');
    if (over) Toast.info(over);

    const line: SaleLine = {
      price: '',
      codes: [],
      ...instead,
      quantity: instead?.quantity || (!over && ordered) || 1,
      stock: row,
      // They were given for the other product.
      ...(isSingle(sale.coupons?.key) && { codes: [] }),
    };
    const lines = takeStock(sale.lines, line, instead);
    if (!lines.includes(line)) return lines;
    // What the user changes meanwhile would be lost.
    const ready = await whileBusy(priced(line));
    const fault = forSites({ ...sale, lines: [ready] });
    if (fault) Toast.fail(fault);
    return lines.map(other => (other === line ? ready : other));
  };
