import { MainApiClient as api, ask, dms, raw, terminal } from '../../api';
import type { CartLine } from '../../api/records/cart';
import type { Id } from '../../api/records/common';
import type { DealerStock, MakerStock, Product, ProductRebate } from '../../api/records/products';
import { money } from '../../components/screen/figures';
import { byKey } from '../../core/CommonUtils';
import { session } from '../../core/store';

/**
 * A product whose price, rebate or stock is requested. It may come from the catalogue, a cart or an
 * order.
 */
export interface OfferedGoods {
  productId: Id;
  orgId: Id;
  orgCode?: string;
  /** "Y": bought through an agent; "N": from the maker. */
  isFenXiao: string;
  agentKdvCode?: string;
  agentMdmCode?: string;
  model: string;
}

export const fromCatalogue = (product: Product): OfferedGoods => ({
  ...product,
  productId: product.id,
  model: product.modelSap || product.productName,
});

export const fromCart = (line: CartLine): OfferedGoods => ({
  ...line,
  agentMdmCode: line.agentCode,
  model: line.modelSap || line.b2bName || '',
});

/** The fields on which the maker's prices and stocks depend. */
type MakerGoods = Pick<OfferedGoods, 'productId' | 'orgId' | 'orgCode'>;

const joinField = (goods: MakerGoods[], field: 'productId' | 'orgId' | 'orgCode') =>
  goods.map(product => product[field] ?? '').join(',') || undefined;

interface Entry {
  productCode?: Id;
  productId?: Id;
  orgId?: Id;
}

/** The answer's entry for each product. Several suppliers may sell the same product. */
function entriesFor<E extends Entry>(goods: MakerGoods[], entries: E[] = []): (E | undefined)[] {
  // The only entry belongs to the only product, even if their ids differ: orders identify products by code.
  if (goods.length === 1) return [entries[0]];
  return goods.map(({ productId, orgId }, index) =>
    entries.find((entry, entryIndex) => {
      const id = entry.productId ?? entry.productCode;
      // Entries without a product id come in the order of the request.
      if (id === undefined) return entryIndex === index;
      return `${id}` === `${productId}` && `${entry.orgId ?? orgId}` === `${orgId}`;
    }),
  );
}

/** The maker's prices; `type` for the page of a single product. */
export async function loadMakerPrices(goods: MakerGoods[], type?: 'orderQty') {
  const entries = await ask(api.product_getPricesnd_POST, {
    code: joinField(goods, 'productId'),
    orgCode: joinField(goods, 'orgCode'),
    orgId: joinField(goods, 'orgId'),
    type,
  });
  return entriesFor(goods, entries);
}

export async function loadAgentPrices(goods: OfferedGoods[]) {
  const entries = await ask(api.product_fxPricend_GET, {
    productId: joinField(goods, 'productId'),
    orgId: joinField(goods, 'orgId'),
  });
  return entriesFor(goods, entries);
}

export const isFromAgent = ({ isFenXiao }: { isFenXiao?: string }) => isFenXiao === 'Y';

/** -1 means that there is no price for this dealer. Back ends send it as a number or as a text. */
export const isUnpriced = (price: unknown) => `${price}` === '-1';

interface RebateTerms {
  pricingGroup?: string;
  /** Bought in a snap-up or a subscription. */
  isActivityArea?: boolean;
}

function rebateRequest(
  goods: OfferedGoods,
  { pricingGroup = '', isActivityArea = false }: RebateTerms,
) {
  const { account, customer } = session();
  const agent = isFromAgent(goods);
  return {
    serviceCode: agent ? 'displayReturnPolicy' : 'agentDirectDealerReturnPolicy',
    companyCode: goods.orgCode,
    distributorsKdvCode: agent ? account?.account : '',
    dlMdmCode: agent ? goods.agentMdmCode : customer?.customerCode,
    model: goods.model,
    pricingGroup,
    isActivityArea,
    bigContractNo: '',
    contractNo: '',
    tableRow: '',
  } as const;
}

const readRebate = (answer?: { data?: Partial<ProductRebate> }): ProductRebate | undefined =>
  answer?.data?.model ? (answer.data as ProductRebate) : undefined;

/** The rebate that is paid back later for one product; undefined if there is none. */
export async function loadRebate(goods: OfferedGoods, terms: RebateTerms = {}) {
  const { serviceCode, ...fields } = rebateRequest(goods, terms);
  return readRebate(await terminal(serviceCode, fields, raw));
}

/** The same for several products in one request. */
export async function loadRebates(goods: OfferedGoods[], terms: (RebateTerms | undefined)[] = []) {
  const paramsList = goods.map((product, index) => rebateRequest(product, terms[index] ?? {}));
  const answers = await ask(api.pwx_batchAndCachePwxApind_POST, { paramsList }, raw);
  return goods.map((_, index) => readRebate(answers[index]));
}

export async function loadMakerStocks(
  goods: MakerGoods[],
  queryType: 'distribute' | 'purchase' | 'stock',
  kdvCode?: string,
) {
  const entries = await ask(api.product_getStocksnd_POST, {
    code: joinField(goods, 'productId'),
    orgId: joinField(goods, 'orgId'),
    kdvCode,
    queryType,
  });
  return entriesFor(goods, entries);
}

/**
 * The stock of these products at an agent; without `supplierCode`, the dealer's own. The dealer's
 * own is left out if no answer comes, because users can buy without it.
 */
export function loadDealerStocks(supplierCode: string, productCodes: Id[]) {
  const { parentKdvCode, kdvCode } = session();
  const buyer = parentKdvCode || kdvCode;
  const fields = { account: buyer, kdvCode: buyer, supplierCode, productCodes };
  const request = dms('hasProductInventory', fields, raw);
  return supplierCode ? request : request.catch((): Awaited<typeof request> => ({}));
}

/** The stock in all of the dealer's warehouses; NaN if one of them is unknown. */
export const ownStock = ({ invQty, wmrInvQty }: DealerStock) => Number(invQty) + Number(wmrInvQty);

/** The maker's stock of each product, and the dealer's own. */
export async function loadBothStocks(goods: MakerGoods[]) {
  const ids = goods.map(({ productId }) => productId);
  const [stocks, ownStocks] = await Promise.all([
    loadMakerStocks(goods, 'stock', session().kdvCode),
    loadDealerStocks('', ids),
  ]);
  return ids.map((id, index): Partial<MakerStock> & { myNum?: number } => {
    const ownEntry = byKey(ownStocks.data, id, 'productCode');
    return { ...stocks[index], ...(ownEntry && { myNum: ownStock(ownEntry) }) };
  });
}

export const rebateText = (returnAmount: unknown, price: unknown) =>
  `最高可享台返${money(returnAmount)}元，政策后提货价${money(Number(price) - (Number(returnAmount) || 0))}元`;
