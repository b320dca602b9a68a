import { dms, pages } from '../../api';
import type { StockRow } from '../../api/records/stock';
import { isOne } from '../../core/CommonUtils';
import { isSameStock, type Stocked, type StockQuery, stockFields } from './stock';
import { stockTerms } from './stockTerms';

/** The lists of the dealer's sets, of its single pieces, and of the samples in its stores. */
export const listOfSets = 'findMaterialInventoryList';
export const listOfSingles = 'findMobileSingleMaterialInvList';
export const listOfSamples = 'findSampleNoPage';

interface StockFilter {
  list?: StockRow['defaultUrl'];
  model?: string;
  /** Codes of owners, joined by commas. */
  ownerNumber?: string;
  pageSize?: number;
}

/** The list that a picker requests, and its terms. */
function stockRequest(query: StockQuery, filter: StockFilter, pageNo: number) {
  const { list = listOfSets, model = '', ownerNumber = '', pageSize = 10 } = filter;
  if (query.from === 'Prototype')
    return {
      method: 'findSingleMaterialInvList' as const,
      page: { pageNo, pageSize: 100 },
      terms: stockTerms(query, model),
    };
  const { defaultUrl, bigQtyLockMin, isO2O, storeCode = '' } = query;
  const terms = {
    ...stockTerms({ ...query, wlzCode: '' }, model),
    selectBom: defaultUrl ? false : '',
    bigQtyMin: bigQtyLockMin === undefined ? 0 : '',
    materialCode: '',
    bigQtyLockMin: bigQtyLockMin ?? '',
    storeCode: list === listOfSamples ? storeCode : '',
    isProductQuery: true,
    isO2OProductQuery: isOne(isO2O),
    ownerNumber,
  };
  return { method: list, page: { pageNo, pageSize }, terms };
}

export async function loadStockPage(query: StockQuery, filter: StockFilter, pageNo: number) {
  const { method, page, terms } = stockRequest(query, filter, pageNo);
  const request = dms(method, { terms, page, _loading: true }, { silent: true });
  const { list, ...rest } = await pages<StockRow>(request, { size: page.pageSize });
  // Samples can't become samples again.
  if (query.from === 'Prototype')
    return {
      list: list.filter(row => row.invStatusName !== '样机(已审核)'),
      more: rest.more ?? pageNo < Number(rest.totalPage),
    };
  return { ...rest, list: list.map(row => ({ ...row, defaultUrl: filter.list ?? listOfSets })) };
}

/** How many pieces of a stock are available now; 0 if it is gone. */
async function loadQuantity(stock: StockRow) {
  const { productCode, storeCode, defaultUrl } = stock;
  const query = { defaultUrl: listOfSets, productCode, storeCode } as const;
  const { list } = await loadStockPage(query, { list: defaultUrl, pageSize: 1000 }, 1);
  // Stock that was found for an order, or was saved with it, lacks some fields.
  const [match] = [stockFields, stockFields.filter(field => stock[field])].flatMap(fields =>
    list.filter(row => isSameStock(row, stock, fields)),
  );
  return match?.bigQty ?? 0;
}

/** Updates the available quantity of each line, because a colleague may have taken some of its stock. */
export const reloadStock = async <Line extends Stocked>({ lines }: { lines: Line[] }) => ({
  lines: await Promise.all(
    lines.map(async (line): Promise<Line> => {
      const { stock } = line;
      return stock ? { ...line, stock: { ...stock, bigQty: await loadQuantity(stock) } } : line;
    }),
  ),
});
