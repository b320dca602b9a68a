import { MainApiClient as api, ask } from '../../../api';
import type { CartContent, CartGroup, CartLine } from '../../../api/records/cart';
import {
  agentPrices,
  dealerStocks,
  inCart,
  isFromAgent,
  makerPrices,
  makerStocks,
  ownStock,
  type Rebate,
  rebateOf,
} from '../../../business/goods/offers';
import { Toast } from '../../../core/kit';
import { session } from '../../../core/store';
import type { Group, Line } from './records';

const rebated = (rebate?: Rebate): Partial<Line> =>
  rebate ? { isShowRebate: true, returnAmount: rebate.returnAmount } : {};

const productIds = (lines: CartLine[]) => lines.map(({ productId }) => productId);

async function fromMaker(lines: CartLine[]): Promise<Line[]> {
  const goods = lines.map(inCart);
  const pricing = makerPrices(goods);
  const [prices, stocks, own, rebates] = await Promise.all([
    pricing,
    makerStocks(goods, 'stock', session().kdvCode),
    dealerStocks('', productIds(lines)),
    pricing.then(prices =>
      Promise.all(
        goods.map((one, at) => rebateOf(one, { pricingGroup: prices[at]?.pricingGroupCode })),
      ),
    ),
  ]);
  return lines.map((line, at) => {
    const held = own.data?.find(({ productCode }) => `${productCode}` === `${line.productId}`);
    const stock = stocks[at];
    return {
      ...line,
      ...rebated(rebates[at]),
      prices: prices[at],
      stocks: stock && { ...stock, ...(held && { myNum: ownStock(held) }) },
    };
  });
}

/** The gateway has nothing to tell about these products. */
const nothingKnown = '9401';

async function fromAgent(lines: CartLine[]): Promise<Line[]> {
  const goods = lines.map(inCart);
  const [prices, { data, code, msg }, rebates] = await Promise.all([
    agentPrices(goods),
    dealerStocks(lines[0]?.agentKdvCode ?? '', productIds(lines)),
    Promise.all(goods.map(one => rebateOf(one))),
  ]);
  const priced = lines.map((line, at): Line => ({ ...line, prices: prices[at] }));
  if (!data) {
    if (`${code}` !== nothingKnown) Toast.fail(msg);
    return priced;
  }
  return priced.map((line, at) => ({
    ...line,
    ...rebated(rebates[at]),
    stocks: data.find(({ productCode }) => `${productCode}` === `${line.productId}`),
  }));
}

async function loadGroup({ code }: CartGroup): Promise<Group> {
  const content: CartContent = await ask(
    api.cart_showCartListnd_GET,
    { orgAndGroup: code },
    { pick: '' },
  );
  const { cartDTOs = [], policyMap: policies = {}, customerModel } = content;
  // Where a quantity came as a text, one more of it would be ten times as much.
  const lines = cartDTOs.map(line => ({ ...line, quantity: Number(line.quantity) || 0 }));
  const [first] = lines;
  const offered = first && (isFromAgent(first) ? fromAgent(lines) : fromMaker(lines));
  return { code, kdvCode: customerModel?.kdvCode, lines: (await offered) ?? [], policies };
}

/** Every group of the cart, by name alone. */
export const cartGroups = async (): Promise<CartGroup[]> =>
  (await ask(api.cart_cartParamnd_GET, { queryType: 'list' }, { pick: 'list' })) ?? [];

/** The groups with their lines, priced; one that can't be read fails them all. */
export async function loadCart(wanted: CartGroup[]): Promise<Group[]> {
  const groups = await Promise.all(wanted.map(loadGroup));
  return groups.filter(({ lines }) => lines.length);
}
