import { MainApiClient as api, ask, options } from '../../../api';
import type { OrderSettlement } from '../../../api/records/orderForms';
import { loadWeekBalance } from '../../../business/order/balance';
import { namedMethods } from '../../../business/order/deliveryMethods';
import { loadSalesStores } from '../../../business/order/maker';
import type { LoadedOrder } from '../../../business/order/order';
import { ifNotRefused } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { loadDistributorLists } from '../distributor';
import { billedLine, settlementContent } from '../orderWithoutCart';
import type { Params, RepeatedOrder } from './order';

export const loadEarlierOrder = ({ id = '' }: Partial<Params>) =>
  ask(api.cart_showAnotherOrderListnd_GET, { id });

export const earlierLines = ({ cartDTOs = [] }: Pick<OrderSettlement, 'cartDTOs'>) =>
  cartDTOs.map((line, index) => billedLine(line, index));

export async function loadRepeatedOrder(
  params: Partial<Params>,
): Promise<LoadedOrder<RepeatedOrder>> {
  const earlierOrder = await loadEarlierOrder(params);
  const { cartOrder, salesShopInfoId } = earlierOrder;
  const { purchaseType, balanceDTO = {}, defaultAddress } = cartOrder;
  const { lists, ...content } = settlementContent(earlierOrder);
  const group = { orgId: content.orgId, matklId: content.matklId };
  const address = byKey(lists.address, defaultAddress);

  async function loadWeekAndBalance() {
    const weeks = await options(api.cart_orderWeeknd_POST, { ...group, purchaseType });
    if (!weeks.length) throw new Error('暂无可选的到货周');
    const usesWeekBalance = params.type === '常规订单';
    const weekName = weeks[0]?.name;
    return {
      week: weeks,
      balance: usesWeekBalance
        ? await loadWeekBalance({ ...group, weekName }, balanceDTO)
        : balanceDTO,
    };
  }
  const [stores, distributors, { week, balance }] = await Promise.all([
    ifNotRefused(loadSalesStores(group)),
    loadDistributorLists(cartOrder.custMarketModelDtos, cartOrder.marketAddress),
    loadWeekAndBalance(),
  ]);
  return {
    ...content,
    purchaseType,
    repeats: earlierOrder.orderId,
    lines: earlierLines(earlierOrder),
    lists: { ...lists, ...distributors.lists, store: stores, week },
    chosen: {
      ...distributors.chosen,
      address: address?.regionStatus === 'A' ? address : undefined,
      store: byKey(stores, salesShopInfoId, 'code') ?? stores?.[0],
    },
    methods: namedMethods(cartOrder.deliveryList, cartOrder.defaultDelivery),
    balance,
    contact: cartOrder.defaultContcat ?? '',
    phone: cartOrder.defaultMobile ?? '',
    remark: cartOrder.purchaseCode ?? '',
    useRebate: true,
  };
}
