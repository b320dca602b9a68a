import type { OfferedProduct } from '../../api/records/products';
import { isOne } from '../../core/CommonUtils';
import { palette } from '../../core/palette';
import { isFromAgent, isUnpriced } from './offers';

const present = (value: unknown) =>
  value !== undefined && value !== null && value !== '' && !Number.isNaN(value);

/** What a card shows as the price: nothing while it is unknown, null where there is none. */
export function cardPrice({ loadPrice, price }: OfferedProduct) {
  if (!loadPrice) return undefined;
  return isUnpriced(price) || !Number(price) ? null : price;
}

/** Each stock that somebody told; none is a stock too. */
export const toldStocks = (stocks: [label: string, quantity: unknown][]) =>
  stocks.filter(([, quantity]) => present(quantity)).map(([label, n]) => `${label}${n}`);

/** The stock of partners' goods isn't shown. */
export const hidesStock = ({ orgCode }: Partial<OfferedProduct>) => orgCode === '118A';

type Stocked = Pick<
  OfferedProduct,
  'orgCode' | 'isFenXiao' | 'inventory' | 'myNum' | 'invQty' | 'wmrInvQty' | 'agentShareFlag'
>;

export function stockTexts(product: Stocked): string[] {
  if (hidesStock(product)) return [];
  const { inventory, myNum, invQty, wmrInvQty, agentShareFlag } = product;
  const shares = agentShareFlag === 'Y';
  return isFromAgent(product)
    ? toldStocks([
        ['共享仓', shares ? wmrInvQty : ''],
        [shares ? '自有仓' : '库存', invQty],
      ])
    : toldStocks([
        ['澜岳', inventory],
        ['我的库存', myNum],
      ]);
}

export const canCompare = ({ jdProductPrice, tmProductPrice, retailPriceL }: OfferedProduct) =>
  !!retailPriceL &&
  [jdProductPrice, tmProductPrice].some(
    shop => shop?.pagePrice || shop?.lowHandPrice || shop?.goodsLink,
  );

/** Ten thousands from a thousand on. */
const shortCount = (count: number) =>
  count > 999 ? `${(count / 10_000).toFixed(1)}w` : `${count}`;

/** How often it was bought or sold, on the two tabs that are about that. */
export function countText(
  { tradeCompanySalesQty, officeSalesQty }: OfferedProduct,
  tab: string | undefined,
  isAgentOperator: string,
): string | undefined {
  const count = (quantity: unknown) => Math.trunc(Number(quantity) || 0);
  if (tab === 'oftenPurchase') {
    const bought = count(tradeCompanySalesQty);
    return bought ? `已购${shortCount(bought)}次` : undefined;
  }
  if (tab !== 'localHotSale') return undefined;
  const sold = count(isOne(isAgentOperator) ? tradeCompanySalesQty : officeSalesQty);
  return sold ? `热销${shortCount(sold)}台` : undefined;
}

type Colour = string;

/** How a product is bought from the maker: as routine, in an emergency, or both. */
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

/** The framed labels of a card, each in its colour. */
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
