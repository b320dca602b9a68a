import { MainApiClient as api, ask, raw } from '../../api';
import type { OrderSettlement, SettledLine } from '../../api/records/orderForms';
import {
  fromMaker,
  type MakerOrderFields,
  makerFields,
  makerLists,
  readPlacedOrder,
} from '../../business/order/maker';
import type { Order, OrderLine } from '../../business/order/order';
import type { PlacedOrder } from '../../business/order/spec';
import { currentLines } from '../../business/order/stopIfChanged';
import { joined } from '../../ComponentLibrary';
import type { Target } from '../../core/NavigationService';

/** A line with what the maker's answer says of it. */
export interface BilledLine extends OrderLine {
  billed: SettledLine;
}

export const repeatedLine = (
  billed: SettledLine,
  at: number,
  name = billed.productName,
): BilledLine => ({
  // What doesn't come from the cart has no place there, or the same for all.
  id: at,
  productId: billed.productId,
  name: joined('/', name, billed.color),
  price: Number(billed.price) || 0,
  quantity: Number(billed.quantity),
  loadVolume: billed.loadVolume,
  billed,
});

/** Its lines as a newer answer bills them. */
export const billedNow = <Line extends BilledLine>(lines: Line[], now: OrderSettlement) => ({
  lines: currentLines(
    lines,
    now.cartDTOs?.map(({ price, quantity }, id) => ({ id, price, quantity })),
  ),
});

/** What every such order can choose from, and of whom. */
export function settlementContent({ orgAndGroup, shareFlag, office, cartOrder }: OrderSettlement) {
  const [orgId = '', matklId = ''] = orgAndGroup.split('-');
  const shared = shareFlag === 'Y';
  const lists = makerLists({ ...cartOrder, office: shared ? office : undefined });
  return { orgId, matklId, orgAndGroup, shared, lists };
}

type RepeatedOrderFields = Parameters<typeof api.cart_saveAnotherOrdernd_POST>[0];

/** Places an order that doesn't come from the cart; `more` is what its kind has of its own. */
export const sendAnother = async (
  order: Order & MakerOrderFields,
  more: RepeatedOrderFields,
): Promise<PlacedOrder> =>
  readPlacedOrder(
    await ask(api.cart_saveAnotherOrdernd_POST, { ...makerFields(order), ...more }, raw),
  );

/** Their forms differ from the cart's in these words. */
export const ownNumber = {
  remark: '客户采购单号',
  approval: 'payPassword',
  passwordTexts: { empty: '请输入密码!', invalid: '密码不正确!' },
  list: fromMaker.list,
} as const;

/** The page that tells what came of it; buying then goes on in the purchase tab. */
export const committed = (orderCode: string): Target => ({
  route: 'CommitResult',
  params: { orderCode },
});

/** The same, where it goes on in the list of orders. */
export const committedToList = (orderCode: string): Target => ({
  route: 'CommitResult',
  params: { orderCode, routeStr: 'OrderList' },
});
