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
import { joined } from '../../ComponentLibrary';
import type { Target } from '../../core/NavigationService';

/** A line with its data from the maker's settlement. */
export interface BilledLine extends OrderLine {
  billed: SettledLine;
}

export const billedLine = (
  billed: SettledLine,
  index: number,
  name = billed.productName,
): BilledLine => ({
  // These lines have no usable id of the cart, so their index identifies them.
  id: index,
  productId: billed.productId,
  name: joined('/', name, billed.color),
  price: Number(billed.price) || 0,
  quantity: Number(billed.quantity),
  loadVolume: billed.loadVolume,
  billed,
});

/** The supplier, and the lists from which the dealer chooses. */
export function settlementContent({ orgAndGroup, shareFlag, office, cartOrder }: OrderSettlement) {
  const [orgId = '', matklId = ''] = orgAndGroup.split('-');
  const isShared = shareFlag === 'Y';
  const lists = makerLists({ ...cartOrder, office: isShared ? office : undefined });
  return { orgId, matklId, orgAndGroup, shared: isShared, lists };
}

type RepeatedOrderFields = Parameters<typeof api.cart_saveAnotherOrdernd_POST>[0];

/** Sends an order that doesn't come from the cart. `more` contains the fields of its kind of order. */
export const sendWithoutCart = async (
  order: Order & MakerOrderFields,
  more: RepeatedOrderFields,
): Promise<PlacedOrder> =>
  readPlacedOrder(
    await ask(api.cart_saveAnotherOrdernd_POST, { ...makerFields(order), ...more }, raw),
  );

/** The options that the forms of these orders share. */
export const withoutCart = {
  remark: '客户采购单号',
  approval: 'payPassword',
  passwordTexts: { empty: '请输入密码!', invalid: '密码不正确!' },
  list: fromMaker.list,
} as const;

/** The result page, from which the user goes on to the purchase tab. */
export const resultPage = (orderCode: string): Target => ({
  route: 'CommitResult',
  params: { orderCode },
});

/** The result page, from which the user goes on to the list of orders. */
export const resultPageToList = (orderCode: string): Target => ({
  route: 'CommitResult',
  params: { orderCode, routeStr: 'OrderList' },
});
