import { MainApiClient as api, ask, dms, raw, terminal } from '../../api';
import type { CartLine } from '../../api/records/cart';
import type { Id } from '../../api/records/common';
import type { DealerStock, MakerStock, Product, ProductRebate } from '../../api/records/products';
import { money } from '../../components/screen/figures';
import { byKey } from '../../core/CommonUtils';
import { session } from '../../core/store';

/** What its suppliers are asked about, whether it stands in the catalogue, a cart or an order. */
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

export const inCatalogue = (product: Product): OfferedGoods => ({
  ...product,
  productId: product.id,
  model: product.modelSap || product.productName,
});

export const inCart = (line: CartLine): OfferedGoods => ({
  ...line,
  agentMdmCode: line.agentCode,
  model: line.modelSap || line.b2bName || '',
});

/** What the maker's price and stock hang on. */
type Sold = Pick<OfferedGoods, 'productId' | 'orgId' | 'orgCode'>;

const column = (goods: Sold[], field: 'productId' | 'orgId' | 'orgCode') =>
  goods.map(one => one[field] ?? '').join(',') || undefined;

interface Entry {
  productCode?: Id;
  productId?: Id;
  orgId?: Id;
}

/** The entry of each product, in the order of the products; several suppliers may sell one. */
function matched<E extends Entry>(goods: Sold[], entries: E[] = []): (E | undefined)[] {
  // Orders know products by their codes: what answers to one alone is its own, whatever its id.
  if (goods.length === 1) return [entries[0]];
  return goods.map(({ productId, orgId }, at) =>
    entries.find((entry, place) => {
      const id = entry.productId ?? entry.productCode;
      // Entries that don't name their product come in the order in which they were asked for.
      if (id === undefined) return place === at;
      return `${id}` === `${productId}` && `${entry.orgId ?? orgId}` === `${orgId}`;
    }),
  );
}

/** What the maker asks for each; `type` as the back end wants it for an order's quantity. */
export async function makerPrices(goods: Sold[], type?: 'orderQty') {
  const entries = await ask(api.product_getPricesnd_POST, {
    code: column(goods, 'productId'),
    orgCode: column(goods, 'orgCode'),
    orgId: column(goods, 'orgId'),
    type,
  });
  return matched(goods, entries);
}

/** What its agent asks a distributor for each. */
export async function agentPrices(goods: OfferedGoods[]) {
  const entries = await ask(api.product_fxPricend_GET, {
    productId: column(goods, 'productId'),
    orgId: column(goods, 'orgId'),
  });
  return matched(goods, entries);
}

export const isFromAgent = ({ isFenXiao }: { isFenXiao?: string }) => isFenXiao === 'Y';

/** No price is kept for this dealer. Back ends say it as a number or as a text. */
export const isUnpriced = (price: unknown) => `${price}` === '-1';

interface RebateTerms {
  pricingGroup?: string;
  /** Bought in a snap-up or a subscription. */
  isActivityArea?: boolean;
}

function rebateQuestion(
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

const rebateIn = (answer?: { data?: Partial<ProductRebate> }): ProductRebate | undefined =>
  answer?.data?.model ? (answer.data as ProductRebate) : undefined;

/** The rebate that is paid back later for one product, if there is any: no refusal where there is none. */
export async function rebateOf(goods: OfferedGoods, terms: RebateTerms = {}) {
  const { serviceCode, ...fields } = rebateQuestion(goods, terms);
  return rebateIn(await terminal(serviceCode, fields, raw));
}

/** The same for many products at once, in their order. */
export async function rebatesOf(goods: OfferedGoods[], terms: (RebateTerms | undefined)[] = []) {
  const paramsList = goods.map((one, at) => rebateQuestion(one, terms[at] ?? {}));
  const answers = await ask(api.pwx_batchAndCachePwxApind_POST, { paramsList }, raw);
  return goods.map((_, at) => rebateIn(answers[at]));
}

/** What the maker has of each. */
export async function makerStocks(
  goods: Sold[],
  queryType: 'distribute' | 'purchase' | 'stock',
  kdvCode?: string,
) {
  const entries = await ask(api.product_getStocksnd_POST, {
    code: column(goods, 'productId'),
    orgId: column(goods, 'orgId'),
    kdvCode,
    queryType,
  });
  return matched(goods, entries);
}

/**
 * The agent's stock of these products; without a supplier the dealer's own. Users can buy without knowing
 * it, so it is left out if no answer comes.
 */
export function dealerStocks(supplierCode: string, productCodes: Id[]) {
  const { parentKdvCode, kdvCode } = session();
  const buyer = parentKdvCode || kdvCode;
  const fields = { account: buyer, kdvCode: buyer, supplierCode, productCodes };
  const asked = dms('hasProductInventory', fields, raw);
  return supplierCode ? asked : asked.catch((): Awaited<typeof asked> => ({}));
}

/** In all of the dealer's warehouses; not a number where one of them is unknown. */
export const ownStock = ({ invQty, wmrInvQty }: DealerStock) => Number(invQty) + Number(wmrInvQty);

/** What the maker has of each, and the dealer itself. */
export async function bothStocks(goods: Sold[]) {
  const ids = goods.map(({ productId }) => productId);
  const [stocks, own] = await Promise.all([
    makerStocks(goods, 'stock', session().kdvCode),
    dealerStocks('', ids),
  ]);
  return ids.map((id, at): Partial<MakerStock> & { myNum?: number } => {
    const held = byKey(own.data, id, 'productCode');
    return { ...stocks[at], ...(held && { myNum: ownStock(held) }) };
  });
}

/** How a rebate is told beside the price of one. */
export const rebateText = (returnAmount: unknown, price: unknown) =>
  `最高可享台返${money(returnAmount)}元，政策后提货价${money(Number(price) - (Number(returnAmount) || 0))}元`;
