import type { OfferedProduct } from '../../api/records/products';
import { isOne } from '../../core/CommonUtils';
import { palette } from '../../core/palette';
import { isFromAgent, isUnpriced } from './pricesAndStock';

const isKnown = (value: unknown) =>
  value !== undefined && value !== null && value !== '' && !Number.isNaN(value);

/** The price on a card: undefined while it is unknown, null if there is none. */
export function cardPrice({ loadPrice, price }: OfferedProduct) {
  if (!loadPrice) return undefined;
  return isUnpriced(price) || !Number(price) ? null : price;
}

/** Leaves out stocks that aren't known yet. A stock of 0 is shown. */
export const knownStocks = (stocks: [label: string, quantity: unknown][]) =>
  stocks.filter(([, quantity]) => isKnown(quantity)).map(([label, n]) => `${label}${n}`);

/** Partners' goods (118A) don't show their stock. */
export const hidesStock = ({ orgCode }: Partial<OfferedProduct>) => orgCode === '118A';

type Stocked = Pick<
  OfferedProduct,
  'orgCode' | 'isFenXiao' | 'inventory' | 'myNum' | 'invQty' | 'wmrInvQty' | 'agentShareFlag'
>;

export function stockTexts(product: Stocked): string[] {
  if (hidesStock(product)) return [];
  const { inventory, myNum, invQty, wmrInvQty, agentShareFlag } = product;
  const sharesStock = agentShareFlag === 'Y';
  return isFromAgent(product)
    ? knownStocks([
        ['共享仓', sharesStock ? wmrInvQty : ''],
        [sharesStock ? '自有仓' : '库存', invQty],
      ])
    : knownStocks([
        ['澜岳', inventory],
        ['我的库存', myNum],
      ]);
}

export const canCompare = ({ jdProductPrice, tmProductPrice, retailPriceL }: OfferedProduct) =>
  !!retailPriceL &&
  [jdProductPrice, tmProductPrice].some(
    shop => shop?.pagePrice || shop?.lowHandPrice || shop?.goodsLink,
  );

/** Counts of 1,000 and more are shown in units of 10,000. */
const shortCount = (count: number) =>
  count > 999 ? `${(count / 10_000).toFixed(1)}w` : `${count}`;

/** How often a product was bought or sold, for the two tabs about that. */
export function countText(
  { tradeCompanySalesQty, officeSalesQty }: OfferedProduct,
  tab: string | undefined,
  isAgentOperator: string,
): string | undefined {
  const count = (quantity: unknown) => Math.trunc(Number(quantity) || 0);
  if (tab === 'oftenPurchase') {
    const purchaseCount = count(tradeCompanySalesQty);
    return purchaseCount ? `已购${shortCount(purchaseCount)}次` : undefined;
  }
  if (tab !== 'localHotSale') return undefined;
  const salesCount = count(isOne(isAgentOperator) ? tradeCompanySalesQty : officeSalesQty);
  return salesCount ? `热销${shortCount(salesCount)}台` : undefined;
}

type Colour = string;

/** Tags for how a product can be bought from the maker: as routine (常), in an emergency (急), or both. */
export function purchaseTags(
  product: Pick<OfferedProduct, 'isFenXiao' | 'purchaseType'>,
): [text: string, colour: Colour][] {
  const kind = isFromAgent(product) ? 0 : Number(product.purchaseType);
  const tags: [text: string, colour: Colour, kinds: number[]][] = [
    ['常', palette.accent, [2, 3]],
    ['急', '#E8303A', [1, 3]],
  ];
  return tags.flatMap(([text, colour, kinds]) => (kinds.includes(kind) ? [[text, colour]] : []));
}

export function tagsOf(product: OfferedProduct): [text: string, colour: Colour][] {
  const { productLabelList = [], zzcpjdMap, zzcpdcMap, productSerial } = product;
  const tags: [text: string | false | undefined, colour: Colour][] = [
    ...productLabelList.map(({ name }): [string, Colour] => [name, '#F77234']),
    [zzcpjdMap?.name, '#B0792B'],
    [zzcpdcMap?.name, '#3491FA'],
    [productSerial?.name, '#722ED1'],
    [isOne(product.mainModelMap?.name) && '重点机型', '#E8303A'],
    ...purchaseTags(product),
  ];
  return tags.filter((tag): tag is [string, Colour] => !!tag[0]);
}
