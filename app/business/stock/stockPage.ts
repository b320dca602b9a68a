import { dms, pages } from '../../api';
import type { StockRow } from '../../api/records/stock';
import { isOne } from '../../core/CommonUtils';
import { isSameStock, type Stocked, type StockQuestion, stockFields } from './stock';
import { stockTerms } from './stockTerms';

/** The dealer's sets, its single pieces, and the samples in its stores. */
export const sets = 'findMaterialInventoryList';
export const singles = 'findMobileSingleMaterialInvList';
export const samples = 'findSampleNoPage';

interface Narrowed {
  list?: StockRow['defaultUrl'];
  model?: string;
  /** Several are joined by commas. */
  ownerNumber?: string;
  pageSize?: number;
}

/** Which list a picker asks, and with what. */
function stockRequest(question: StockQuestion, narrowed: Narrowed, pageNo: number) {
  const { list = sets, model = '', ownerNumber = '', pageSize = 10 } = narrowed;
  if (question.from === 'Prototype')
    return {
      method: 'findSingleMaterialInvList' as const,
      page: { pageNo, pageSize: 100 },
      terms: stockTerms(question, model),
    };
  const { defaultUrl, bigQtyLockMin, isO2O, storeCode = '' } = question;
  const terms = {
    ...stockTerms({ ...question, wlzCode: '' }, model),
    selectBom: defaultUrl ? false : '',
    bigQtyMin: bigQtyLockMin === undefined ? 0 : '',
    materialCode: '',
    bigQtyLockMin: bigQtyLockMin ?? '',
    storeCode: list === samples ? storeCode : '',
    isProductQuery: true,
    isO2OProductQuery: isOne(isO2O),
    ownerNumber,
  };
  return { method: list, page: { pageNo, pageSize }, terms };
}

/** A page of the dealer's stock. */
export async function stockPage(question: StockQuestion, narrowed: Narrowed, pageNo: number) {
  const { method, page, terms } = stockRequest(question, narrowed, pageNo);
  const asked = dms(method, { terms, page, _loading: true }, { silent: true });
  const { list, ...rest } = await pages<StockRow>(asked, { size: page.pageSize });
  // What is a sample already can't become one.
  if (question.from === 'Prototype')
    return {
      list: list.filter(row => row.invStatusName !== '样机(已审核)'),
      more: rest.more ?? pageNo < Number(rest.totalPage),
    };
  return { ...rest, list: list.map(row => ({ ...row, defaultUrl: narrowed.list ?? sets })) };
}

/** How many pieces can be taken from a line of the stock now; none if it has gone. */
async function quantityNow(stock: StockRow) {
  const { productCode, storeCode, defaultUrl } = stock;
  const question = { defaultUrl: sets, productCode, storeCode } as const;
  const { list } = await stockPage(question, { list: defaultUrl, pageSize: 1000 }, 1);
  // Stock that was found for an order, or saved with it, lacks some fields.
  const [found] = [stockFields, stockFields.filter(field => stock[field])].flatMap(by =>
    list.filter(row => isSameStock(row, stock, by)),
  );
  return found?.bigQty ?? 0;
}

/** A form's lines with what their stock holds now, for a colleague may have taken some of it. */
export const withStockNow = async <Line extends Stocked>({ lines }: { lines: Line[] }) => ({
  lines: await Promise.all(
    lines.map(async (line): Promise<Line> => {
      const { stock } = line;
      return stock ? { ...line, stock: { ...stock, bigQty: await quantityNow(stock) } } : line;
    }),
  ),
});
